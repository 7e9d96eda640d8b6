import { Hono } from 'hono';
import { type LearnerEnv, learnerOnly } from '../credentials';

export const userRoutes = new Hono<LearnerEnv>().get('/api/users/sync', learnerOnly, (c) =>
  c.json(c.get('learner').user),
);
