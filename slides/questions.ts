/** What a slide asks, read out of its data in one form for every slide type. */
export interface Question<Text = string> {
  question?: QuestionText<Text>;
  /** Where some stored lessons keep `question`. */
  questionDetails?: QuestionText<Text>;
  answers?: QuestionAnswer<Text>[];
  slideId?: string;
}

interface QuestionText<Text> {
  type: string;
  content: Text | undefined;
  /** What the question is about, when a slide asks several. */
  category?: Text;
  id?: string;
}

export interface QuestionAnswer<Text = string> {
  /** "incorrect-answer" stands for every wrong answer of a slide that has no list of them. */
  type: string;
  content?: Text | number | boolean;
  correct: boolean;
  id?: string;
}

/** What the learner answered to one question. */
export interface AnswerDetail {
  question: Question['question'];
  /** Each is named, also where there is none, so that a misspelt one does not compile. */
  answer: { [Name in 'id' | 'content' | 'correct']: QuestionAnswer[Name] };
}

/** One right text and a list of wrong ones, which some stored lessons lack. */
export const oneCorrectOf = <Text>({ correct, incorrect }: { correct?: Text; incorrect?: Text[] } = {}) => [
  { type: 'text', content: correct, correct: true },
  ...(Array.isArray(incorrect) ? incorrect : []).map((content) => ({ type: 'text', content, correct: false })),
];

/** Stands for every wrong answer of a slide that has no list of them. */
export const anyOther: QuestionAnswer<never> = { type: 'incorrect-answer', correct: false };

export const singleValue = (content: number | undefined): QuestionAnswer[] => [
  { type: 'number', content, correct: true },
  anyOther,
];
