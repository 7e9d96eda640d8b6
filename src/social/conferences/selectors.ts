import type { RootState } from '@/core/store/state';
import { activitySelectors } from '../activities/selectors';

const getConferencesById = ({ courseware }: RootState) => courseware.conferences.byId;

const { getItem, getTitle, getFetchErrorCode } = activitySelectors(
  getConferencesById,
  ({ courseware: { conferences } }) => ({ code: conferences.loadingErrorCode, id: conferences.failedId }),
  // Nothing holds it closed.
  () => ({}),
);

export const conferenceSelectors = {
  getConferencesById,
  makeGetConference: getItem,
  getTitle,
  getIsConferenceLoading: ({ courseware }: RootState) => courseware.conferences.isLoading,
  getConferenceLoadingError: ({ courseware }: RootState) => courseware.conferences.loadingError,
  getConferenceLoadingErrorCode: getFetchErrorCode,
  getUpcoming: ({ courseware }: RootState) => courseware.conferences.upcoming.items,
};
