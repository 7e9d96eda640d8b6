/*
 * Declares the paths of the sign-in and account pages, once as values for the feature and once as
 * types for the router.
 */
import { feature } from '@/core/feature';

const addresses = {
  login: '/login',
  signup: '/sign-up',
  ssoLogin: '/sso-login',
  ssoLoginFailure: '/sso-login-failure',
  forgotPassword: '/forgot-password',
  resetPassword: '/reset-password',
  register: '/register/:code',
  magicLink: '/magic-link',
  userNotVerified: '/user-not-verified',
} as const;

/**
 * Merged from the object above, so a path added there is typed too.
 */
declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

/** The ways in. Their code is there from the start. */
export const sessionFeature = feature({
  addresses,
});
