/*
 * Plays three rounds with every answer right and checks that no slide is asked twice. Each round
 * fetches slides, records an answer to each through BrainBoostAttempt, dispatches the score and
 * waits for the new session. The link between rounds is completedSlides, which the next fetch
 * sends along as slides to skip.
 */
import type { PlayerInteraction } from '@slides/messages';
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { __store } from '@/core/store/createAppStore';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import { interactionQueue } from '@/core/tracking/tracking';
import { brainBoostActions } from './actions';
import { BrainBoostAttempt } from './BrainBoostAttempt';
import type { BrainBoostQuiz } from './state';

test('three rounds in a row ask nothing twice, while the back end has still to count the answers', async () => {
  // Resolves at once, so nothing waits for a real queue to run empty.
  vi.spyOn(interactionQueue, 'waitForQueueEmpty').mockResolvedValue();
  const record = vi.spyOn(interactionTracker, 'trackInteraction').mockReturnValue('');
  const { dispatch, until, getState } = startLearner();
  // Code that reaches for the global store now works on the same state that the test reads at the
  // end.
  Object.assign(__store, { dispatch, getState });
  const asked: string[] = [];
  for (let round = 1; round <= 3; round++) {
    dispatch(brainBoostActions.fetchBrainBoostSlides());
    const { sessionId, slides } = (await until('FETCH_BRAIN_BOOST_SLIDES_SUCCESS')).payload as BrainBoostQuiz;
    // Where the slides don't say which lesson they come from, the player does.
    const attempt = new BrainBoostAttempt(
      sessionId,
      slides.map((slide) => ({ ...slide, metadata: {} })),
    );
    for (const { id } of slides) {
      const answer = { id, slide_id: id, lesson_id: 'lifting', course_id: 'safety', correct: true, playedSound: true };
      attempt.recordInteraction(answer as PlayerInteraction);
      expect(record).toHaveBeenLastCalledWith(expect.objectContaining(answer));
      asked.push(id);
    }
    dispatch(brainBoostActions.scoreQuizPlay({ score: 1, totalSlides: slides.length }));
    await until('FETCH_BRAIN_BOOST_SESSION_SUCCESS');
  }
  expect(asked).toHaveLength(9);
  expect(new Set(asked).size).toBe(9);
  // The test clears no streaks between rounds, so the run goes on through all nine answers.
  expect(getState().brainBoost.toast.streak).toBe(9);
});
