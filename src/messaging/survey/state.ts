export type DemographicAnswerOption = {
  id: string;
  /** Its label, or the placeholder of a free-text question. */
  title: string;
  rank: number;
  /** The answer comes with a text field of its own. */
  isFreeText: boolean;
};

export type DemographicQuestion = {
  id: string;
  title: string;
  /** "FreeText", "SingleChoice", or anything else: several answers. */
  type: string;
  answers: DemographicAnswerOption[];
};

export type LearnerDemographicState = {
  isOpen: boolean;
  /** Decides how often the survey opens. */
  numberOfLessonsClosed: number;
  /** What the learner has not answered yet; the first one is asked next. */
  questions: DemographicQuestion[];
  /** All that the back end has sent last, in its order. State that was saved before there was this list lacks it. */
  asked?: DemographicQuestion[];
  /** The courses that the learner was asked to rate. State that was saved before there was this list lacks it. */
  ratingsAskedFor?: string[];
};

export const initialLearnerDemographicState: LearnerDemographicState = {
  isOpen: false,
  numberOfLessonsClosed: 0,
  questions: [],
};

declare module '@/core/store/state' {
  interface RootState {
    learnerDemographic: LearnerDemographicState;
  }
}
