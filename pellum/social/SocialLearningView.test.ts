/*
 * Drives a real view, built from its own template, as a host and a learner would, and reads the
 * outcome from the page. Each test makes its own view and destroys it at the end. A list of
 * comments doesn't name its slide, so setSlide comes before updateComments.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { playerBus } from '../host';
import { i18n } from '../phrases/PlayerI18n';
import { SocialLearningView } from './SocialLearningView';
import { socialViewTemplate } from './templates';

test('a comment that leaves while another is written for the next slide is sent once', () => {
  const place = document.createElement('div');
  place.innerHTML = socialViewTemplate({ i18n });
  const view = new SocialLearningView(place.firstElementChild as HTMLElement);
  onTestFinished(() => view.destroy());
  // With this global there, comments are undefined until the host answers, and a sent message
  // stays in the field. Without it, send() would empty the field on the click.
  vi.stubGlobal('__', { slidedeck: { id: 'lesson' } });
  onTestFinished(() => void vi.unstubAllGlobals());
  document.documentElement.lang = 'en';
  vi.spyOn(window.parent, 'postMessage').mockReturnValue();
  const field = place.querySelector('textarea') as HTMLTextAreaElement;
  const comment = {
    author: 'Ada',
    timestamp: '2026-01-10T12:00:00Z',
    isLikedByLearner: false,
    isFlaggedByLearner: false,
  };
  const mine = (message: string) => [{ ...comment, id: message, message, isFromCurrentLearner: true }];
  for (const slide of ['first', 'second']) {
    view.setSlide(slide);
    view.updateComments([], false);
    view.open();
    field.value = `On the ${slide}`;
    // A value set by script fires no event. This one stores the words under the slide and enables
    // the send button, which ignores clicks while it is disabled.
    field.dispatchEvent(new Event('input', { bubbles: true }));
    (place.querySelector('#social-view-input-confirm') as HTMLElement).click();
  }
  view.setSlide('first');
  view.open();
  expect(field).toMatchObject({ value: 'On the first', readOnly: true });
  // The same words from the current learner count as the sent ones, so endWriting() empties the
  // field and unlocks it.
  view.updateComments(mine('On the first'), false);
  expect(field).toMatchObject({ value: '', readOnly: false });
});

test('a like that fails takes nothing from those who wait for the comments on a video', () => {
  const place = document.createElement('div');
  place.innerHTML = socialViewTemplate({ i18n });
  const view = new SocialLearningView(place.firstElementChild as HTMLElement);
  onTestFinished(() => view.destroy());
  view.setSlide('slide');
  view.discuss({ contentId: 'video', onCount: () => {} });
  playerBus.emit('subscribe:event:error-sl', { msg: 'addLike' });
  // Without a contentId, only the count of open requests tells whose reply this is: discuss()
  // makes it 1, the failed like leaves it there, and the first reply takes it to 0.
  const reply = { comments: [], total: 0, hasMore: false };
  expect(view.takeDiscussion(reply)).toBe(true);
  expect(view.takeDiscussion(reply)).toBe(false);
});

test('a further page of comments is added to those that are there, and a change of them shows', () => {
  const place = document.createElement('div');
  place.innerHTML = socialViewTemplate({ i18n });
  const view = new SocialLearningView(place.firstElementChild as HTMLElement);
  onTestFinished(() => view.destroy());
  document.documentElement.lang = 'en';
  // The view compares comments as JSON, so the order of the keys must be the same each time.
  const comment = (id: string, likes = 0) => {
    const flags = { isLikedByLearner: false, isFlaggedByLearner: false, isFromCurrentLearner: false };
    return { id, likes, message: id, author: 'Ada', timestamp: '2026-01-10T12:00:00Z', ...flags };
  };
  const messages = () => [...place.querySelectorAll('.comment-message')];
  const texts = () => messages().map(({ textContent }) => textContent?.trim());
  view.setSlide('slide');
  view.updateComments([comment('one')], true);
  const [first] = messages();
  view.updateComments([comment('one'), comment('two')], false);
  expect(texts()).toEqual(['one', 'two']);
  expect(messages()[0]).toBe(first);
  // One heading, as both comments have the same time, and one end, which has replaced the loading
  // paragraph of the first page.
  expect(place.querySelectorAll('.comment-time, .comments-end')).toHaveLength(2);

  // No longer than the list before it, so this is no further page: the whole list is drawn anew.
  view.updateComments([comment('one', 3), comment('two')], false);
  expect(place.querySelector('.comment-like')?.textContent).toContain('3');
  view.updateComments([comment('two')], false);
  expect(texts()).toEqual(['two']);
});
