import type { PostMedia } from '@/social/posts/records';
import { isText, listOf, readBody, withFields, withTexts } from '../body';
import { findLesson } from '../courseware';
import type { Learner } from '../learners';
import { learningOf } from '../learning';
import { requirements } from '../organisation/posts';
import { paths } from '../paths';
import { addComment, addPost, findPost, hasCommented, isBy, postFor, postsOf, watch } from '../posts';
import { refusal } from '../refusal';

type Query = { req: { query: (name: string) => string | undefined } };

/** The page that is asked for. */
function pageOf<Item>(c: Query, items: Item[]) {
  const [page, pageSize] = [Number(c.req.query('page') ?? 1), Number(c.req.query('pageSize') ?? 20)];
  return { items: items.slice((page - 1) * pageSize, page * pageSize), totalCount: items.length };
}

const readPost = (c: Parameters<typeof readBody>[0]) =>
  readBody(c, withFields({ content: isText, media: listOf(withTexts('location', 'type')) })) as Promise<{
    content: string;
    media: PostMedia[];
  }>;

function findDiscussion(id: string) {
  const lesson = findLesson(id);
  if (lesson?.lessonType !== 'Discussion') throw refusal(404, 'CoursewareIsNotPublished', 'No such discussion.');
  const {
    courseId,
    courseVersionNumber,
    title,
    description,
    moduleId,
    planning = {},
    platformsAvailable = [],
  } = lesson;
  const { prerequisites = [], prerequisitesWithTitle = [] } = lesson;
  return {
    ...{ id, courseId, courseVersionNumber, title, description, moduleId, planning, platformsAvailable },
    ...{ prerequisites, prerequisitesWithTitle },
    ...(requirements[id] ?? { postRequired: false, commentRequired: false }),
  };
}

const progressOf = (learner: Learner, id: string) => ({
  hasPosted: postsOf(id).some(isBy(learner)),
  hasCommented: hasCommented(learner, id),
});

/** Done is what is required, or where nothing is, to have taken part. */
function updateCompletion(learner: Learner, id: string): void {
  const { postRequired, commentRequired } = findDiscussion(id);
  const { hasPosted, hasCommented } = progressOf(learner, id);
  if ((postRequired && !hasPosted) || (commentRequired && !hasCommented)) return;
  const { progress } = learningOf(learner);
  progress[id] = { ...progress[id], opened: true, completed: true, completedDate: new Date().toISOString() };
}

export const routes = paths(({ get, post, patch }) => {
  get('discussionItem', (_c, id) => findDiscussion(id));
  get('discussionProgress', (c, id) => progressOf(c.get('learner'), id));

  get('appDiscussionPosts', (c, id) =>
    pageOf(
      c,
      postsOf(id).map((one) => postFor(c.get('learner'), one)),
    ),
  );
  get('appDiscussionPostItem', (c, id, postId) => postFor(c.get('learner'), findPost(id, postId)));
  post('discussionPosts', async (c, id) => {
    const learner = c.get('learner');
    const { content, media } = await readPost(c);
    const added = addPost(learner, findDiscussion(id).id, content, media);
    updateCompletion(learner, id);
    return postFor(learner, added);
  });
  patch('discussionPostItem', async (c, id, postId) => {
    const learner = c.get('learner');
    const changed = findPost(id, postId);
    if (!isBy(learner)(changed)) throw refusal(403, 'NotSpecified', 'That is not yours.');
    return postFor(learner, Object.assign(changed, await readPost(c)));
  });
  patch('discussionsPostSubscriptions', async (c, postId) => {
    const isBoolean = (value: unknown): value is boolean => typeof value === 'boolean';
    const { isWatching } = await readBody(c, withFields({ isWatching: isBoolean }));
    watch(c.get('learner'), postId, isWatching);
    return {};
  });

  get('discussionPostsComments', (c, id) =>
    Object.fromEntries(
      (c.req.queries('postIds') ?? []).map((postId) => [postId, pageOf(c, findPost(id, postId).comments)]),
    ),
  );
  get('discussionPostComments', (c, id, postId) => pageOf(c, findPost(id, postId).comments));
  post('discussionPostComments', async (c, id, postId) => {
    const { content } = await readBody(c, withTexts('content'));
    const added = addComment(c.get('learner'), findPost(id, postId), content);
    updateCompletion(c.get('learner'), id);
    return added;
  });
});
