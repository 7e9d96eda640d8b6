import type { PlayerInteraction } from '@slides/messages';

/** What the learner was asked on a slide, and what they chose. */
export type InteractionSummaryItem = {
  correct: boolean;
  question: string;
  takeaway: string;
  answers: { content: string; correct: boolean; userSelected: boolean }[];
};

type Answer = { content?: unknown; correct?: boolean };
type AnswerDetail = { answer?: { content?: unknown } };

const listOf = <Item>(value: unknown) => (Array.isArray(value) ? (value as Item[]) : []);

/** Authors' texts may hold characters as "%u2019" and "%20". */
const decoded = (text?: unknown) =>
  String(text ?? '').replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide, narrow) =>
    String.fromCharCode(Number.parseInt(wide ?? narrow, 16)),
  );

export function getInteractionSummaryItem(interaction: PlayerInteraction): InteractionSummaryItem {
  const { slideData = {}, answerDetails, correct } = interaction;
  // The player reports answers as they are stored, so the raw texts are compared.
  const chosen = listOf<AnswerDetail>(answerDetails).map(({ answer }) => answer?.content);
  return {
    correct: Boolean(correct),
    question: decoded(slideData.title),
    takeaway: decoded(slideData.answer?.takeaway),
    answers: listOf<Answer>(slideData.answers).map(({ content, correct: isCorrect }) => ({
      content: decoded(content),
      correct: Boolean(isCorrect),
      userSelected: chosen.includes(content),
    })),
  };
}
