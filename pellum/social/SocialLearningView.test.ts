import { expect, onTestFinished, test } from 'vitest';
import { playerBus } from '../host';
import { i18n } from '../phrases/PlayerI18n';
import { SocialLearningView } from './SocialLearningView';
import { socialViewTemplate } from './templates';

test('a like that fails takes nothing from those who wait for the comments on a video', () => {
  const place = document.createElement('div');
  place.innerHTML = socialViewTemplate({ i18n });
  const view = new SocialLearningView(place.firstElementChild as HTMLElement);
  onTestFinished(() => view.destroy());
  view.setSlide('slide');
  view.discuss({ contentId: 'video', onCount: () => {} });
  playerBus.emit('subscribe:event:error-sl', { msg: 'addLike' });
  const reply = { comments: [], total: 0, hasMore: false };
  expect(view.takeDiscussion(reply)).toBe(true);
  expect(view.takeDiscussion(reply)).toBe(false);
});
