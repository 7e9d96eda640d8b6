import type { SlideData } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import { getSlideQuestions } from '@slides/questionExtractors';
import type { AnswerDetail, Question, QuestionAnswer } from '@slides/questions';
import { listOf } from '@slides/utilities';

type SummaryAnswer = {
  /** What it is an answer to, where the slide asks several things. */
  about?: string;
  /** Whether something is true, where the slide has no words of its own for that. */
  content: string | boolean;
  correct: boolean;
  userSelected: boolean;
};

/** What the learner was asked on a slide, what was right, and what they chose. */
export type InteractionSummaryItem = {
  correct: boolean;
  question: string;
  takeaway: string;
  answers: SummaryAnswer[];
};

/** Authors' texts may hold characters as "%u2019" and "%20". */
const decoded = (text?: unknown) =>
  String(text ?? '').replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide, narrow) =>
    String.fromCharCode(Number.parseInt(wide ?? narrow, 16)),
  );

const isSame = (a: unknown, b: unknown) => String(a ?? '') === String(b ?? '');

/** The questions that the slide's data holds. Of slides that list none, the learner's record names what was looked for. */
function findQuestions({ id, type, slideData = {} }: PlayerInteraction, given: AnswerDetail[]): Question[] {
  const options = listOf(slideData.answers as QuestionAnswer[]).filter(({ content }) => content !== undefined);
  if (options.length) return [{ question: { type: 'text', content: slideData.title }, answers: options }];
  const isAsked = ({ question }: Question) =>
    given.some((detail) => isSame(detail.question?.content, question?.content));
  const all = getSlideQuestions({ id, type, data: slideData });
  // Its board holds several statements for each place, and is left at the first wrong answer.
  const listed = type === 'game-jeopardy' ? all.filter(isAsked) : all;
  if (listed.length) return listed;
  return given.map(({ question }) => ({
    question,
    answers: [{ type: 'text', content: question?.content, correct: true }],
  }));
}

/** All there was to choose from, and what the learner has written or set themselves. */
function listAnswers(
  options: QuestionAnswer[],
  given: AnswerDetail['answer'][],
  { trueText, falseText }: SlideData,
): SummaryAnswer[] {
  const worded = (content: QuestionAnswer['content']) =>
    typeof content === 'boolean' ? decoded(content ? trueText : falseText) || content : decoded(content);
  // The player reports answers as they are stored, so the raw texts are compared.
  const isOption = ({ content }: AnswerDetail['answer']) => options.some((option) => isSame(option.content, content));
  const own = given.filter((answer) => !isSame(answer.content, '') && !isOption(answer));
  return [
    ...options.map(({ content, correct }) => ({
      content: worded(content),
      correct: Boolean(correct),
      userSelected: given.some((answer) => isSame(answer.content, content)),
    })),
    ...own.map(({ content, correct }) => ({ content: worded(content), correct, userSelected: true })),
  ];
}

export function getInteractionSummaryItem(interaction: PlayerInteraction): InteractionSummaryItem {
  const { slideData = {}, answerDetails, correct } = interaction;
  const given = listOf(answerDetails);
  const questions = findQuestions(interaction, given);
  const [first] = questions;
  const title = slideData.title ?? first?.question?.content;
  // Several questions may share their words: then they are one for who reads them.
  const topics = [...new Set(questions.map(({ question }) => question?.content))];
  const answers = topics.flatMap((topic) => {
    const isAsked = ({ question }: Pick<Question, 'question'>) => isSame(question?.content, topic);
    const options = questions
      .filter(isAsked)
      .flatMap((question) => listOf(question.answers))
      // One without content stands for whatever is wrong.
      .filter(({ content }) => content !== undefined);
    const isAlone = topics.length === 1 && !first?.question?.category;
    if (isAlone) {
      // The sentence itself is the right answer to who has to put it together.
      const rightSentence =
        interaction.type === 'construct-sentence' ? [{ type: 'text', content: title, correct: true }] : undefined;
      return listAnswers(
        rightSentence ?? options,
        given.map(({ answer }) => answer),
        slideData,
      );
    }
    const about = decoded(topic);
    return listAnswers(
      options.filter(({ correct: isRight }) => isRight),
      given.filter(isAsked).map(({ answer }) => answer),
      slideData,
    ).map((answer) => (isSame(answer.content, about) ? answer : { about, ...answer }));
  });
  return {
    correct: Boolean(correct),
    question: decoded(title),
    takeaway: decoded(slideData.answer?.takeaway),
    answers,
  };
}
