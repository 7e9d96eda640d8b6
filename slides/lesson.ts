/** A lesson as it is stored, and as the player receives it. Learners' devices hold old ones: only add to it. */

import type { Question } from './questions';

export interface SlideAnswer {
  /** Why the answer is what it is. */
  text?: string;
  correct?: string;
  incorrect?: string;
  /** The core message that the summary repeats. */
  takeaway?: string;
  value?: number;
}

export interface GameSettings {
  timer?: { limit?: number; isDisabled?: boolean; 'out-of-time-prompt'?: string };
  /** Points needed for the first and for all stars. */
  stars?: { min?: number; max?: number };
}

export interface ChallengeConfiguration {
  weighting?: number | null;
  /** 0 is a real value: no stars. */
  nb_stars?: number | null;
}

export interface NarrationSettings {
  audio_file?: string;
  can_not_be_skipped?: boolean;
  progress_on_completion?: boolean;
}

/** The fields that many slide types share; each type's own are typed from its record (`SlideDataOf`). */
export interface SlideData {
  subtype?: string;
  title?: string;
  titleType?: string;
  prompt?: string;
  doneText?: string;
  buttonText?: string;
  answer?: SlideAnswer;
  game?: GameSettings;
  challenge_configuration?: ChallengeConfiguration;
  narration?: NarrationSettings;
  socialLearning?: { enabled?: boolean };
  [field: string]: unknown;
}

export interface SlideMetadata<Text = string> {
  questions?: Question<Text>[];
  /** The slide whose engine made this one, and the kind of engine. */
  oskvarId?: string;
  oskvarType?: string;
  /** Where a slide of a quiz comes from. */
  lessonId?: string;
  courseId?: string;
}

export interface Slide<Data = SlideData> {
  id: string;
  /** The position inside a question pool. */
  name?: string | number;
  type: string;
  subtype?: string;
  templateName?: string;
  data: Data;
  metadata?: SlideMetadata;
  displayIndex?: string;
  permanent?: boolean;
  isLastSlide?: boolean;
}

export interface LessonStyleConfiguration {
  direction?: 'ltr' | 'rtl';
  language?: string;
  colors?: { text?: string; background?: string; theme?: string };
  background?: string;
  logo?: string;
  enableCustomCSS?: boolean;
  customCSS?: string;
  hasAnswerFeedback?: boolean;
  /** The pass mark in percent. */
  minimumScore?: number;
  hasScormExitButton?: boolean;
  pageNumbers?: boolean;
  indicator?: boolean;
  pagination?: boolean;
  disableInteractionSummary?: boolean;
  disableLessonScore?: boolean;
  preventLogoutOnExit?: boolean;
  soundDisabled?: boolean;
  preferences?: {
    useParentBackgroundImage?: boolean;
    useParentColors?: boolean;
    useParentCustomCss?: boolean;
    useParentLogo?: boolean;
  };
}

export interface LessonConfiguration {
  title?: string;
  slides: Slide[];
  styleConfiguration: LessonStyleConfiguration;
  /** In seconds. */
  duration?: number;
  isAudio?: boolean;
  isOnline?: boolean;
  narration?: object;
  // What follows belongs to the authoring preview and is only carried along.
  index?: number;
  scale?: number;
  state?: string;
  isDebug?: boolean;
  lessonPreviewConfigurationWidth?: number;
  lessonPreviewConfigurationHeight?: number;
}

/** The style settings with what the host adds. */
export interface PlayerLessonStyle extends LessonStyleConfiguration {
  contextAllowsFreeNavigation?: boolean;
  contextRequiresExitButton?: boolean;
  isQuiz?: boolean;
  hideNavMenuBtn?: boolean;
  locked?: boolean;
}

export interface PlayerLessonConfiguration extends Partial<LessonConfiguration> {
  slides: Slide[];
  config: PlayerLessonStyle;
  /** What the lesson's engines (question pools, packages, videos) remembered, by slide id. */
  userState?: Record<string, unknown>;
  debug?: boolean;
}

/**
 * The slide's time limit in milliseconds, or nothing. Authors enter seconds, but older lessons and the games' defaults
 * hold milliseconds; nobody gives a learner a thousand seconds for a question.
 */
export function timeLimit(game: GameSettings | undefined): number | undefined {
  const limit = Number(game?.timer?.limit);
  if (game?.timer?.isDisabled || !(limit > 0)) return undefined;
  return limit < 1000 ? limit * 1000 : limit;
}

/** How many stars a slide offers. Its weight counts only where nobody has said how many: 0 is none. */
export const starsOf = ({ nb_stars, weighting }: ChallengeConfiguration = {}): number =>
  nb_stars === 0 ? 0 : nb_stars || weighting || 0;

/** The stars for a part of what a slide asks, from 0 to 1. */
export const starsFor = (share: number, configuration?: ChallengeConfiguration): number =>
  Math.round(starsOf(configuration) * share);
