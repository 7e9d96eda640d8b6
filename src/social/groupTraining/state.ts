/*
 * Describes the registration for one session and adds it to the courseware state; before the first
 * attempt there is neither a session nor an error.
 */
import type { KsErrorResponse } from '@/core/requests/errors';

export type GroupTrainingState = {
  /** The session that the rest is about. */
  sessionId?: string;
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
