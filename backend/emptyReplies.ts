import { Hono } from 'hono';
import { type LearnerEnv, learnerOnly } from './credentials';

/** What the home screen asks for before the organisation has any of it. The routes of a feature come before. */
const replies: Record<string, object> = {
  'GET /api/authentication/notification-auth-token': { token: '' },
};

export const emptyReplies = new Hono<LearnerEnv>();

for (const [request, reply] of Object.entries(replies)) {
  const [method = '', path = ''] = request.split(' ');
  emptyReplies.on(method, path, learnerOnly, (c) => c.json(reply));
}
