/*
 * Converts social media links between the back end's list and the state's map, and prepares some
 * fields of a profile for display.
 */
import { type AuthorProfile, SocialMediaType } from './state';

type SocialMedia = AuthorProfile['socialMedia'];

/** As the back end has them. */
export type SocialMediaLink = { type: string; url: string };

const kinds = Object.values(SocialMediaType);

export const authorProfileHelpers = {
  formatIndustryAndLocation: (industry?: string, location?: string) =>
    [industry, location].filter(Boolean).join('  |  '),
  stripWebsitePrefix: (address: string) => address.replace(/^https?:\/\/www\./i, ''),
  hasSocialMedia: (socialMedia: SocialMedia) => kinds.some((kind) => socialMedia[kind]),

  // Goes by the known kinds, not by the links: a missing kind becomes "", an unknown type is
  // dropped, and the first of two alike wins. "LinkedIn" matches `linkedin`.
  socialMediaListToMap: (links: SocialMediaLink[] = []) =>
    Object.fromEntries(
      kinds.map((kind) => [kind, links.find(({ type }) => type.toLowerCase() === kind)?.url ?? '']),
    ) as SocialMedia,
  socialMediaMapToList: (socialMedia: SocialMedia): SocialMediaLink[] =>
    Object.entries(socialMedia).map(([type, url]) => ({ type, url })),
};
