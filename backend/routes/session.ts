import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { readBody, withTexts } from '../body';
import { type LearnerEnv, learnerOnly } from '../credentials';
import { findLearner, loginTokens } from '../learners';
import { refusal } from '../refusal';

export const sessionRoutes = new Hono<LearnerEnv>()
  .post('/api/users/verify', async (c) => {
    const { username } = await readBody(c, withTexts('username'));
    const learner = findLearner(username);
    return c.json({ exists: Boolean(learner), companyId: learner?.companyId });
  })
  .post('/api/login/learner', async (c) => {
    const { username, password } = await readBody(c, withTexts('username', 'password'));
    const learner = findLearner(username);
    if (!learner) throw refusal(400, 'InvalidUsername', 'No such learner.');
    if (learner.password !== password) throw refusal(400, 'InvalidPassword', 'Wrong password.');
    if (learner.refusal) throw refusal(400, learner.refusal, 'Not now.');
    return c.json({
      tokens: loginTokens(learner),
      invitationStatus: learner.isInvited ? 'invited' : learner.user.invitationStatus,
      app: learner.user.applicationId,
    });
  })
  .post('/api/manage/single-use-token', learnerOnly, (c) => c.json({ value: randomUUID() }))
  .get('/trigger-idp-logout', (c) => c.html('<title>Signed out</title><p>Your organisation has signed you out.</p>'));
