/**
 * What the learner app (the host) and the lesson player say to each other. They share no memory: each message is the
 * JSON text of a record that names an event and carries its payload, and nothing in it is ever run as code.
 *
 * The host begins with the context as soon as the frame has loaded, and the player answers "pellum-ready" once the lesson
 * is drawn. A slide that the learner finishes brings "slide-start", "interaction", "next-slide" and "view". "completed"
 * comes as the closing card shows, or after the last slide where there is none, and "exit" as the learner leaves.
 */

import type {
  ChallengeConfiguration,
  NarrationSettings,
  PlayerLessonConfiguration,
  SlideData,
  SlideMetadata,
} from './lesson';
import type { AnswerDetail } from './questions';

export interface SlideStarInfo {
  earned: number;
  available: number;
}

/** The learner, the lesson and the switches of one run. Quiz players leave the optional members out. */
export interface SlidedeckContext {
  /** What is being played: a lesson's id, or a quiz's. */
  id: string;
  userId: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  name?: string;
  /** By slide id. */
  stars: Record<string, SlideStarInfo>;
  disableAnswerFeedback: boolean;
  enableStars: boolean;
  alreadyCompleted?: boolean;
  isScored: boolean;
  platform: string;
  attempt?: string;
  config: PlayerLessonConfiguration;
  aiccURL: string;
}

/** Where the player finds transformed media. */
export interface DownloadConfiguration {
  CLOUDINARY_CDN_URL: string;
  CLOUDINARY_URL: string;
  CLOUDINARY_VIDEO_FOLDER: string;
  CLOUDINARY_IMAGE_FOLDER: string;
  CLOUDINARY_IMAGE_MOBILE_TRANSFORMATION: string;
  CLOUDINARY_IMAGE_DESKTOP_TRANSFORMATION: string;
}

export interface PlayerContext {
  slidedeck: SlidedeckContext;
  uploadConfiguration: Record<string, never>;
  downloadConfiguration?: DownloadConfiguration;
  featureFlags?: Record<string, boolean>;
  /** What the learner wrote in an earlier opening and did not send, by place. */
  unsentWords?: Record<string, string>;
}

export interface PlayerComment {
  id: string;
  message: string;
  author: string;
  likes?: number;
  timestamp: string;
  isFromCurrentLearner: boolean;
  isLikedByLearner: boolean;
  isFlaggedByLearner: boolean;
}

export interface CommentPage {
  /** Whose comments they are: a slide's, or those on a learner's video. */
  slideId?: string;
  contentId?: string;
  comments?: PlayerComment[];
  total: number;
  hasMore: boolean;
}

/** Stars were rewarded for a slide. */
export interface StarNews {
  /** Absent: the slide on screen. */
  slideId?: string;
  /** Just awarded. */
  earned: number;
  /** Scored on the slide, whether or not they were earned before. */
  score: number;
  total: number;
}

export interface PeerMediaItem {
  lessonId: string;
  slideId: string;
  id: string;
  title: string;
  description?: string;
  url: string;
  /** Absent: a video. */
  type?: string;
  /** The video's still picture. */
  thumbmail?: string;
  commentCount?: number;
}

interface PeerMediaPost {
  lessonId: string;
  slideId: string;
  url: string;
  title: string;
}

export interface PeerMediaList {
  totalCount: number;
  items: PeerMediaItem[];
  /** A notification asked to open the comments of one item, which the next three members name. */
  openComment: boolean;
  lessonId?: string;
  slideId?: string;
  videoId?: string;
}

/** Events that the host sends, by name, with their payloads. */
export interface HostEvents {
  /** Once for each opening, as the first message. */
  'player-context': PlayerContext;
  'subscribe:event:goToPage': number;
  'subscribe:event:toggle-page-count': boolean;
  'subscribe:event:toggle-title': boolean;
  'subscribe:event:toggle-nav-btn': boolean;
  'subscribe:event:toggle-open-menu-externally': boolean;
  'subscribe:event:pause-tracking': Record<string, never>;
  'subscribe:event:resume-tracking': Record<string, never>;
  'subscribe:event:new-star': StarNews;
  'subscribe:event:comment-loaded': CommentPage;
  'subscribe:event:nomore-comments': undefined;
  /** `place` is the slide or the video whose comment was not posted, or whose comments did not come. */
  'subscribe:event:error-sl': { msg: string; place?: string };
  /** The host goes, or closes the player, which has a moment to answer with "exit". */
  'ks-closed': undefined;
  UPLOAD_MEDIA_FROM_SOURCE_PREVIEW: { uri: string };
  UPLOAD_MEDIA_FROM_SOURCE_SUCCESS: { uri: string };
  UPLOAD_MEDIA_FROM_SOURCE_FAILURE: { message: string };
  GET_MEDIA_FOR_SLIDE_SUCCESS: PeerMediaList;
  GET_MEDIA_FOR_SLIDE_FAILURE: object;
  POST_MEDIA_FOR_SLIDE_SUCCESS: PeerMediaPost & { id: string };
  POST_MEDIA_FOR_SLIDE_FAILURE: object;
  COMMENT_ADDED: { type: string; payload: PeerComment };
}

/** What the learner did on a slide. Games, packages and question pools send a score of their own and no `correct`. */
export interface PlayerInteraction {
  lesson_id: string;
  /** Added by the host. */
  course_id?: string;
  /** The slide's id, under both names. */
  id: string;
  slide_id: string;
  name?: string | number;
  type: string;
  slideData: SlideData;
  /** Null where nothing was asked. */
  correct?: boolean | null;
  tooSlow?: boolean;
  answerDetails?: AnswerDetail[];
  configuration?: ChallengeConfiguration;
  playedSound: boolean;
  attempt?: string;
  metadata?: SlideMetadata;
  /** Milliseconds on the slide; -1 when they were not measured. */
  duration: number;
  questionPoolAttempt?: unknown;
  isScormAttempt?: unknown;
  isAiccAttempt?: unknown;
  /** From 0 to 1 for packages, points for games. */
  score?: number | { total: number };
  game?: unknown;
  nb_stars_earned?: number;
  isRequiredForLessonCompletion?: boolean;
  isCompleted?: boolean;
}

export interface SurveyAnswer {
  survey: true;
  slide_id: string;
  user_input: unknown;
  attempt?: string;
  duration: number;
}

/** What the lesson's engines want to remember until the next opening, by slide id. */
export interface LessonUserState {
  isLessonUserState: true;
  state: Record<string, unknown>;
}

export interface SlideViewReport {
  /** The slide's name. Slides of a question pool are named by their position, counted from 0. */
  name?: string | number;
  id: string;
  duration: number;
  session: string;
}

interface SlideComment {
  slideId: string;
  commentId: string;
}

export interface PeerComment {
  slideId: string;
  contentId: string;
  message: string;
}

type NarrationNews = Pick<NarrationSettings, 'can_not_be_skipped'>;

/** Events that the player sends, by name, with their payloads. */
export interface PlayerEvents {
  'pellum-ready': undefined;
  /** What comes next in the lesson is gone from the server: a newer player has taken its place. */
  'player-replaced': undefined;
  interaction: PlayerInteraction | SurveyAnswer | LessonUserState;
  view: SlideViewReport;
  /** Leaves after the last slide's "view": the host counts the views. */
  completed: undefined;
  exit: Record<string, never>;
  'lesson-unload': Record<string, never>;
  'lesson-closed': Record<string, never>;
  'go-to-page': { value: number };
  'next-slide': { slideIndex?: number };
  'slide-rendered': undefined;
  'slide-completed': { isInteractive: boolean; hasAnswerFeedback: boolean; isCorrect: boolean };
  'narration-started': NarrationNews;
  'narration-completed': NarrationNews;
  'open-menu': { slideId: string };
  'rotation-lock': undefined;
  'rotation-unlock': undefined;
  'url-open': { url: string };
  'video-play': Record<string, never>;
  'slide-start': { slideId: string };
  'social-view-clicked': { slideId: string };
  /**
   * What stands in a place where the learner writes, as long as nobody has taken it. The host keeps it, since it may close
   * the player. Without words, the place is as the learner found it.
   */
  'write-words': { place: string; words?: string };
  'add-comment': { slideId: string; message: string };
  'like-comment': SlideComment;
  'unlike-comment': SlideComment;
  'delete-comment': SlideComment;
  'flag-comment': SlideComment;
  'more-comment': { slideId: string };
  'scroll-to-top': undefined;
  UPLOAD_MEDIA_FROM_SOURCE: { lessonId: string; slideId: string; source?: string; type?: string };
  GET_MEDIA_FOR_SLIDE: { lessonId: string; slideId: string };
  POST_MEDIA_FOR_SLIDE: PeerMediaPost;
  UNSET_AUTO_OPEN_COMMENT: Record<string, never>;
  'more-comment-pa': { slideId: string; contentId: string };
  'add-comment-pa': PeerComment;
}

/** Where the learner writes the answer to a slide. */
export const placeOfAnswer = (slideId: string) => `answer ${slideId}`;

/** Events without a payload are sent without an argument for it. */
export type PayloadOf<Events, Name extends keyof Events> = undefined extends Events[Name]
  ? []
  : [payload: Events[Name]];

export type HostToPlayerMessage = {
  [Name in keyof HostEvents]: { event: Name; payload?: HostEvents[Name] };
}[keyof HostEvents];

export type PlayerToHostMessage = {
  [Name in keyof PlayerEvents]: { lessonId: string; event: Name; payload?: PlayerEvents[Name] };
}[keyof PlayerEvents];

export const createPlayerMessage = <Name extends keyof HostEvents>(
  event: Name,
  ...[payload]: PayloadOf<HostEvents, Name>
) => (payload === undefined || payload === null ? { event } : { event, payload }) as HostToPlayerMessage;

/** The host fires each message of a player on its event bus under this prefix, a colon and the event's name. */
export const slidedeckEventPrefix = (id: string) => `slidedeck:${id}` as const;

/** Zero-width spaces and marks, and the two line separators that older web views refuse inside a text. */
const troublesome = /[\u200B\u200C\uFEFF\u200E\u200F\u2028\u2029]/g;

/** For the player's context: authors paste such characters into their slides without seeing them. */
export const sanitizePlayerJson = (value: unknown): string => JSON.stringify(value).replace(troublesome, '');
