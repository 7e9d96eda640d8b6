// Written by `npm run fix`, from the folders of the slide types.
import { carouselQuestions } from '../carousel/questions';
import { categoriseQuestions } from '../categorise/questions';
import { chatQuestions } from '../chat/questions';
import { circleTheAnswerQuestions } from '../circle-the-answer/questions';
import { connectQuestions } from '../connect/questions';
import { constructQuestions } from '../construct/questions';
import { constructSentenceQuestions } from '../construct-sentence/questions';
import { valueQuestions } from '../dial/questions';
import { dialDistributionQuestions } from '../dial-distribution/questions';
import { dragToMatchQuestions } from '../drag-to-match/questions';
import { gameElevatorQuestions } from '../game-elevator/questions';
import { gameImageWordMatchQuestions } from '../game-image-word-match/questions';
import { gameJeopardyQuestions } from '../game-jeopardy/questions';
import { gameJumbleQuestions } from '../game-jumble/questions';
import { gameMemoryQuestions } from '../game-memory/questions';
import { gameTrueOrFalseQuestions } from '../game-true-or-false/questions';
import { imageMultipleChoiceQuestions } from '../image-multiple-choice/questions';
import { imagePairQuestions } from '../image-pair/questions';
import { matrixQuestions } from '../matrix/questions';
import { missingWordQuestions } from '../missing-word/questions';
import { multipleChoiceGameQuestions } from '../multiple-choice-game/questions';
import { numberPickerQuestions } from '../number-picker/questions';
import { numberSentenceQuestions } from '../number-sentence/questions';
import { pieChartQuestions } from '../pie-chart/questions';
import { ratioQuestions } from '../ratio/questions';
import { orderQuestions } from '../reorder/questions';
import { sliderQuestions } from '../slider/questions';
import { strikeoutQuestions } from '../strikeout/questions';
import { tapInOrderQuestions } from '../tap-in-order/questions';

/**
 * Maps the name of a slide type to the function that turns its data into questions, as
 * `carouselQuestions` does with a title and its answers. The keys are the folder names, so those
 * with a hyphen need quotes. The function's name can differ from the key: `dial` has
 * `valueQuestions` and `reorder` has `orderQuestions`. Types without such a function are absent,
 * among them `image`, but also `find-a-word` and `game-next-in-order`, though both are listed in
 * `interactiveTypes`. A lookup by an arbitrary type must therefore expect undefined.
 */
export const slideQuestions = {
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
  'number-picker': numberPickerQuestions,
  'number-sentence': numberSentenceQuestions,
  'pie-chart': pieChartQuestions,
  ratio: ratioQuestions,
  reorder: orderQuestions,
  slider: sliderQuestions,
  strikeout: strikeoutQuestions,
  'tap-in-order': tapInOrderQuestions,
};
