/*
 * Plays the sign-in site of an organisation, with HTML pages where the app would expect JSON. The
 * form names no action, so it posts back to the address that showed it, and a good sign-in goes on
 * to the app with a one-time token. A check ahead of both answers 404 for a code that belongs to
 * no company.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { appAddress } from '../addresses';
import { findLearner } from '../learners';
import { createOneTimeToken } from '../oneTimeTokens';
import { isCompany } from '../organisation/users';

/**
 * `html` escapes plain strings and leaves the result of another `html` as it is, so `content` can
 * be either markup or a bare sentence.
 */
const page = (title: string, content: unknown) => html`<!doctype html>
  <html lang="en">
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <title>${title}</title>
    <style>
      body { max-width: 20rem; margin: 15vh auto; padding: 0 1.5rem; font: 1rem/1.5 sans-serif; color-scheme: light dark; }
      label, input, button { display: block; box-sizing: border-box; width: 100%; font: inherit; }
      input, button { margin: 0.25rem 0 1rem; padding: 0.75rem; }
    </style>
    <h1>${title}</h1>
    ${content}
  </html>`;

const signInPage = (refused = '') =>
  page(
    'Example Stores',
    html`<p>This page stands for the sign-in of an organisation. Try sam@example.com with "learn".</p>
      <form method="post">
        <label>Name <input name="username" autocomplete="username" required /></label>
        <label>Password <input name="password" type="password" autocomplete="current-password" required /></label>
        <p role="alert">${refused}</p>
        <button>Sign in</button>
      </form>`,
  );

/** The company whose learners sign in elsewhere. It sends them back with a token that the app exchanges. */
export const routes = new Hono()
  .use('/sso/:code', (c, next) => (isCompany(c.req.param('code')) ? next() : Promise.resolve(c.notFound())))
  .get('/sso/:code', (c) => c.html(signInPage()))
  .post('/sso/:code', async (c) => {
    const { username, password } = await c.req.parseBody();
    const learner = findLearner(String(username));
    // An unknown name fails here too, since undefined does not equal the code in the path. A
    // learner of another company gets the same message as a wrong password.
    if (learner?.companyId !== c.req.param('code') || learner.password !== password) {
      return c.html(signInPage('Name and password do not fit.'), 400);
    }
    // With 303 the browser follows by GET and does not send the form on to the app.
    return c.redirect(`${appAddress}/sso-login?token=${createOneTimeToken(learner, 'sign-on')}`, 303);
  })
  .get('/trigger-idp-logout', (c) => c.html(page('Signed out', 'Your organisation has signed you out.')));
