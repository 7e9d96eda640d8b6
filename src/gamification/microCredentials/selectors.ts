/*
 * Reads credentials from the courseware state by id, by course, or as the earned ones. For a
 * course, getMicroCredential goes through byCourseId to byId and adds whether the user is an
 * individual learner, so callers get both answers at once.
 */
import { createSelector, weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import type { MicroCredential } from '@/courseware/courses/state';
import { userSelectors } from '@/session/user/selectors';

type State = Pick<RootState, 'courseware'>;

/**
 * The same flag and the same credential object give back the same result object. A new one on each
 * call would look like a change to useSelector and render its component after every action.
 */
const microCredentialAccess = weakMapMemoize((isIndividualLearner: boolean, microCredential?: MicroCredential) => ({
  isIndividualLearner,
  microCredential,
}));

const getByCourseId =
  (courseId: string) =>
  ({ courseware }: State) =>
    recordOf(courseware.microCredentials.byCourseId, courseId);

const getById =
  (id: string) =>
  ({ courseware }: State) =>
    recordOf(courseware.microCredentials.byId, id);

export const microCredentialSelectors = {
  /** The id of the credential that a course leads to. */
  getByCourseId,
  getById,
  isPolling:
    (id: string) =>
    ({ courseware }: State) =>
      recordOf(courseware.microCredentials.polling, id) ?? false,
  getEarned: createSelector(
    ({ courseware }: State) => courseware.microCredentials.byId,
    (byId) => Object.values(byId).filter(({ earned }) => earned),
  ),
  getMicroCredential: (courseId: string) => (state: RootState) => {
    const id = getByCourseId(courseId)(state);
    // A course without a link gives an undefined credential, and the flag is still answered.
    const credential = id ? getById(id)(state) : undefined;
    return microCredentialAccess(userSelectors.isIndividualLearner(state.user), credential);
  },
};
