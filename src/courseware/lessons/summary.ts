import type { PlayerInteraction } from '@slides/messages';
import type { QuestionAnswer } from '@slides/questions';
import { listOf } from '@slides/utilities';

/** What the learner was asked on a slide, and what they chose. */
export type InteractionSummaryItem = {
  correct: boolean;
  question: string;
  takeaway: string;
  answers: { content: string; correct: boolean; userSelected: boolean }[];
};

/** Authors' texts may hold characters as "%u2019" and "%20". */
const decoded = (text?: unknown) =>
  String(text ?? '').replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide, narrow) =>
    String.fromCharCode(Number.parseInt(wide ?? narrow, 16)),
  );

export function getInteractionSummaryItem(interaction: PlayerInteraction): InteractionSummaryItem {
  const { slideData = {}, answerDetails, correct } = interaction;
  // The player reports answers as they are stored, so the raw texts are compared.
  const chosen = listOf(answerDetails).map(({ answer }) => answer.content);
  return {
    correct: Boolean(correct),
    question: decoded(slideData.title),
    takeaway: decoded(slideData.answer?.takeaway),
    answers: listOf(slideData.answers as QuestionAnswer[]).map(({ content, correct: isCorrect }) => ({
      content: decoded(content),
      correct: Boolean(isCorrect),
      userSelected: chosen.includes(content),
    })),
  };
}
