/*
 * Turns a slide into a list of questions: its type picks the extractor, and its data is what that
 * reads.
 */
import { slideQuestions } from './all/questions';
import type { Slide } from './lesson';
import type { Question } from './questions';
import type { SlideDataOf, SlideTypeId } from './records';

/** Slide types without an entry ask nothing that can be listed. */
const questionExtractors: { [Id in SlideTypeId]?: (data: SlideDataOf<Id, string>) => Question[] } = slideQuestions;

export function getSlideQuestions({ id, type, data }: Slide): Question[] {
  const extract = questionExtractors[type as SlideTypeId] as ((data: object) => Question[]) | undefined;
  // `slideId` comes last, so it wins over one that an extractor has set.
  return data && extract ? extract(data).map((question) => ({ ...question, slideId: id })) : [];
}
