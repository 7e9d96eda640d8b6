import type { RouteName, RouteParams } from '@/core/router/routes';

/** Where accepting the dialog leads. */
export type LockedDialogRedirectParams = {
  shouldRedirect: boolean;
  routeName?: RouteName;
  params?: RouteParams;
  /** Closing the dialog by its backdrop goes home instead. */
  redirectHomeFromBackdrop?: boolean;
};

export const stay: LockedDialogRedirectParams = { shouldRedirect: false };
export const goHome: LockedDialogRedirectParams = { shouldRedirect: true, routeName: 'home', params: {} };

/** Why an item is locked, as the dialog says it. What stands in place asks `useClosure`. */
export type LockedDialogState = {
  isOpen: boolean;
  title: string;
  /** HTML. */
  contentText: string;
  redirectParams: LockedDialogRedirectParams;
  acceptText?: string;
};

export const initialLockedDialogState: LockedDialogState = {
  isOpen: false,
  title: '',
  contentText: '',
  redirectParams: stay,
};

declare module '@/core/store/state' {
  interface RootState {
    lockedDialog: LockedDialogState;
  }
}
