/*
 * Plays small lessons in a real shell and checks what reaches the host, the browser and the
 * learner. The view classes here stand in for slides, and open() builds the shell around one of
 * them, shows the first page and collects what the lesson model would have been given to process.
 * Where time matters, fake timers replace waiting, and they have to be in place before the shell
 * is opened.
 */
import { markup } from '@slides/markup/markup';
import type { SlideViewClass } from '@slides/views';
import { expect, onTestFinished, test, vi } from 'vitest';
import { publications } from '../host';
import { LessonModel } from '../lesson/LessonModel';
import { getExtraConfig } from '../lesson/shellOptions';
import { SlideView } from '../slide/SlideView';
import { SurveyView } from '../slide/SurveyView';
import { stubBrowser } from '../slide/testing';
import { LessonShellView } from './LessonShellView';

/**
 * Plays two rounds by itself as soon as it is shown, so the reports are there when open() returns.
 */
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

class OpinionView extends SurveyView<'list', string> {
  protected readonly template = () => markup`<button class="btn-done"></button>`;

  /**
   * Anything but a string counts as nothing remembered.
   */
  protected recall(remembered: unknown) {
    return typeof remembered === 'string' ? remembered : undefined;
  }

  write(text: string) {
    this.respond(text);
  }
}

/**
 * Only the type 'tested' has a view at hand. With another lastType, the last slide is one whose
 * view the shell must first get, which lets a test look at the time in between.
 */
function open(ViewClass: SlideViewClass, slides: string[], lastType = 'tested') {
  stubBrowser();
  const typeOf = (id: string) => (id === slides.at(-1) ? lastType : 'tested');
  const lesson = new LessonModel({ slides: slides.map((id) => ({ id, type: typeOf(id), data: {} })), config: {} });
  // The model's own handling is left out; the calls are just kept for reports().
  const report = vi.spyOn(lesson, 'processInteraction').mockImplementation(() => {});
  const options = getExtraConfig(lesson.getSlides());
  const views = new Map([['tested', ViewClass]]);
  const shell = new LessonShellView(document.createElement('div'), options, views, lesson);
  // Other tests share the window that it listens to.
  onTestFinished(() => shell.destroy());
  shell.goToPage(0);
  return { shell, views, reports: () => report.mock.calls.map(([interaction]) => interaction) };
}

test('a game reports the score of each play, and nothing that would be read as a wrong answer', () => {
  const [first, ...others] = open(GameView as SlideViewClass, ['a']).reports();
  // The list must also match in length, so moving on after the second round may not add a report.
  expect([first, ...others]).toMatchObject([
    { id: 'a', score: { total: 30 }, nb_stars_earned: 2 },
    { id: 'a', score: { total: 50 } },
  ]);
  // toMatchObject overlooks additional fields, so this one needs a check of its own.
  expect(first).not.toHaveProperty('correct');
});

test('what a learner has written is there when they come back, and the host keeps it as soon as they pause or go', () => {
  vi.useFakeTimers();
  const { shell, reports } = open(OpinionView as SlideViewClass, ['a', 'b']);
  const view = shell.getCurrentSlide() as unknown as OpinionView;
  const kept = () => reports().filter((report) => 'isLessonUserState' in report);
  // Responses that were recorded, as against the state that is kept for coming back.
  const recorded = () => reports().flatMap((report) => ('survey' in report ? report.user_input : []));
  view.write('O');
  vi.advanceTimersByTime(800);
  // Text is kept also while the learner writes on and on.
  view.write('OK');
  // The second text came at 800 ms, and the state is due at 1000 ms, counted from the first. A
  // wait that began anew with each change would have kept nothing yet.
  vi.advanceTimersByTime(200);
  expect(reports()).toEqual([{ isLessonUserState: true, state: { a: 'OK' } }]);
  view.write('Better');
  // No time passes after the last change, so leaving the page itself must cause the report.
  window.dispatchEvent(new Event('beforeunload'));
  expect(kept().pop()).toEqual({ isLessonUserState: true, state: { a: 'Better' } });
  view.write('Good');
  shell.goToPage(1);
  expect(kept().pop()).toEqual({ isLessonUserState: true, state: { a: 'Good' } });
  shell.goToPage(0);
  // The view is made anew on return and gets the kept text through its options.
  expect(shell.getCurrentSlide()?.options.remembered).toBe('Good');
  vi.advanceTimersByTime(1000);
  shell.getCurrentSlide()?.element.querySelector<HTMLElement>('.btn-done')?.click();
  vi.useRealTimers();
  // Each response once, however the learner has left it.
  expect(recorded()).toEqual(['Better', 'Good']);
});

/**
 * Three links lead out, each written in another way; the last one stays within the page and must
 * open nothing.
 */
class LinksView extends SlideView<'list'> {
  protected readonly template = () => markup`
    <a href="https://a.example/"></a>
    <map><area href="//b.example/"></map>
    <svg><a xlink:href="https://c.example/"></a></svg>
    <a href="#note"></a>`;
}

test('links of every kind open outside the lesson', () => {
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  const { shell } = open(LinksView as SlideViewClass, ['a']);
  // The link inside the drawing is no HTML element and has no click() method, so each link gets an
  // event instead.
  for (const link of shell.element.querySelectorAll('.slide a, area')) {
    link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  }
  // An address without a scheme may come out with that of the page, so schemes are dropped before
  // comparing.
  const addresses = opened.mock.calls.map(([address]) => String(address).replace(/^https?:/, ''));
  expect(addresses).toEqual(['//a.example/', '//b.example/', '//c.example/']);
});

test('a link leads where its author meant it to, and not to a page of the player', () => {
  const { shell } = open(OpinionView as SlideViewClass, ['a']);
  const follow = vi.spyOn(window, 'open').mockReturnValue(null);
  const slide = shell.getCurrentSlide()?.element;
  // Without a scheme, a browser would take the first address for a path beside the player's page.
  // The second must not be encoded again, to "a%2520b". The third opens nothing.
  for (const address of ['www.example.com/advice', 'https://example.com/a%20b', '#below']) {
    slide?.insertAdjacentHTML('beforeend', `<a href="${address}">Read on</a>`);
  }
  for (const link of slide?.querySelectorAll('a') ?? []) link.click();
  const addresses = follow.mock.calls.map(([address]) => address);
  expect(addresses).toEqual(['https://www.example.com/advice', 'https://example.com/a%20b']);
});

test('slides that do not come are asked for every two seconds, until the lesson closes', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  const { shell, views } = open(OpinionView as SlideViewClass, ['a', 'b', 'c'], 'unknown');
  // A view that arrives would be put into this map, so throwing here makes each attempt fail.
  const take = vi.spyOn(views, 'set').mockImplementation(() => {
    throw new Error('Offline');
  });
  for (const page of [1, 0, 1]) shell.goToPage(page);
  await vi.advanceTimersByTimeAsync(5000);
  // Attempts at about 0, 2 and 4 seconds make three. Page 1 was opened twice, but a second series
  // of attempts would raise the number.
  expect(take).toHaveBeenCalledTimes(3);
  // The clean-up from open() destroys the shell once more, so destroy must bear a second call.
  shell.destroy();
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(take).toHaveBeenCalledTimes(3);
});

test('a slide that is on its way comes once, whatever is pressed meanwhile', async () => {
  const { shell } = open(OpinionView as SlideViewClass, ['a', 'b', 'c'], 'unknown');
  const pages: number[] = [];
  // Listening starts after open(), so the list holds only the changes of page made below.
  publications.on('go-to-page', ({ value }) => pages.push(value), shell.gone);
  const left = shell.getCurrentSlide();
  shell.goToPage(2);
  // The next slide, page 1, has its view at hand and could be shown at once, yet it must not
  // overtake page 2.
  left?.next();
  shell.goToPage(2);
  await vi.waitFor(() => expect(shell.currentIndex).toBe(2));
  expect(pages).toEqual([2]);
});

test('what learners say stays open when it was opened for the slide that is just coming', async () => {
  const { shell } = open(OpinionView as SlideViewClass, ['a', 'b'], 'unknown');
  const panel = shell.element.querySelector('#social-view');
  const openComments = () => shell.element.querySelector<HTMLElement>('#lesson-header-nav-social-learning')?.click();
  openComments();
  shell.goToPage(1);
  // The panel closes as soon as the learner leaves, not when the new slide arrives. Its arrival
  // must therefore not close what was opened since.
  expect(panel?.className).toBe('');
  openComments();
  await vi.waitFor(() => expect(shell.currentIndex).toBe(1));
  expect(panel?.className).toBe('active');
});

// Turned on its side, the first screen is 360 high and the second 412; only the first is locked.
// Its lock is lifted when a film plays and returns when it pauses.
test.each([
  [740, 360, ['rotation-lock', 'rotation-unlock', 'rotation-lock']],
  [412, 915, []],
])('a phone of %i × %i is held upright but for films, if it has too little room on its side', (width, height, told) => {
  vi.stubGlobal('screen', { width, height });
  const heard: string[] = [];
  // The first lock is published while the shell opens, so the spy has to be in place before that.
  const publish = vi.spyOn(publications, 'emit').mockImplementation((name) => void heard.push(name));
  const { shell } = open(OpinionView as SlideViewClass, ['a']);
  for (const event of ['video-play', 'video-pause'] as const) shell.getCurrentSlide()?.events.emit(event);
  publish.mockRestore();
  expect(heard.filter((name) => name.startsWith('rotation'))).toEqual(told);
});
