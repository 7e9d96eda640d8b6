/*
 * Reads the quizzes from the store for home, the quiz page and the results. Some selectors take
 * the state directly, others first take a course and session and return a selector. Error and look
 * are put together from several sources: the load of the quizzes and the progress of the course
 * for the one, the session and its course for the other.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { PlayerInteraction } from '@slides/messages';
import { listOf } from '@slides/utilities';
import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import type { RootState } from '@/core/store/state';
import { getCourseProgress, isCourseProgressKnown } from '@/courseware/courses/records';
import { coveringFailure } from '@/courseware/failures';
import { getInteractionSummaryItem } from '@/courseware/lessons/summary';
import { type StyleObject, toStyleObject } from '@/courseware/styles';
import type { RapidRefreshItem } from './state';

/**
 * One shared array, so that the selector returns the same reference while cut off. A new one each
 * time would look like a change and render its readers again.
 */
const NONE: RapidRefreshItem[] = [];

/**
 * With || an empty background gives way to the branding image too, as does an item that has no
 * session yet.
 */
const getRapidRefreshBackground = ({ session, brandingImage }: RapidRefreshItem) =>
  appConfig.imageUrl(session?.styleConfiguration.background || brandingImage);

/**
 * Feeds the memoized summary list below, which is worked out again only when the reducer stores
 * another array of answers.
 */
const getInteractions = ({ courseware }: RootState) => courseware.rapidRefreshes.currentInteractions;

export const rapidRefreshSelectors = {
  /** They are played with a connection only. */
  getRapidRefreshItems: (state: RootState): RapidRefreshItem[] =>
    configSelectors.isCutOff(state) ? NONE : state.courseware.rapidRefreshes.items,
  // Reads the items past the check for a connection, so a quiz that is already open keeps its item
  // when the line drops.
  getRapidRefreshItem: (courseId: string, session: number) => (state: RootState) =>
    state.courseware.rapidRefreshes.items.find((item) => item.courseId === courseId && item.currentSession === session),
  // Progress that isn't known counts as locked, so a caller who must tell the two apart has to
  // check for it separately.
  isRapidRefreshLocked: (courseId: string) => (state: RootState) => !getCourseProgress(courseId, state)?.unlocked,
  getRapidRefreshBackground,
  /** Without the progress of its course, nobody knows whether a quiz is open. */
  getRapidRefreshErrorCode(state: RootState, courseId: string, session: number) {
    const { rapidRefreshes, courses } = state.courseware;
    // Being listed as missing isn't enough, since the progress may have become known in the
    // meantime.
    const isMissing = Object.hasOwn(courses.missingProgress, courseId) && !isCourseProgressKnown(courseId, state);
    const item = rapidRefreshSelectors.getRapidRefreshItem(courseId, session)(state);
    // The failed load comes first and counts only where there is no item to show. Missing progress
    // counts even with an item.
    return coveringFailure(rapidRefreshes.errorCode, item) ?? (isMissing ? ServerErrorCode.NullResponse : undefined);
  },
  getSummaryDialogOpen: ({ courseware }: RootState) => courseware.rapidRefreshes.summaryDialogOpen,
  getRapidRefreshScore: ({ courseware }: RootState) => courseware.rapidRefreshes.currentScore,
  getCorrectAnswersFromInteractions: (state: RootState) =>
    getInteractions(state).filter(({ correct }) => correct).length,
  /** In the order of the answers. */
  getInteractionsForSummaryList: createSelector(getInteractions, (interactions) =>
    interactions
      // The time of a game may be over before anything is answered.
      .filter(({ slideData, answerDetails, game }) => slideData && (listOf(answerDetails).length || game))
      .map((interaction) => getInteractionSummaryItem(interaction as PlayerInteraction)),
  ),
  /** The session's own look, or else that of its course. */
  getStyleObject(item: RapidRefreshItem): StyleObject {
    // An item may come without its session. The empty object then leaves both colours undefined,
    // and the text falls back to brandingTextColor.
    const { colors } = item.session?.styleConfiguration ?? {};
    return toStyleObject({
      colors: { background: colors?.background, text: colors?.text || item.brandingTextColor },
      background: getRapidRefreshBackground(item),
    });
  },
};
