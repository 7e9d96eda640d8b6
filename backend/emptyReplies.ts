import { Hono } from 'hono';
import { type LearnerEnv, learnerOnly } from './credentials';

const emptyPage = { items: [], totalCount: 0 };

/** What the home screen asks for before the organisation has any of it. The routes of a feature come before. */
const replies: Record<string, object> = {
  'GET /api/rapid-refresh/sessions': emptyPage,
  'GET /api/authentication/notification-auth-token': { token: '' },
  'POST /api/brainboost/sessions': { slideCount: 0, courses: [], availableFrom: '0001-01-01T00:00:00.0000000' },
};

export const emptyReplies = new Hono<LearnerEnv>();

for (const [request, reply] of Object.entries(replies)) {
  const [method = '', path = ''] = request.split(' ');
  emptyReplies.on(method, path, learnerOnly, (c) => c.json(reply));
}
