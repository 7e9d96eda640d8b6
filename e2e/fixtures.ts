import { test as base } from '@playwright/test';

export { expect } from '@playwright/test';

type SampleLearner = { username: string; password: string; id: string };

type Switch = {
  path: string;
  method?: string;
  username?: string;
  delay?: number;
  status?: number;
  body?: unknown;
  times?: number;
};

/** The local back end as a test sees it: a learner of its own, and paths that fail or wait. */
export type Backend = {
  address: string;
  addLearner: (options?: { like?: string; user?: object }) => Promise<SampleLearner>;
  /** Holds for this test; with a `username` only for that learner's requests. */
  set: (entry: Switch) => Promise<void>;
};

export const test = base.extend<{ backend: Backend; learner: SampleLearner }>({
  backend: async ({ baseURL, playwright }, use) => {
    const { protocol, hostname, port } = new URL(baseURL ?? '');
    const address = `${protocol}//${hostname}:${Number(port) + 1}`;
    const request = await playwright.request.newContext({ baseURL: address });
    const ids: string[] = [];
    await use({
      address,
      addLearner: async (options = {}) => (await request.post('/test/learners', { data: options })).json(),
      set: async (entry) => {
        ids.push((await (await request.post('/test/switches', { data: entry })).json()).id);
      },
    });
    for (const id of ids) await request.delete(`/test/switches/${id}`);
    await request.dispose();
  },
  learner: ({ backend }, use) => backend.addLearner().then(use),
});
