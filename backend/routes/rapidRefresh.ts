/*
 * Lists the quiz sessions that are due for the learner and looks up a single one by course and
 * session.
 */
import { paths } from '../paths';
import { dueSessions, findRapidRefresh } from '../rapidRefreshes';
import { refusal } from '../refusal';

export const routes = paths(({ get }) => {
  get('rapidRefreshList', (c) => {
    const items = dueSessions(c.get('learner'));
    return { items, totalCount: items.length };
  });
  get('rapidRefreshItem', (_c, courseId, session) => {
    // `Number` turns text that is no number into NaN instead of throwing.
    const item = findRapidRefresh(courseId, Number(session));
    if (!item) throw refusal(404, 'NotSpecified', 'There is no such quiz.');
    return item;
  });
});
