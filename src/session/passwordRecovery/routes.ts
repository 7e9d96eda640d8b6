/*
 * Three routes open to people who are not signed in, each fetching its screen on demand. Their
 * loads take what they need from the query of the address and put one action into the store, or
 * lead to the login route. The reset workflow writes `sent` into the address after a mail has gone
 * out, and the first load reads it back.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { titled, to } from '../routeParts';
import { forgotPasswordActions, magicLinkActions, resetLostPasswordActions } from './actions';

export const passwordRecoveryRoutes = [
  route('forgotPassword', {
    component: lazyWithRetry(() => import('./ForgotPassword'), 'ForgotPassword'),
    stackIndex: 0,
    locked: true,
    viewLayout: titled('forgot-password.screens.help'),
    isPublic: true,
    *load({ query: { email, sent } }) {
      // Without an address there is nobody to write to.
      if (!email) return to('login')();
      // Each mail brings another secret: a reload or the way back only shows where the last one went.
      yield* put(sent ? forgotPasswordActions.setEmail(email) : forgotPasswordActions.resetPassword(email));
    },
  }),
  route('magicLink', {
    component: lazyWithRetry(() => import('./MagicLink'), 'MagicLink'),
    stackIndex: 0,
    locked: true,
    viewLayout: titled('magic-link.check-email'),
    isPublic: true,
    *load({ query: { email } }) {
      if (!email) return to('login')();
      yield* put(magicLinkActions.updateEmail(email));
    },
  }),
  route('resetPassword', {
    component: lazyWithRetry(() => import('./ResetPassword'), 'ResetPassword'),
    stackIndex: 0,
    locked: true,
    viewLayout: titled('reset-password.reset-your-password'),
    isPublic: true,
    *load({ query: { email, secret } }) {
      // Both values have to be there. With either missing nothing is put into the store, and
      // unlike the two loads above this one does not lead to the login route.
      if (email && secret) yield* put(resetLostPasswordActions.setParams(email, secret));
    },
  }),
] as const;
