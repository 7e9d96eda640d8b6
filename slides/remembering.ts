import type { Slide } from './lesson';
import type { SlideTypeId } from './records';

/** Slides of these types show what the learner has done there before, whatever the device. */
export const rememberingTypes: readonly SlideTypeId[] = [
  'aicc',
  'free-text-contribution',
  'free-text-survey',
  'game-elevator',
  'game-image-word-match',
  'game-jeopardy',
  'game-jumble',
  'game-memory',
  'game-next-in-order',
  'game-true-or-false',
  'multiple-choice-survey',
  'peer-authoring',
  'quadrant-survey',
  'question-pool',
  'scorm',
  'slider-survey',
  'video',
  'video-contribution',
  'vimeo-video-embed',
  'youtube-video-embed',
];

export const remembers = ({ type }: Slide): boolean => rememberingTypes.some((id) => id === type);
