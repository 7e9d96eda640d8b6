/*
 * Gives the settings routes their screens, each imported by itself when needed, and lists the
 * watchers that come with them.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { titled, to } from '../routeParts';
import { linkAccountActions } from './actions';
import { avatarWatchers } from './workflows';

export const watchers = [avatarWatchers];

/**
 * The linking and password screens lie one step above the settings in the stack, 2 against 1.
 */
export const routes = [
  route('accountSettings', {
    component: lazyWithRetry(() => import('./AccountSettings'), 'AccountSettings'),
    stackIndex: 1,
    viewLayout: titled('profile.account-settings'),
    // Otherwise an old refusal would still be shown when the linking form is opened again from
    // here.
    opened: () => put(linkAccountActions.clearLinkAccountError()),
    parent: to('profile'),
  }),
  route('linkAccounts', {
    component: lazyWithRetry(() => import('./LinkAccounts'), 'LinkAccounts'),
    stackIndex: 2,
    locked: true,
    viewLayout: titled('link-account.title'),
  }),
  route('changePassword', {
    component: lazyWithRetry(() => import('./ChangePassword'), 'ChangePassword'),
    stackIndex: 2,
    locked: true,
    viewLayout: titled('profile.change-password.title'),
  }),
] as const;
