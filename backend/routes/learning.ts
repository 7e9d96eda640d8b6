import { Hono } from 'hono';
import { listOf, readBody, withTexts } from '../body';
import { type LearnerEnv, learnerOnly } from '../credentials';
import { takeRecords } from '../learning';

export const routes = new Hono<LearnerEnv>().post('/api/Interactions/batch', learnerOnly, async (c) =>
  c.json(takeRecords(c.get('learner'), await readBody(c, listOf(withTexts('ClientId', 'type'))))),
);
