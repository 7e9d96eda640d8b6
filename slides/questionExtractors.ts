import { carouselQuestions } from './carousel/questions';
import { chatQuestions } from './chat/questions';
import { imageMultipleChoiceQuestions } from './image-multiple-choice/questions';
import type { Slide } from './lesson';
import { matrixQuestions } from './matrix/questions';
import { multipleChoiceGameQuestions } from './multiple-choice-game/questions';
import type { Question } from './questions';
import type { SlideDataOf, SlideTypeId } from './records';

/** Slide types without an entry ask nothing that can be listed. */
export const questionExtractors: { [Id in SlideTypeId]?: (data: SlideDataOf<Id, string>) => Question[] } = {
  carousel: carouselQuestions,
  chat: chatQuestions,
  'image-multiple-choice': imageMultipleChoiceQuestions,
  matrix: matrixQuestions,
  'multiple-choice-game': multipleChoiceGameQuestions,
};

export function getSlideQuestions({ id, type, data }: Slide): Question[] {
  const extract = questionExtractors[type as SlideTypeId] as ((data: object) => Question[]) | undefined;
  return data && extract ? extract(data).map((question) => ({ ...question, slideId: id })) : [];
}
