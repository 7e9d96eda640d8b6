// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { __store } from '@/core/store/createAppStore';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { courseActions } from '../courses/actions';
import { courseSelectors } from '../courses/selectors';
import type { CourseSummary } from '../records';

test('a course that the back end has opened is told to have opened, once, also after a reload', () => {
  const tell = vi.spyOn(interactionQueue, 'enqueueInteraction').mockResolvedValue();
  const summary = { courseId: 'c', title: 'Cash', versionNumber: 2, prerequisites: [] } as unknown as CourseSummary;
  const look = ({ getState, dispatch }: ReturnType<typeof startLearner>, unlocked: boolean) => {
    const items = courseSelectors.getUnlockPayloadFromPrerequisitesForCourseSummaries([summary])(getState());
    dispatch(courseActions.updateCoursesUnlock(items.map((item) => ({ ...item, unlocked }))));
  };
  const before = startLearner();
  // Code that reads the global store must see the learner of this stage, so it is overwritten here
  // and again after the reload.
  Object.assign(__store, before);
  look(before, false);

  const { seenLocks } = before.getState();
  // Only the seen locks are handed to the second store, which is all that the reload keeps here.
  const after = startLearner('ada@example.com', { seenLocks });
  Object.assign(__store, after);
  const progress = { courseId: 'c', unlocked: true, opened: false, completed: false };
  // Progress calls the course open before the app has compared anything. Without the remembered
  // lock, wasUnlocked would answer true and the opening would go untold.
  after.dispatch(
    courseActions.fetchCoursesProgressSuccess({ ids: ['c'] }, { items: [progress], totalCount: 1 } as never),
  );
  look(after, true);
  // The first look has deleted the id from the seen locks, so this one finds a course that was
  // open already and adds no second record.
  look(after, true);
  expect(tell.mock.calls.map(([record]) => record)).toMatchObject([
    { name: 'course-unlocked', id: 'c', value: 'Cash' },
  ]);
});
