import { randomUUID } from 'node:crypto';
import { WatchingStatus } from '@/courseware/records';
import type { Post, PostComment, PostMedia } from '@/social/posts/records';
import { type Learner, perLearner } from './learners';
import { type SamplePost, samplePosts } from './organisation/posts';
import { refusal } from './refusal';

/** Posts of all learners, in discussions and assignments. Kept until the back end stops. */
const posts = new Map(Object.entries(samplePosts));

/** Newest first. */
export const postsOf = (activityId: string): SamplePost[] => posts.get(activityId) ?? [];

/** By learner: which posts they follow (`true`) or have stopped following (`false`). */
const watching = perLearner(() => new Map<string, boolean>());

export const watch = (learner: Learner, postId: string, isWatching: boolean) =>
  void watching(learner).set(postId, isWatching);

const statuses = new Map([
  [true, WatchingStatus.WATCHING],
  [false, WatchingStatus.NOT_WATCHING],
]);

/** A post as a learner gets it. */
export const postFor = (learner: Learner, { comments: _, ...post }: SamplePost): Post => ({
  ...post,
  watchingStatus: statuses.get(watching(learner).get(post.id) as boolean) ?? WatchingStatus.NOT_SPECIFIED,
});

export function findPost(activityId: string, id: string): SamplePost {
  const post = postsOf(activityId).find((candidate) => candidate.id === id);
  if (!post) throw refusal(404, 'NotSpecified', 'There is no such post.');
  return post;
}

const written = ({ user }: Learner, content: string): PostComment => ({
  id: randomUUID(),
  userId: user.id,
  userFirstName: user.firstName,
  userLastName: user.lastName,
  userAvatarUrl: user.avatarUrl ?? '',
  userEmail: user.email,
  userCustomFields: ['Example Stores'],
  userIsAdministrator: false,
  content,
  timestamp: new Date().toISOString(),
});

/** Learners follow what they have posted or replied to, until they choose not to. */
export function addPost(learner: Learner, activityId: string, content: string, media: PostMedia[]): SamplePost {
  const post = { ...written(learner, content), media, comments: [] };
  posts.set(activityId, [post, ...postsOf(activityId)]);
  watch(learner, post.id, true);
  return post;
}

export function addComment(learner: Learner, post: SamplePost, content: string): PostComment {
  const comment = written(learner, content);
  post.comments.push(comment);
  if (!watching(learner).has(post.id)) watch(learner, post.id, true);
  return comment;
}

export const isBy =
  ({ user }: Learner) =>
  ({ userId }: PostComment) =>
    userId === user.id;

/** Whether a learner has replied to another learner's post. */
export const hasCommented = (learner: Learner, activityId: string): boolean =>
  postsOf(activityId).some((post) => !isBy(learner)(post) && post.comments.some(isBy(learner)));
