/*
 * Declares the loads for author profiles: their actions, their requests and what a reply becomes
 * in the state. The back end lists social media links while the state maps them by kind, so
 * replies pass through `toProfile` and a save turns the map back into a list. The requests for
 * `fetchAuthorProfiles` are put by its saga in the workflows, batch by batch.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { authorProfileHelpers, type SocialMediaLink } from './helpers';
import type { AuthorProfile } from './state';

/** A profile as the back end has it. */
export type AuthorProfileRecord = Omit<AuthorProfile, 'socialMedia'> & { socialMedia?: SocialMediaLink[] };

type Records = { items: AuthorProfileRecord[] };

declare module '@/core/requests/endpoints' {
  interface Replies {
    authorProfiles: Records;
    authorProfileSearch: Records;
  }
}

/**
 * The map is always filled in, even for a record without links. An empty reply thus becomes a
 * profile with nothing but five empty addresses, and the reducer adds the other defaults.
 */
const toProfile = <Fields extends Partial<AuthorProfileRecord>>(record: Fields) => ({
  ...record,
  socialMedia: authorProfileHelpers.socialMediaListToMap(record.socialMedia),
});

export const authorProfileActions = {
  /** The first that the back end lists. */
  ...load(
    'fetchAuthorProfile',
    'FETCH_AUTHOR_PROFILE',
    () => ({}),
    () => ({ uri: endpoints.authorProfiles(), onlyNewest: true, data: { page: 1, pageSize: 1 } }),
    ({ items: [first = {}] }): Partial<AuthorProfile> => toProfile(first),
  ),
  ...load(
    'saveAuthorProfile',
    'SAVE_AUTHOR_PROFILE',
    (profile: Partial<AuthorProfile> & { id: string }) => profile,
    ({ socialMedia, ...profile }) => ({
      method: 'PUT',
      uri: endpoints.authorProfile(profile.id),
      onlyNewest: true,
      data: { ...profile, socialMedia: socialMedia && authorProfileHelpers.socialMediaMapToList(socialMedia) },
    }),
  ),
  /** Asks for those that are not there yet, in batches. */
  ...load(
    'fetchAuthorProfiles',
    'FETCH_AUTHOR_PROFILES',
    (ids: (string | undefined)[]) => ({ ids }),
    inSteps<Records>(),
    ({ items }) => ({ authorProfiles: Object.fromEntries(items.map((record) => [record.id, toProfile(record)])) }),
  ),
};
