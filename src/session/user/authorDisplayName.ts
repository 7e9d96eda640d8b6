/*
 * Joins whichever of the two names are filled, else gives the email or an empty string.
 */
import type { User } from './state';

type Author = Partial<Pick<User, 'firstName' | 'lastName' | 'email'>>;

/** What others call a learner. */
export const authorDisplayName = ({ firstName, lastName, email = '' }: Author): string =>
  [firstName, lastName].filter(Boolean).join(' ') || email;
