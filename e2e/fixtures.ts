import { test as base, type Locator, type Page } from '@playwright/test';
import type { TokenType, UserChanges } from '../backend/learners';
import type { SampleUser } from '../backend/organisation/users';
import type { Switch } from '../backend/switches';
import type { LearningRecord } from '../src/core/tracking/records';
import type { LoginToken } from '../src/session/login/actions';
import { initialUserState } from '../src/session/user/state';
import { writeSavedState } from './savedState';

export { expect } from '@playwright/test';

type SampleLearner = { username: string; password: string; id: string; user: SampleUser; tokens: LoginToken[] };
type LearnerOptions = { like?: string; user?: UserChanges };

/** The local back end as a test sees it: a learner of its own, and paths that fail or wait. */
export type Backend = {
  address: string;
  addLearner: (options?: LearnerOptions) => Promise<SampleLearner>;
  /** Holds for this test; with a `username` only for that learner's requests. */
  set: (entry: Switch) => Promise<void>;
  /** An assessor grades what the learner has handed in. */
  grade: (grade: { username: string; assessmentId: string; status: string; feedback: string }) => Promise<void>;
  /** The link in the last mail to this address. */
  mailedLink: (address: string) => Promise<string>;
  /** The token of a link that signs this learner in. */
  mailedToken: (address: string) => Promise<string>;
  /** What the back end has heard of a learner, each record once. */
  records: (username: string) => Promise<LearningRecord[]>;
  /** Ends the learner's credentials of this kind before their time. */
  expire: (username: string, type: TokenType) => Promise<void>;
};

type Fixtures = {
  backend: Backend;
  /** This test's own learner, for tests of the way in. */
  learner: SampleLearner;
  /** From here on the app starts signed in, as a learner of this test's own. Call it before the app is open. */
  signIn: (options?: LearnerOptions) => Promise<SampleLearner>;
};

/** So many seconds a view takes to move out. What would go wrong on some machines then goes wrong on any. */
const { MOVING_OUT } = process.env;

const finders = ['getByRole', 'getByTestId', 'getByText', 'getByLabel', 'locator'] as const;

/** The view or tab that the learner has left is still there for a moment, with buttons of its own: no test means those. */
function findOnlyWhatIsShown(page: Page): void {
  const shown = page.locator(':not(:is(main, [role=tabpanel])[inert] *)');
  for (const name of finders) {
    const find = page[name].bind(page) as (...wanted: unknown[]) => Locator;
    Object.assign(page, { [name]: (...wanted: unknown[]) => find(...wanted).and(shown) });
  }
}

export const test = base.extend<Fixtures>({
  context: async ({ context }, use) => {
    context.on('page', findOnlyWhatIsShown);
    if (MOVING_OUT)
      await context.addInitScript((time) => {
        const sheet = new CSSStyleSheet();
        sheet.replaceSync(
          `@media not (prefers-reduced-motion) { main[inert] { animation-duration: ${time}s !important } }`,
        );
        document.adoptedStyleSheets = [sheet];
      }, MOVING_OUT);
    await use(context);
    // Replies that a test changes may still be under way when it ends.
    for (const routed of [context, ...context.pages()]) await routed.unrouteAll({ behavior: 'ignoreErrors' });
  },
  backend: async ({ baseURL, playwright }, use) => {
    const { protocol, port } = new URL(baseURL ?? '');
    const address = `${protocol}//localhost:${Number(port) + 1}`;
    const request = await playwright.request.newContext({ baseURL: address });
    const ids: string[] = [];
    const mailedLink = async (to: string) => {
      const mail = async () => (await request.get(`/test/mails/${encodeURIComponent(to)}`)).json();
      await base.expect.poll(mail).toHaveProperty('link');
      return (await mail()).link;
    };
    await use({
      address,
      addLearner: async (options = {}) => (await request.post('/test/learners', { data: options })).json(),
      set: async (entry) => {
        ids.push((await (await request.post('/test/switches', { data: entry })).json()).id);
      },
      grade: async (data) => {
        await request.post('/test/grades', { data });
      },
      mailedLink,
      mailedToken: async (email) => {
        await request.post('/api/email/magic-link', { data: { email } });
        return new URL(await mailedLink(email)).searchParams.get('token') ?? '';
      },
      records: async (username) => (await request.get(`/test/learners/${username}/records`)).json(),
      expire: async (username, type) => {
        await request.post(`/test/learners/${username}/expire`, { params: { type } });
      },
    });
    for (const id of ids) await request.delete(`/test/switches/${id}`);
    await request.dispose();
  },
  learner: ({ backend }, use) => backend.addLearner().then(use),
  signIn: ({ backend, page }, use) =>
    use(async (options) => {
      const learner = await backend.addLearner(options);
      const tokens = learner.tokens.map(({ type, value, expiresInSeconds = 0 }) => ({
        type,
        value,
        expiresAt: new Date(Date.now() + expiresInSeconds * 1000).toISOString(),
      }));
      // The settings are a page of the app's origin without the app.
      await page.goto('/settings.js');
      await writeSavedState(page, {
        _persist: { version: 11, rehydrated: true },
        user: { ...initialUserState, ...learner.user, tokens },
      });
      await page.evaluate((id) => {
        // biome-ignore lint/suspicious/noDocumentCookie: as the app does
        document.cookie = `user=${id}; path=/`;
      }, learner.id);
      return learner;
    }),
});

/** For the app as on a phone. */
export const phoneTest = test.extend({
  baseURL: ({ baseURL }, use) => use(baseURL?.replace('localhost', 'device.localhost')),
  viewport: { width: 390, height: 844 },
});

/** Lets the page's clock, which stands still, go on until something has just come. */
export async function passUntil(page: Page, target: Locator): Promise<void> {
  await base
    .expect(async () => {
      await page.clock.runFor(100);
      await base.expect(target).toBeVisible({ timeout: 100 });
    })
    .toPass({ intervals: [0] });
}

/**
 * Requests to this address fail until the learner presses "Retry", with the function that it returns. Whoever else asks for
 * the same gets no answer before, which could mend the screen under the press.
 */
export async function failUntilRetry(page: Page, address: RegExp | string): Promise<() => Promise<void>> {
  let isDown = true;
  let answer = () => {};
  const isPressed = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route(address, async (route) => {
    if (isDown) return route.abort();
    await isPressed;
    return route.continue();
  });
  return async () => {
    const retry = page.getByRole('button', { name: 'Retry' });
    await base.expect(retry).toBeVisible();
    isDown = false;
    await retry.click();
    answer();
  };
}

/** Fills in the sign-in screen, step by step. */
export async function enter(page: Page, username: string, password: string) {
  await page.getByTestId('input-username').fill(username);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('input-password').fill(password);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
}
