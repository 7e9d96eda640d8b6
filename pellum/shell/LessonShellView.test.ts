// @vitest-environment jsdom
import { markup } from '@slides/markup/markup';
import type { SlideViewClass } from '@slides/views';
import { expect, test, vi } from 'vitest';
import { LessonModel } from '../lesson/LessonModel';
import { getExtraConfig } from '../lesson/shellOptions';
import { SlideView } from '../slide/SlideView';
import { LessonShellView } from './LessonShellView';

class GameView extends SlideView<'list'> {
  protected readonly template = () => markup``;

  override show(): void {
    this.finish({ game: 'jumble', score: { total: 30 }, nb_stars_earned: 2 });
  }
}

test('a game reports its own score, and nothing that would be read as a wrong answer', () => {
  const lesson = new LessonModel({ slides: [{ id: 'a', type: 'game', data: {} }], config: {} });
  const report = vi.spyOn(lesson, 'processInteraction').mockImplementation(() => {});
  const options = getExtraConfig(lesson.getSlides());
  const views = new Map<string, SlideViewClass>([['game', GameView as SlideViewClass]]);
  new LessonShellView(document.createElement('div'), options, views, lesson).goToPage(0);
  const [[interaction] = []] = report.mock.calls;
  expect(interaction).toMatchObject({ id: 'a', score: { total: 30 }, nb_stars_earned: 2 });
  expect(JSON.parse(JSON.stringify(interaction))).not.toHaveProperty('correct');
});
