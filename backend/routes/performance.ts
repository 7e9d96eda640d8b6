/*
 * Answers with the course performances of the requesting learner, passed through `pageOf`.
 */
import { coursePerformances } from '../courseware';
import { pageOf } from '../pageOf';
import { paths } from '../paths';

export const routes = paths(({ get }) => {
  get('userPerformance', (c) => pageOf(c, coursePerformances(c.get('learner'))));
});
