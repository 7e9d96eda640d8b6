/*
 * Returns the user record of the learner whom `learnerOnly` lets in.
 */
import { Hono } from 'hono';
import { type LearnerEnv, learnerOnly } from '../credentials';

export const routes = new Hono<LearnerEnv>().get('/api/users/sync', learnerOnly, (c) => c.json(c.get('learner').user));
