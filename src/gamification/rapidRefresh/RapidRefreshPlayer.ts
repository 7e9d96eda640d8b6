/*
 * Plays one session of a rapid refresh on top of the general quiz player. It adds the look that
 * such a quiz has, with fallbacks for what the organisation hasn't set, and opens the results
 * dialog at the end.
 */
import type { LessonConfiguration, PlayerLessonConfiguration } from '@slides/lesson';
import { appConfig } from '@/core/config/appConfig';
import { __store } from '@/core/store/createAppStore';
import { QuizPlayer } from '../quizzes/QuizPlayer';
import { rapidRefreshActions } from './actions';
import { RapidRefreshAttempt } from './RapidRefreshAttempt';

/**
 * Joins the parts as they are, so the configured folder has to end with the slash before the path.
 */
const ownPicture = (path: string) => `${appConfig.CLOUDINARY_CDN_URL}${appConfig.CLOUDINARY_IMAGE_FOLDER}${path}`;

export class RapidRefreshPlayer extends QuizPlayer {
  readonly attempt: RapidRefreshAttempt;

  constructor(
    courseId: string,
    currentSession: number,
    configuration: LessonConfiguration,
    pellumVersion?: string,
    iframeParent?: Element,
  ) {
    super(courseId, configuration, pellumVersion, iframeParent);
    this.attempt = new RapidRefreshAttempt(courseId, currentSession, configuration.slides);
  }

  override getLessonConfigurationForPellum(configuration: LessonConfiguration): PlayerLessonConfiguration {
    const { styleConfiguration: own } = configuration;
    // Order matters: entries below the spread win over the organisation's. Logo, background and
    // colours are only filled in where its own are missing.
    const styleConfiguration = {
      ...own,
      indicator: true,
      pageNumbers: true,
      hasAnswerFeedback: true,
      enableCustomCSS: true,
      customCSS: '',
      logo: own.logo || ownPicture('v1613364455/rapid-refresh/RR-thumbnail.png'),
      // A path stands for a picture of the organisation, as on the screen before.
      background:
        appConfig.imageUrl(own.background) || ownPicture('v1613096070/rapid-refresh/RR-default-background.png'),
      colors: own.colors ?? { text: 'white', background: 'black' },
    };
    // The base class builds the config from the styles given here, so the button's flag is added
    // to its result.
    const quiz = super.getLessonConfigurationForPellum({ ...configuration, styleConfiguration });
    return { ...quiz, config: { ...quiz.config, hideNavMenuBtn: true } };
  }

  protected override showResults(): void {
    // A session left before its last question shows no results. By now the attempt is finished, so
    // a complete one has already dispatched its completion.
    if (this.attempt.isComplete) __store.dispatch(rapidRefreshActions.setRapidRefreshDialogOpen(true));
  }
}
