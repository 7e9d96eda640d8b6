import { authorDisplayName } from '@/session/user/authorDisplayName';
import type { PostComment } from './records';

/** Who has written something. The back end leaves out, or sends as null, what it doesn't know. */
export type PostAuthor = { firstName?: string; lastName?: string; avatarUrl?: string; email?: string };

export const postAuthor = (written: PostComment): PostAuthor => ({
  firstName: written.userFirstName ?? undefined,
  lastName: written.userLastName ?? undefined,
  avatarUrl: written.userAvatarUrl ?? undefined,
  email: written.userEmail ?? undefined,
});

const capitalise = (name = '') => name.charAt(0).toUpperCase() + name.slice(1);

export const authorDisplayNameCapitalised = ({ firstName, lastName, email }: PostAuthor): string =>
  authorDisplayName({ firstName: capitalise(firstName), lastName: capitalise(lastName), email });
