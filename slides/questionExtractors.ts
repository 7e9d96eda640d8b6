import { carouselQuestions } from './carousel/questions';
import { categoriseQuestions } from './categorise/questions';
import { chatQuestions } from './chat/questions';
import { circleTheAnswerQuestions } from './circle-the-answer/questions';
import { constructQuestions } from './construct/questions';
import { constructSentenceQuestions } from './construct-sentence/questions';
import { imageMultipleChoiceQuestions } from './image-multiple-choice/questions';
import type { Slide } from './lesson';
import { matrixQuestions } from './matrix/questions';
import { missingWordQuestions } from './missing-word/questions';
import { multipleChoiceGameQuestions } from './multiple-choice-game/questions';
import type { Question } from './questions';
import type { SlideDataOf, SlideTypeId } from './records';
import { strikeoutQuestions } from './strikeout/questions';

/** Slide types without an entry ask nothing that can be listed. */
export const questionExtractors: { [Id in SlideTypeId]?: (data: SlideDataOf<Id, string>) => Question[] } = {
  carousel: carouselQuestions,
  categorise: categoriseQuestions,
  chat: chatQuestions,
  'circle-the-answer': circleTheAnswerQuestions,
  'construct-sentence': constructSentenceQuestions,
  construct: constructQuestions,
  'image-multiple-choice': imageMultipleChoiceQuestions,
  matrix: matrixQuestions,
  'missing-word': missingWordQuestions,
  'multiple-choice-game': multipleChoiceGameQuestions,
  strikeout: strikeoutQuestions,
};

export function getSlideQuestions({ id, type, data }: Slide): Question[] {
  const extract = questionExtractors[type as SlideTypeId] as ((data: object) => Question[]) | undefined;
  return data && extract ? extract(data).map((question) => ({ ...question, slideId: id })) : [];
}
