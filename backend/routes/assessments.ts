/*
 * Serves assignments: the shared post endpoints, with each new or changed post handed in for
 * grading, plus the learner's progress and the feedback on their work.
 */
import { assessmentProgress, gradeOf, submit } from '../grades';
import { paths } from '../paths';
import { postPaths } from '../postPaths';
import { findPost, isBy } from '../posts';
import { refusal } from '../refusal';

export const routes = paths((methods) => {
  postPaths(methods, { kind: 'assessment', onPost: submit });
  methods.get('assessmentProgress', (c, id) => assessmentProgress(c.get('learner'), id));
  methods.get('assessmentPostFeedback', (c, id, postId) => {
    const learner = c.get('learner');
    // A post that does not exist ends in the 404 of `findPost` before authorship is compared.
    if (!isBy(learner)(findPost(id, postId))) throw refusal(403, 'NotSpecified', 'That is for its author alone.');
    // Without a grade or feedback the author gets an empty object, not an error.
    return gradeOf(learner, id)?.feedback ?? {};
  });
});
