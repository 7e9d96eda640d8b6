/** Whether the learner's records have reached the back end after a lesson. */
export type InteractionsState = {
  saving: boolean;
  success: boolean;
  error: boolean;
  /** Failures so far, and how many are allowed before the app stops waiting. */
  retries: number;
  maxRetries: number;
};

export const initialInteractionsState: InteractionsState = {
  saving: false,
  success: false,
  error: false,
  retries: 0,
  maxRetries: 3,
};

declare module '@/core/store/state' {
  interface RootState {
    interactions: InteractionsState;
  }
}
