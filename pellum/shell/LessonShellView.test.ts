// @vitest-environment jsdom
import { markup } from '@slides/markup/markup';
import type { SlideViewClass } from '@slides/views';
import { expect, test, vi } from 'vitest';
import { LessonModel } from '../lesson/LessonModel';
import { getExtraConfig } from '../lesson/shellOptions';
import { SlideView } from '../slide/SlideView';
import { stubBrowser } from '../slide/testing';
import { LessonShellView } from './LessonShellView';

class GameView extends SlideView<'list'> {
  protected readonly template = () => markup``;

  override show(): void {
    for (const total of [30, 50]) {
      this.beginAnew();
      this.finish({ game: 'jumble', score: { total }, nb_stars_earned: 2 });
    }
    this.next();
  }
}

test('a game reports the score of each play, and nothing that would be read as a wrong answer', () => {
  stubBrowser();
  const lesson = new LessonModel({ slides: [{ id: 'a', type: 'game', data: {} }], config: {} });
  const report = vi.spyOn(lesson, 'processInteraction').mockImplementation(() => {});
  const options = getExtraConfig(lesson.getSlides());
  const views = new Map<string, SlideViewClass>([['game', GameView as SlideViewClass]]);
  new LessonShellView(document.createElement('div'), options, views, lesson).goToPage(0);
  const reports = report.mock.calls.map(([interaction]) => interaction);
  expect(reports).toMatchObject([
    { id: 'a', score: { total: 30 }, nb_stars_earned: 2 },
    { id: 'a', score: { total: 50 } },
  ]);
  expect(reports[0]).not.toHaveProperty('correct');
});
