import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import type { MicroCredential } from './state';

type State = Pick<RootState, 'courseware'>;

const microCredentialAccess = weakMapMemoize((isIndividualLearner: boolean, microCredential?: MicroCredential) => ({
  isIndividualLearner,
  microCredential,
}));

const getByCourseId =
  (courseId: string) =>
  ({ courseware }: State) =>
    courseware.microCredentials.byCourseId[courseId];

const getById =
  (id: string) =>
  ({ courseware }: State) =>
    courseware.microCredentials.byId[id];

export const microCredentialSelectors = {
  /** The id of the credential that a course leads to. */
  getByCourseId,
  getById,
  getMicroCredential: (courseId: string) => (state: RootState) => {
    const id = getByCourseId(courseId)(state);
    const credential = id ? getById(id)(state) : undefined;
    return microCredentialAccess(userSelectors.isIndividualLearner(state.user), credential);
  },
};
