import { coursePerformances } from '../courseware';
import { paths } from '../paths';

export const routes = paths(({ get }) => {
  get('userPerformance', (c) => {
    const [page, size] = [Number(c.req.query('page') ?? 1), Number(c.req.query('pageSize') ?? 25)];
    const all = coursePerformances(c.get('learner'));
    return { items: all.slice((page - 1) * size, page * size), totalCount: all.length };
  });
});
