import { carouselQuestions } from './carousel/questions';
import { categoriseQuestions } from './categorise/questions';
import { chatQuestions } from './chat/questions';
import { circleTheAnswerQuestions } from './circle-the-answer/questions';
import { connectQuestions } from './connect/questions';
import { constructQuestions } from './construct/questions';
import { constructSentenceQuestions } from './construct-sentence/questions';
import { valueQuestions } from './dial/questions';
import { dialDistributionQuestions } from './dial-distribution/questions';
import { dragToMatchQuestions } from './drag-to-match/questions';
import { gameElevatorQuestions } from './game-elevator/questions';
import { gameImageWordMatchQuestions } from './game-image-word-match/questions';
import { gameJeopardyQuestions } from './game-jeopardy/questions';
import { gameJumbleQuestions } from './game-jumble/questions';
import { gameMemoryQuestions } from './game-memory/questions';
import { gameTrueOrFalseQuestions } from './game-true-or-false/questions';
import { imageMultipleChoiceQuestions } from './image-multiple-choice/questions';
import { imagePairQuestions } from './image-pair/questions';
import type { Slide } from './lesson';
import { matrixQuestions } from './matrix/questions';
import { missingWordQuestions } from './missing-word/questions';
import { multipleChoiceGameQuestions } from './multiple-choice-game/questions';
import { numberSentenceQuestions } from './number-sentence/questions';
import type { Question } from './questions';
import { ratioQuestions } from './ratio/questions';
import type { SlideDataOf, SlideTypeId } from './records';
import { orderQuestions } from './reorder/questions';
import { strikeoutQuestions } from './strikeout/questions';

/** Slide types without an entry ask nothing that can be listed. */
export const questionExtractors: { [Id in SlideTypeId]?: (data: SlideDataOf<Id, string>) => Question[] } = {
  carousel: carouselQuestions,
  categorise: categoriseQuestions,
  chat: chatQuestions,
  'circle-the-answer': circleTheAnswerQuestions,
  connect: connectQuestions,
  construct: constructQuestions,
  'construct-sentence': constructSentenceQuestions,
  dial: valueQuestions,
  'dial-distribution': dialDistributionQuestions,
  'drag-to-match': dragToMatchQuestions,
  'game-elevator': gameElevatorQuestions,
  'game-image-word-match': gameImageWordMatchQuestions,
  'game-jeopardy': gameJeopardyQuestions,
  'game-jumble': gameJumbleQuestions,
  'game-memory': gameMemoryQuestions,
  'game-true-or-false': gameTrueOrFalseQuestions,
  'image-multiple-choice': imageMultipleChoiceQuestions,
  'image-pair': imagePairQuestions,
  matrix: matrixQuestions,
  'missing-word': missingWordQuestions,
  'multiple-choice-game': multipleChoiceGameQuestions,
  'number-picker': valueQuestions,
  'number-sentence': numberSentenceQuestions,
  'pie-chart': valueQuestions,
  ratio: ratioQuestions,
  reorder: orderQuestions,
  slider: valueQuestions,
  strikeout: strikeoutQuestions,
  'tap-in-order': orderQuestions,
};

export function getSlideQuestions({ id, type, data }: Slide): Question[] {
  const extract = questionExtractors[type as SlideTypeId] as ((data: object) => Question[]) | undefined;
  return data && extract ? extract(data).map((question) => ({ ...question, slideId: id })) : [];
}
