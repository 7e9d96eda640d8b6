/*
 * Checks what becomes of requests when a server answers with nothing, null or a list of null and
 * not with an error. Each test starts a learner, switches the answers for all of /api, dispatches,
 * and waits for the action that reports the outcome. The switch has to come before the dispatch,
 * or the request could still get its usual answer.
 */
import { expect, test } from 'vitest';
import { customAchievementActions } from '@/gamification/achievements/actions';
import { brainBoostActions } from '@/gamification/brainBoost/actions';
import { leaderboardActions } from '@/gamification/leaderboards/actions';
import { rapidRefreshActions } from '@/gamification/rapidRefresh/actions';
import { assessmentActions } from '@/social/assessments/actions';
import { conferenceActions } from '@/social/conferences/actions';
import { discussionActions } from '@/social/discussions/actions';
import { observationActions } from '@/social/observations/actions';
import { setSwitch } from '../../backend/switches';
import { startLearner } from './testing';

/** As some servers answer for what they don't have. */
const answerNothing = (text = '') => setSwitch('nothing', { path: '/api/**', text });

// The awaited name is made from the dispatched action's own type, with _FAILURE added. A new row
// therefore needs an action whose failure is named that way.
test.each([
  discussionActions.fetchDiscussion('gone'),
  discussionActions.fetchPostItem('wish-list', 'gone'),
  assessmentActions.fetchAssessment('gone'),
  conferenceActions.fetchConference('gone', { showLoading: true }),
  observationActions.fetchObservation('gone'),
  leaderboardActions.fetchLeaderboard('gone'),
  rapidRefreshActions.fetchRapidRefreshItem('gone', 1),
  brainBoostActions.fetchBrainBoostSession(),
])('an empty answer to $type tells the learner that nothing came', async (asking) => {
  const { dispatch, until } = startLearner();
  answerNothing();
  dispatch(asking);
  await until(`${asking.type}_FAILURE`);
});

// The answer "[null]" has to give a length of 0 and not 1: an entry that is null must not count as
// a leaderboard.
test.each(['', 'null', '[null]'])('where a list was wanted, the answer "%s" is an empty one', async (text) => {
  const { dispatch, until, getState } = startLearner();
  answerNothing(text);
  dispatch(customAchievementActions.fetchCustomAchievementsList());
  dispatch(leaderboardActions.fetchLeaderboards());
  await until('FETCH_CUSTOM_ACHIEVEMENT_LIST_SUCCESS');
  await until('FETCH_LEADERBOARDS_SUCCESS');
  expect(getState().customAchievements.customAchievementsList).toEqual([]);
  expect(getState().leaderboards.leaderboardListLength).toBe(0);
});
