export interface Question {
  question: { type: string; content?: string; category?: string; id?: string };
  answers?: QuestionAnswer[];
  slideId?: string;
}

export interface QuestionAnswer {
  /** "incorrect-answer" stands for every wrong answer of a slide that has no list of them. */
  type: string;
  content?: string | number | boolean;
  correct: boolean;
  id?: string;
}
