import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';

export enum SocialMediaType {
  LINKEDIN = 'linkedin',
  FACEBOOK = 'facebook',
  TWITTER = 'twitter',
  INSTAGRAM = 'instagram',
  YOUTUBE = 'youtube',
}

/** The organisation behind a course of the content library. */
export type AuthorProfile = {
  id: string;
  companyName: string;
  website: string;
  industry: string;
  location: string;
  overview: string;
  extendedBio: string;
  logo: string;
  /** The name of a colour. */
  logoBackgroundColor: string;
  isSponsored: boolean;
  /** An address for each; "" for none. */
  socialMedia: Record<SocialMediaType, string>;
};

export type AuthorProfileState = {
  profile: AuthorProfile;
  /** As it was before the last save. */
  currentProfile?: AuthorProfile;
  /** By id, as courses of the content library name them. */
  authorProfiles: Record<string, AuthorProfile>;
} & RequestStatus<'fetchAuthorProfile' | 'mutateAuthorProfile'>;

export const initialAuthorProfileState: AuthorProfileState = {
  profile: {
    id: '',
    companyName: '',
    website: '',
    industry: '',
    location: '',
    overview: '',
    extendedBio: '',
    logo: '',
    logoBackgroundColor: 'navy',
    isSponsored: false,
    socialMedia: { linkedin: '', facebook: '', twitter: '', instagram: '', youtube: '' },
  },
  authorProfiles: {},
  ...idleRequests('fetchAuthorProfile', 'mutateAuthorProfile'),
  fetchAuthorProfileLoading: true,
};

declare module '@/core/store/state' {
  interface RootState {
    authorProfile: AuthorProfileState;
  }
}
