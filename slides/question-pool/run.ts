/** What becomes of a question pool while a lesson is played. The player keeps it; the app leads learners back to it. */

import type { Slide } from '../lesson';
import { questionsOf } from '../numbering';
import { isRecord } from '../utilities';

export interface PoolAnswer {
  /** 1 for a right slide, -1 for a wrong one, 0 for one that took too long. */
  verdict: number;
  /** How many of the slide's answers were right, how many were wrong, and how many there were to give: 0 for a text. */
  right: number;
  wrong: number;
  all: number;
}

export interface PoolRun {
  /** A later attempt draws anew. */
  attempt?: string;
  /** The questions that were drawn, in their order. */
  slides: string[];
  answers: Record<string, PoolAnswer>;
}

export const isPoolRun = (kept: unknown): kept is PoolRun => isRecord(kept) && Array.isArray(kept.slides);

/** The drawn questions, unless the pool has been changed since. */
export function drawnQuestions(pool: Slide, kept: unknown): Slide[] | undefined {
  const ids = isPoolRun(kept) ? kept.slides : [];
  const questions = questionsOf(pool);
  const drawn = ids.flatMap((id) => questions.find((question) => question.id === id) ?? []);
  return drawn.length && drawn.length === ids.length ? drawn : undefined;
}

/** What was kept of this attempt. */
export const keptRun = (pool: Slide, kept: unknown, attempt: string | undefined): PoolRun | undefined =>
  drawnQuestions(pool, kept) && (kept as PoolRun).attempt === attempt ? (kept as PoolRun) : undefined;

/** The place of the first question without an answer; -1 when all have one. */
export const firstOpenQuestion = ({ slides, answers }: PoolRun): number =>
  slides.findIndex((id) => !Object.hasOwn(answers, id));
