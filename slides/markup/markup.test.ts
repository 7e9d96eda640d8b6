/*
 * Checks the markup helpers from the bottom up: inserting and escaping text, writing attributes,
 * then the media fields and partials built on them. Where the exact text matters, results are
 * compared as strings. Where structure matters, `render` supplies elements to query.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import type { SharedLocals } from './locals';
import { attributes, escaped, type Markup, markup, trusted } from './markup';
import { multiContent, videoStream } from './media';
import { pageIndicatorTemplate, questionHeadPartial, slideFooterTemplate, slideFootPartial } from './partials';

test('authors’ markup stays, other texts are escaped, what is absent leaves no trace', () => {
  const title = trusted('<em>Fire</em> safety');
  const learner = '<img src=x onerror="alert(1)">';
  // The indentation is gone, so the two texts touch. The zero survives because `escaped` makes it
  // the string "0"; as a number it would count as absent.
  expect(markup`
    <p>
      ${title}${undefined}${false}
      ${[escaped(learner), escaped(0)]}
    </p>`).toBe('<p><em>Fire</em> safety&lt;img src=x onerror=&quot;alert(1)&quot;&gt;0</p>');
});

test('attributes are escaped, bare when true, and left out when absent', () => {
  // Zero is falsy but still written: `attributes` leaves out just false, null and undefined.
  const index = { 'data-index': 0, controls: true, src: null };
  // Class and style come first whatever the order of the call; the others keep theirs.
  expect(attributes({ class: ['a', false, ['', 'b']], style: {}, alt: '', ...index })).toBe(
    ' class="a b" alt="" data-index="0" controls',
  );
  expect(attributes({ class: [], style: { width: '50%' }, 'data-id': '"><b>' })).toBe(
    ' style="width: 50%;" data-id="&quot;&gt;&lt;b&gt;"',
  );
});

const titleField = (locals: SharedLocals & { title?: Markup; titleType?: string }) => multiContent(locals, 'title');

test('a title without a media kind is the heading', () => {
  expect(render(titleField, { title: 'What is <b>this</b>?' }).querySelector('h2#title b')?.textContent).toBe('this');
  // The id `title` belongs to the text heading, so an image in its place has none.
  expect(render(titleField, { title: 'a.png', titleType: 'image' }).querySelector('#title')).toBeNull();
});

// The second case has mixed quoting and two frames, of which the first has to win.
test.each([
  ['<iframe width="100%" height="56.25%" src="https://a.test/1"></iframe>', 'https://a.test/1'],
  [
    "<p><iframe src='https://a.test/2' width=560 height='315'></iframe><iframe src='//b.test'></iframe></p>",
    'https://a.test/2',
  ],
])('only the first frame of %s shows, at the size of its box', (title, source) => {
  const frames = render(titleField, { title, titleType: 'iframe' }).querySelectorAll('.multi-content-iframe iframe');
  // One inner list proves that a single frame is left; its content proves that width and height
  // are gone.
  expect([...frames].map((frame) => frame.getAttributeNames())).toEqual([['src']]);
  expect(frames[0]?.getAttribute('src')).toBe(source);
});

test('no attribute of an embedded frame becomes code when its size is taken away', () => {
  // Here ` width=y"` stands inside the title's value. Cutting it out of the text would take the
  // closing quote along, the title would then end after `src=`, and `onload` would become an
  // attribute of its own. Removed from the parsed element, nothing shifts.
  const title = '<iframe title="x width=y" src="https://a.test/?a=" name=" onload=alert(1) b="></iframe>';
  const frame = render(titleField, { title, titleType: 'iframe' }).querySelector('iframe');
  expect(frame?.getAttributeNames()).toEqual(['title', 'src', 'name']);
});

test('videos have controls unless told otherwise, and the lesson’s direction', () => {
  // `as const` keeps the direction a literal type instead of a plain string.
  const config = { direction: 'rtl' } as const;
  expect(videoStream('a.mp4', { config })).toContain(' controls preload="auto" dir="rtl"');
  expect(videoStream('a.mp4', { config }, { controls: false })).not.toContain('controls');
});

test('a question’s head counts only when there is a time limit', () => {
  expect(questionHeadPartial({ game: { timer: { limit: 30 } } })).toContain('game-progress-bar');
  // A limit of -1 stands for no limit.
  expect(questionHeadPartial({ game: { timer: { limit: -1 } } })).toBe('');
});

test('a slide’s foot holds its prompt, its done button and the progress of a narration', () => {
  // All three areas are in the markup at once; the narration's is there because `audio_file` is
  // set.
  const foot = render(slideFootPartial, { prompt: 'Scroll', doneText: 'Next', narration: { audio_file: 'a.mp3' } });
  expect(foot.querySelector('.slide-footer-prompt')?.textContent).toBe('Scroll');
  expect(foot.querySelector('.slide-footer-touched .btn-done')?.textContent).toBe('Next');
  expect(foot.querySelector('.slide-footer-narration .narration-progress-bar')).not.toBeNull();
});

test('a footer without texts of its own offers to continue and nothing else', () => {
  // An empty text is falsy, so the button falls back to its phrase; this `i18n` returns the key
  // itself.
  const footer = slideFooterTemplate({ doneText: trusted(''), i18n: (key) => key });
  expect(footer).toContain('>buttons.continue</button>');
  expect(footer).not.toMatch(/slide-footer-(prompt|narration)/);
});

test('the page indicator starts at one slide’s share', () => {
  const slides = Array.from({ length: 4 }, (_, i) => ({ id: `${i}`, type: 'list', data: {} }));
  // Four slides give 100 / 4 = 25 %. From right to left, the same share is also a negative margin.
  expect(pageIndicatorTemplate({ config: {}, slides })).toContain('style="left: 25%;"');
  expect(pageIndicatorTemplate({ config: { direction: 'rtl' }, slides })).toContain('margin-left: -25%;');
});
