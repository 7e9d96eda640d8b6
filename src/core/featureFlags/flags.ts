/** The switches that the learner app reads. */
export enum LearnerFeatureFlag {
  awardedCertificates = 'enable-learners-profile-awarded-certificates-v2',
  resumeLesson = 'lx-resume-lesson',
}

export type FeatureFlagEntry = {
  enabled: boolean;
  /** When the value is asked for again, in milliseconds since the epoch. */
  expiry: number;
};

export type FeatureFlags = Record<string, FeatureFlagEntry>;

export type FeatureFlagValue = { key: string; value: boolean };

const LIFETIME_SECONDS = 60;

/** A learner's first screens depend on the flags, but nobody waits for them longer than this, in milliseconds. */
export const FEATURE_FLAGS_LIMIT = 3000;

export const flagExpiry = (now: number, seconds = LIFETIME_SECONDS): number => now + seconds * 1000;

export const mergeFlagValues = (flags: FeatureFlags, values: FeatureFlagValue[], seconds?: number): FeatureFlags => ({
  ...flags,
  ...Object.fromEntries(
    values.map(({ key, value }) => [key, { enabled: value, expiry: flagExpiry(Date.now(), seconds) }]),
  ),
});
