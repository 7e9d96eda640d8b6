/** Fields that slides with videos share, worded once. */

export const stream = {
  type: 'boolean',
  default: true,
  display: 'Play on Demand',
  help: 'Play the video on demand instead of downloading it all at once. Recommended for longer videos. An active internet connection is needed: the video will not work offline.\n',
  hidden: true,
} as const;

/**
 * A constant of its own, taken into embedFields below under the same key, so a change here reaches
 * both the Vimeo and the YouTube record. Their templates also read the value, to choose between
 * the can-skip and the prompt text for screen readers.
 */
export const showSkipButton = {
  type: 'boolean',
  default: false,
  display: 'Display skip button',
  help: 'Allow learners to progress without watching the entire video. Learners will still be able to skip the video after watching it once.\n',
} as const;

/** What both services' videos offer. */
export const embedFields = {
  autoplay: {
    type: 'boolean',
    default: false,
    display: 'Auto Play',
    help: 'Start playing the video automatically when the user views the slide.\n',
  },
  autoProgress: {
    type: 'boolean',
    default: true,
    display: 'Auto Progress',
    help: 'Continue to the next slide once this video is over.\n',
  },
  showSkipButton,
} as const;
