/*
 * Looks up slides, progress and stars of a lesson, and turns an activity into a route. Slide
 * look-ups search the lesson's own configuration through slideOf. Progress is read from the
 * store's state at the moment of the call, so an answer kept by the caller can go stale. For
 * navigation, toRoute builds the target and navigate hands it to the global router.
 */
import type { Slide } from '@slides/lesson';
import type { RouteMatch, RouteName, RouteQuery } from '@/core/router/routes';
import { __store } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { pickRandomTranslation } from '@/core/texts/i18n';
import { lessonActions } from './actions';
import { getUnlockDetails } from './locks';
import { getLesson, getLessonProgress } from './records';
import { lessonSelectors } from './selectors';
import type { ActivityType, Lesson } from './state';

type ActivityRoute = 'lesson' | 'discussion' | 'assignment' | 'conference' | 'observation';

const activityRoutes: Record<ActivityType, ActivityRoute & RouteName> = {
  Lesson: 'lesson',
  Discussion: 'discussion',
  Assessment: 'assignment',
  Conference: 'conference',
  Observation: 'observation',
};

const slideOf = (lesson: Lesson | undefined, slideId: string): Slide | undefined =>
  lesson?.configuration.slides.find(({ id }) => id === slideId);

/** For code outside of screens and workflows: what takes no state reads the store itself. */
export const lessonHelpers = {
  getTotalStarsForSlide(lesson: Lesson, slideId: string): number {
    const { nb_stars, weighting } = slideOf(lesson, slideId)?.data.challenge_configuration ?? {};
    // With nb_stars 0 and weighting 5 this gives 0, since `??` passes over only null and
    // undefined. A slide that the lesson lacks gives 0 as well.
    return nb_stars ?? weighting ?? 0;
  },
  getSlide: (lessonId: string, slideId: string, state: RootState): Slide | null =>
    slideOf(getLesson(lessonId, state), slideId) ?? null,
  /** The first slide stands in for one that the lesson no longer has. */
  findSlideIndexBySlideId(lesson: Lesson, slideId: string): number {
    const index = lesson.configuration.slides.findIndex(({ id }) => id === slideId);
    if (index < 0) console.error(`cannot find the slide ${slideId} id in of the lesson`);
    // Turns the -1 of a failed search into 0. A lesson without slides gives 0 too, so the index
    // may point at nothing.
    return Math.max(index, 0);
  },
  // An unknown id becomes an empty list, which flatMap drops: the result keeps the order but may
  // be shorter than the input.
  getSlidesFromSocialLearningSlides: (lesson: Lesson, slides: { id: string }[]): Slide[] =>
    slides.flatMap(({ id }) => slideOf(lesson, id) ?? []),

  resetLessonsProgress: (lessonIds: string[]) => void __store.dispatch(lessonActions.resetLessonsProgress(lessonIds)),
  getUnlockDetails,
  // A lesson without a progress record counts as not complete.
  isComplete: (lessonId: string) => Boolean(getLessonProgress(lessonId, __store.getState())?.completed),
  hasStarsEnabled: (lesson?: Lesson) => Boolean(lesson && lessonSelectors.hasStarsEnabled(lesson)(__store.getState())),
  computeEarnedStars: (lesson: Pick<Lesson, 'id'>) =>
    getLessonProgress(lesson.id, __store.getState())?.earnedStars ?? 0,

  getNotificationTitle: () => pickRandomTranslation('notifications.lesson.title'),
  getNotificationMessage: (lessonTitle = '') => __l10n.t('notifications.lesson.message', { lesson: lessonTitle }),

  toRoute: (id: string, lessonType: ActivityType, query: RouteQuery = {}): RouteMatch<ActivityRoute> => ({
    routeName: activityRoutes[lessonType] ?? 'lesson',
    params: { id, query },
  }),
  navigate(id: string, lessonType: ActivityType, query?: RouteQuery, replace = false): void {
    // Calls toRoute by the object's name, not through `this`, so navigate also works when passed
    // on by itself.
    const { routeName, params } = lessonHelpers.toRoute(id, lessonType, query);
    __router.navigate(routeName, params, replace);
  },
};
