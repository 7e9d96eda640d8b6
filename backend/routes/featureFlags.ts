import { Hono } from 'hono';
import { LearnerFeatureFlag } from '@/core/featureFlags/flags';

/** Everything that the app has is switched on. */
export const routes = new Hono().get('/api/feature-flags', (c) =>
  c.json(Object.values(LearnerFeatureFlag).map((key) => ({ key, value: true }))),
);
