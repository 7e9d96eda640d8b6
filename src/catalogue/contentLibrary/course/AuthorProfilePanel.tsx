/*
 * Presents the author of a course with a text, a website and links to social media. The caller
 * chooses between the short and the long text, and a profile without a usable text draws nothing.
 * Website and social media appear only if the profile has them, and their addresses open through
 * externalLinks.
 */
import type { ComponentType } from 'react';
import { externalLinks } from '@/core/device/externalLinks';
import { authorProfileHelpers } from '@/courseware/authorProfiles/helpers';
import { type AuthorProfile, SocialMediaType } from '@/courseware/authorProfiles/state';
import type { IconProps } from '@/design/icons/BaseIcon';
import {
  SocialFacebookIcon,
  SocialInstagramIcon,
  SocialLinkedinIcon,
  SocialTwitterIcon,
  SocialYoutubeIcon,
} from '@/design/icons/icons';
import * as styles from './course.css';

/**
 * The Record type demands an entry for each SocialMediaType, so a new type does not compile until
 * it has a name and an icon here.
 */
const places: Record<SocialMediaType, { name: string; Icon: ComponentType<IconProps> }> = {
  [SocialMediaType.LINKEDIN]: { name: 'LinkedIn', Icon: SocialLinkedinIcon },
  [SocialMediaType.FACEBOOK]: { name: 'Facebook', Icon: SocialFacebookIcon },
  [SocialMediaType.TWITTER]: { name: 'Twitter', Icon: SocialTwitterIcon },
  [SocialMediaType.INSTAGRAM]: { name: 'Instagram', Icon: SocialInstagramIcon },
  [SocialMediaType.YOUTUBE]: { name: 'YouTube', Icon: SocialYoutubeIcon },
};

/**
 * Taken off their object, these are called as plain functions and must not depend on this.
 */
const { formatIndustryAndLocation, hasSocialMedia, stripWebsitePrefix } = authorProfileHelpers;

/** Who made the course: in a few words, or in all of theirs. */
export function AuthorProfilePanel({ profile, isBrief }: { profile: AuthorProfile; isBrief: boolean }) {
  const { companyName, industry, location, overview, extendedBio, website, socialMedia } = profile;
  // The brief form uses the overview alone. The full form prefers extendedBio and falls back to
  // the overview, also when extendedBio is an empty string, which ?? would let through.
  const text = isBrief ? overview : extendedBio || overview;
  // The text decides for the whole panel: without it the website and the social links are left out
  // too.
  if (!text) return null;
  return (
    <section className={styles.authorPanel}>
      <h2 className={styles.authorName}>{companyName}</h2>
      <p className={styles.quiet}>{formatIndustryAndLocation(industry, location)}</p>
      <p className={styles.words}>{text}</p>
      {website && (
        <>
          <h3 className={styles.caption}>Website</h3>
          <button type="button" className={styles.link} onClick={() => externalLinks.openExternalUrl(website)}>
            {stripWebsitePrefix(website)}
          </button>
        </>
      )}
      {hasSocialMedia(socialMedia) && (
        <>
          <h3 className={styles.caption}>Connect</h3>
          <div className={styles.places}>
            {Object.values(SocialMediaType)
              .filter((type) => socialMedia[type])
              .map((type) => {
                // Types without an address were filtered out before, so each button has something
                // to open. The buttons follow the order of the enum, not that of the profile. The
                // icon has no words, so the name serves as the button's label.
                const { name, Icon } = places[type];
                return (
                  <button
                    key={type}
                    type="button"
                    className={styles.place}
                    aria-label={name}
                    onClick={() => externalLinks.openExternalUrl(socialMedia[type])}
                  >
                    <Icon size="lg" color="navyMuted" />
                  </button>
                );
              })}
          </div>
        </>
      )}
    </section>
  );
}
