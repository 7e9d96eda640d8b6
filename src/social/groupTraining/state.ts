import type { KsErrorResponse } from '@/core/requests/errors';

export type GroupTrainingState = {
  isLoading: boolean;
  registered: boolean;
  error?: KsErrorResponse;
};

export const initialGroupTrainingState: GroupTrainingState = { isLoading: false, registered: false };

declare module '@/courseware/state' {
  interface CoursewareState {
    groupTraining: GroupTrainingState;
  }
}
