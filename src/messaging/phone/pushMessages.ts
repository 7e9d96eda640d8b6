/*
 * Turns the data of a tapped push message into a screen. The type picks a function from a table,
 * which builds the route and its parameters from the ids in the data. A comment on a video also
 * leaves word of itself in LaunchComment before the router moves.
 */
import type { RouteMatch } from '@/core/router/routes';
import { LaunchComment } from '@/playback/peerMedia/launchComment';

/** What a message of the back end is about. */
export enum PushNotificationType {
  SocialLearning = 'SocialLearning',
  VideoCreated = 'VideoCreated',
  VideoCommentCreated = 'VideoCommentCreated',
  DiscussionPostCommentCreated = 'DiscussionPostCommentCreated',
  AssessmentPostCommentCreated = 'AssessmentPostCommentCreated',
  RapidRefreshSessionStarted = 'RapidRefreshSessionStarted',
  /**
   * Here the value differs from the member's name; the table below is keyed by the value.
   */
  BrainBoostSessionIsAvailable = 'BrainBoost',
  Course = 'Course',
}

/** Finds an id by its name. One that is missing leads to no screen. */
type Find = (name: string) => string;

const slide = (id: Find): RouteMatch => ({
  routeName: 'peerAuthoringLesson',
  params: { id: id('lessonId'), slideId: id('slideId') },
});

/**
 * The Record type makes the compiler ask for a screen for each new message type.
 */
const screens: Record<PushNotificationType, (id: Find) => RouteMatch> = {
  SocialLearning: slide,
  VideoCreated: slide,
  VideoCommentCreated: slide,
  DiscussionPostCommentCreated: (id) => ({
    routeName: 'thread',
    params: { discussionId: id('discussionId'), postId: id('postId') },
  }),
  AssessmentPostCommentCreated: (id) => ({
    routeName: 'submission',
    params: { assessmentId: id('assessmentId'), postId: id('postId') },
  }),
  RapidRefreshSessionStarted: (id) => ({
    routeName: 'rapidRefresh',
    params: { id: id('courseId'), session: id('session') },
  }),
  BrainBoost: () => ({ routeName: 'brainBoost', params: {} }),
  Course: (id) => ({ routeName: 'course', params: { id: id('courseId') } }),
};

/** The learner has tapped a message: it opens what it is about. */
export function openPushMessage(data: Record<string, unknown>): void {
  const type = String(data.type);
  // Only own keys count, since a type such as "constructor" would otherwise find an inherited
  // function. A message without a type becomes "undefined" and stops here too.
  if (!Object.hasOwn(screens, type)) return;
  const id: Find = (name) => String(data[name] ?? '');
  const { routeName, params } = screens[type as PushNotificationType](id);
  // Comes before the navigation, so that the word is there when the slide opens. Without a video
  // id, just the slide opens.
  if (type === PushNotificationType.VideoCommentCreated && data.videoId)
    LaunchComment.setLaunchComment({ lessonId: id('lessonId'), slideId: id('slideId'), videoId: id('videoId') });
  __router.navigate(routeName, params);
}
