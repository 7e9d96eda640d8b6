/*
 * Keeps the comments on slides in one map for everyone, and works out the summaries of a lesson
 * from it at each request. Comments are filed by slide id; the lesson counts only where its slides
 * must be known, as in posting and in the summaries. Read times are kept apart, for each learner,
 * and compared with the times of the comments to tell whether something is unread.
 */
import type { SocialLearningApiComment } from '@/social/slideComments/socialLearningApi';
import { readBody, withTexts } from '../body';
import { findLesson } from '../courseware';
import { type Learner, perLearner } from '../learners';
import { sampleComments } from '../organisation/comments';
import { pageOf } from '../pageOf';
import { paths } from '../paths';
import { refusal } from '../refusal';

/** Everyone sees them, newest first, until the back end ends. */
const comments = new Map(Object.entries(sampleComments));
/**
 * A slide without comments gives a new empty array that is not in the map, so changes to a list
 * have to go through `comments.set`.
 */
const commentsOn = (slideId: string) => comments.get(slideId) ?? [];

/** When the learner last read the comments on a slide. */
const readAt = perLearner(() => new Map<string, number>());

/**
 * An unknown lesson has no slides here: its summaries come out empty, and posting to it is refused
 * with 404.
 */
const slidesOf = (lessonId: string) => findLesson(lessonId)?.configuration.slides ?? [];

/**
 * Returns the stored object, not a copy. The routes for likes and flags rely on this: they change
 * the comment in place and don't write the map again.
 */
function findComment(slideId: string, id: string): SocialLearningApiComment {
  const comment = commentsOn(slideId).find(({ commentId }) => commentId === id);
  if (!comment) throw refusal(404, 'NotSpecified', 'There is no such comment.');
  return comment;
}

/**
 * Taking the learner's entry out before adding a new one keeps a repeated like from counting
 * twice. Taking back a like that was never given changes nothing.
 */
const without = (entries: { userId: string }[], { user }: Learner) =>
  entries.filter(({ userId }) => userId !== user.id);

export const routes = paths((on) => {
  on.get('slideComments', (c, _lessonId, slideId) => pageOf(c, commentsOn(slideId)));
  on.post('slideComments', async (c, lessonId, slideId) => {
    const { commentId, text } = await readBody(c, withTexts('commentId', 'text'));
    if (!slidesOf(lessonId).some(({ id }) => id === slideId)) throw refusal(404, 'NotSpecified', 'No such slide.');
    const { id, firstName, lastName, email } = c.get('learner').user;
    const user = { id, name: `${firstName} ${lastName}`, email };
    // The device sends a comment again when it has got no answer.
    const others = commentsOn(slideId).filter((comment) => comment.commentId !== commentId);
    const created = new Date().toISOString();
    // As `others` lacks the earlier copy, a comment that is sent twice is still stored once, at
    // the front.
    comments.set(slideId, [{ commentId, text, user, likes: [], flags: [], created }, ...others]);
    return {};
  });
  on.delete('slideComment', (c, _lessonId, slideId, id) => {
    const comment = findComment(slideId, id);
    if (comment.user.id !== c.get('learner').user.id) throw refusal(403, 'NotSpecified', 'That is not yours.');
    // Comparing by identity works because `findComment` has returned the very object in the list.
    comments.set(
      slideId,
      commentsOn(slideId).filter((one) => one !== comment),
    );
    return {};
  });
  on.post('slideCommentLikes', (c, _lessonId, slideId, id) => {
    const comment = findComment(slideId, id);
    comment.likes = [...without(comment.likes, c.get('learner')), { userId: c.get('learner').user.id }];
    return {};
  });
  on.delete('slideCommentLikes', (c, _lessonId, slideId, id) => {
    const comment = findComment(slideId, id);
    comment.likes = without(comment.likes, c.get('learner'));
    return {};
  });
  on.post('slideCommentFlags', (c, _lessonId, slideId, id) => {
    const comment = findComment(slideId, id);
    comment.flags = [...without(comment.flags, c.get('learner')), { userId: c.get('learner').user.id }];
    return {};
  });

  on.get('lessonComments', (_c, lessonId) => {
    // Slides without comments are left out. The count covers all comments on the rest, while each
    // list is cut to ten: a slide with 14 comments adds 14 to the count but shows the first 10.
    const slides = slidesOf(lessonId).filter(({ id }) => commentsOn(id).length);
    return {
      activeCommentsCount: slides.reduce((sum, { id }) => sum + commentsOn(id).length, 0),
      slides: slides.map(({ id, data }) => ({
        slideId: id,
        slideTitle: String(data.title ?? ''),
        comments: commentsOn(id).slice(0, 10),
      })),
    };
  });
  on.get('lessonCommentsProgress', (c, lessonId) => {
    const learner = c.get('learner');
    // A slide the learner never opened counts as read at time 0, so any comment by somebody else
    // makes it unread. The learner's own comments never do, nor does one created at exactly the
    // time of reading.
    const isUnread = (slideId: string) =>
      commentsOn(slideId).some(
        ({ user, created }) => user.id !== learner.user.id && Date.parse(created) > (readAt(learner).get(slideId) ?? 0),
      );
    return { hasUnreadComments: slidesOf(lessonId).some(({ id }) => isUnread(id)) };
  });
  on.post('slideCommentsProgress', (c, _lessonId, slideId) => {
    // Comments posted here take `created` from the same clock, so the two times can be compared
    // whatever the device's clock says.
    readAt(c.get('learner')).set(slideId, Date.now());
    return {};
  });
});
