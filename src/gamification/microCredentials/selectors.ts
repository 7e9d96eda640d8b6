import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'courseware'>;

export const microCredentialSelectors = {
  /** The id of the credential that a course leads to. */
  getByCourseId:
    (courseId: string) =>
    ({ courseware }: State) =>
      courseware.microCredentials.byCourseId[courseId],
  getById:
    (id: string) =>
    ({ courseware }: State) =>
      courseware.microCredentials.byId[id],
};
