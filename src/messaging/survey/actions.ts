/*
 * Defines what can happen to the survey: plain actions open and close it, and three requests fetch
 * the questions, save an answer and decline a question. Each request is described by its payload,
 * by the call made from that payload, and by what its success action carries.
 */
import { endpoints } from '@/core/requests/endpoints';
import { asList, inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { DemographicQuestion } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    demographicQuestions: DemographicQuestion[] | { items?: DemographicQuestion[] } | null;
  }
}

export type DemographicAnswer = {
  /** Of the option that was chosen. */
  id: string;
  /**
   * Only set for an answer with a text; a plain option is sent with its id alone.
   */
  freetext?: string;
};

/**
 * The id is taken from the request and not from the reply, because the reducer needs it to remove
 * the question.
 */
const aboutQuestion = (_reply: unknown, { questionId }: { questionId: string }) => ({ questionId });

export const learnerDemographicActions = {
  open: actionCreator('LEARNER_DEMOGRAPHIC_OPEN'),
  close: actionCreator('LEARNER_DEMOGRAPHIC_CLOSE'),
  ...load(
    'fetchUnansweredQuestions',
    'FETCH_UNANSWERED_QUESTIONS',
    () => ({}),
    inSteps(() => ({ uri: endpoints.demographicQuestions() })),
    (reply) => asList(Array.isArray(reply) ? reply : reply?.items),
  ),
  ...load(
    'saveAnswer',
    'SAVE_ANSWER',
    (questionId: string, demographicAnswers: DemographicAnswer[]) => ({ questionId, demographicAnswers }),
    ({ demographicAnswers }) => ({
      method: 'POST',
      uri: endpoints.demographicAnswer(),
      data: { demographicAnswers },
    }),
    aboutQuestion,
  ),
  ...load(
    'optOut',
    'OPT_OUT_ANSWER',
    (questionId: string) => ({ questionId }),
    ({ questionId }) => ({ method: 'POST', uri: endpoints.demographicOptOut(questionId), data: {} }),
    aboutQuestion,
  ),
};
