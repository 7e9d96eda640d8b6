import type { LessonConfiguration } from '@slides/lesson';
import { BRAIN_BOOST_DEMO_BACKGROUND } from './background';
import customCSS from './player.css?raw';

/** What every quiz looks like, whatever lessons its slides come from. */
export const BRAIN_BOOST_LESSON_CONFIGURATION: Omit<LessonConfiguration, 'slides'> = {
  index: 0,
  isAudio: true,
  isDebug: false,
  isOnline: true,
  lessonPreviewConfigurationHeight: 0,
  lessonPreviewConfigurationWidth: 0,
  narration: {},
  scale: 1,
  state: '',
  duration: 30,
  title: '',
  styleConfiguration: {
    direction: 'ltr',
    indicator: true,
    disableInteractionSummary: false,
    disableLessonScore: false,
    hasScormExitButton: false,
    language: 'en',
    logo: '',
    minimumScore: 0,
    pagination: false,
    preventLogoutOnExit: false,
    soundDisabled: false,
    pageNumbers: true,
    hasAnswerFeedback: true,
    enableCustomCSS: true,
    customCSS,
    background: BRAIN_BOOST_DEMO_BACKGROUND,
    colors: { text: 'white' },
    preferences: {
      useParentBackgroundImage: false,
      useParentColors: false,
      useParentCustomCss: false,
      useParentLogo: false,
    },
  },
};
