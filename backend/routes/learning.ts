/*
 * Takes learning records in batches; `learnerOnly` stands before the handler, which needs the
 * learner in the context.
 */
import { Hono } from 'hono';
import { listOf, readBody } from '../body';
import { type LearnerEnv, learnerOnly } from '../credentials';
import { isLearningRecord, takeRecords } from '../learning';

export const routes = new Hono<LearnerEnv>().post('/api/Interactions/batch', learnerOnly, async (c) =>
  c.json(takeRecords(c.get('learner'), await readBody(c, listOf(isLearningRecord)))),
);
