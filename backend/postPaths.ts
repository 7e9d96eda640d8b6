/*
 * Registers the endpoints that discussions and assessments share: the activity, its posts, their
 * comments and who follows them. Requests are checked here, the posts module keeps the data, and
 * the caller's callbacks then record what a post or comment means for that kind of activity. The
 * callbacks run after the change is stored, so they can look it up.
 */
import type { Context } from 'hono';
import type { ActivityType } from '@/courseware/lessons/state';
import type { PostActivity, PostMedia } from '@/social/posts/records';
import { isBoolean, isText, listOf, readBody, withFields, withTexts } from './body';
import { findLesson } from './courseware';
import type { LearnerEnv } from './credentials';
import type { Learner } from './learners';
import { learningOf } from './learning';
import { requirements } from './organisation/posts';
import { pageOf } from './pageOf';
import type { Methods } from './paths';
import { addComment, addPost, findPost, isBy, postFor, postsOf, watch } from './posts';
import { refusal } from './refusal';

/**
 * The cast repeats by hand the shape that the checks describe, so the two must change together.
 */
const readPost = (c: Context) =>
  readBody(c, withFields({ content: isText, media: listOf(withTexts('location', 'type')) })) as Promise<{
    content: string;
    media: PostMedia[];
  }>;

/** An activity of a course in which learners post. */
export function findActivity(id: string, type: ActivityType): PostActivity {
  // An unknown id and a lesson of another type end in the same 404, because `lesson?.lessonType`
  // is undefined for the first and different for the second.
  const lesson = findLesson(id);
  if (lesson?.lessonType !== type) throw refusal(404, 'CoursewareIsNotPublished', 'There is no such activity.');
  const { courseId, courseVersionNumber, title, description, moduleId } = lesson;
  // Lessons may lack these, while the reply needs them, so empty values fill in. Likewise, an
  // activity without an entry in `requirements` asks for neither a post nor a comment.
  const { planning = {}, platformsAvailable = [], prerequisites = [], prerequisitesWithTitle = [] } = lesson;
  return {
    id,
    courseId,
    courseVersionNumber,
    title,
    description,
    moduleId,
    planning,
    platformsAvailable,
    prerequisites,
    prerequisitesWithTitle,
    ...(requirements[id] ?? { postRequired: false, commentRequired: false }),
  };
}

/**
 * Merges into the progress already there, so other fields survive, and works for an activity
 * without any. Calling it again moves the completion date to the present.
 */
export function completeActivity(learner: Learner, id: string): void {
  const { progress } = learningOf(learner);
  progress[id] = { ...progress[id], opened: true, completed: true, completedDate: new Date().toISOString() };
}

type PostPathOptions = {
  kind: 'discussion' | 'assessment';
  /** The learner has posted, or changed their post. */
  onPost: (learner: Learner, activityId: string) => void;
  /**
   * Receives the id of the activity, not that of the post. Left out when comments have no effect
   * on progress or grades.
   */
  onComment?: (learner: Learner, activityId: string) => void;
};

/** What discussions and assignments answer alike. */
export function postPaths(
  { get, post, patch }: Methods<LearnerEnv>,
  { kind, onPost, onComment }: PostPathOptions,
): void {
  // Some endpoint names follow from `kind` by a pattern; the others do not and are chosen with
  // this flag.
  const isDiscussion = kind === 'discussion';
  const type = isDiscussion ? 'Discussion' : 'Assessment';

  get(`${kind}Item`, (_c, id) => findActivity(id, type));
  get(isDiscussion ? 'appDiscussionPosts' : 'appAssessmentPosts', (c, id) =>
    pageOf(
      c,
      postsOf(id).map((one) => postFor(c.get('learner'), one)),
    ),
  );
  get(isDiscussion ? 'appDiscussionPostItem' : 'appAssessmentPostItem', (c, id, postId) =>
    postFor(c.get('learner'), findPost(id, postId)),
  );
  post(`${kind}Posts`, async (c, id) => {
    const learner = c.get('learner');
    const { content, media } = await readPost(c);
    // `findActivity` runs before `addPost`, so a wrong id or type throws while nothing has been
    // stored yet.
    const added = addPost(learner, findActivity(id, type).id, content, media);
    onPost(learner, id);
    return postFor(learner, added);
  });
  patch(`${kind}PostItem`, async (c, id, postId) => {
    const learner = c.get('learner');
    const changed = findPost(id, postId);
    // Ownership is checked before the body is read or the post touched.
    if (!isBy(learner)(changed)) throw refusal(403, 'NotSpecified', 'That is not yours.');
    // Changes the stored post in place, so its id, timestamp and comments stay and the map needs
    // no update.
    Object.assign(changed, await readPost(c));
    onPost(learner, id);
    return postFor(learner, changed);
  });
  patch(isDiscussion ? 'discussionsPostSubscriptions' : 'assessmentPostSubscriptions', async (c, postId) => {
    const { isWatching } = await readBody(c, withFields({ isWatching: isBoolean }));
    watch(c.get('learner'), postId, isWatching);
    return {};
  });
  get(`${kind}PostComments`, (c, id, postId) => {
    const { comments } = findPost(id, postId);
    // New comments are appended, so the stored order is oldest first. `toReversed` makes a copy;
    // reversing in place would turn the stored list round for later requests.
    return pageOf(c, c.req.query('created') === 'desc' ? comments.toReversed() : comments);
  });
  post(`${kind}PostComments`, async (c, id, postId) => {
    const { content } = await readBody(c, withTexts('content'));
    const added = addComment(c.get('learner'), findPost(id, postId), content);
    // `addComment` has already stored the comment, so a check such as `hasCommented` sees it here.
    onComment?.(c.get('learner'), id);
    return added;
  });
}
