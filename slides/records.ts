import { carousel } from './carousel/record';
import { categorise } from './categorise/record';
import { chat } from './chat/record';
import { circleTheAnswer } from './circle-the-answer/record';
import { construct } from './construct/record';
import { constructSentence } from './construct-sentence/record';
import { exit } from './exit/record';
import { freeTextContribution } from './free-text-contribution/record';
import { freeTextSurvey } from './free-text-survey/record';
import { imageMultipleChoice } from './image-multiple-choice/record';
import { list } from './list/record';
import type { Markup } from './markup/markup';
import { matrix } from './matrix/record';
import { missingWord } from './missing-word/record';
import type { DataOf } from './model';
import { multipleChoiceGame } from './multiple-choice-game/record';
import { multipleChoiceSurvey } from './multiple-choice-survey/record';
import { peerAuthoring } from './peer-authoring/record';
import { quadrantSurvey } from './quadrant-survey/record';
import { sliderSurvey } from './slider-survey/record';
import { strikeout } from './strikeout/record';
import { title } from './title/record';
import { videoContribution } from './video-contribution/record';

/**
 * Every slide type there is, one a line, sorted. The player's bundle takes only types from here: records carry the
 * authors' texts.
 */
export const slideRecords = [
  carousel,
  categorise,
  chat,
  circleTheAnswer,
  construct,
  constructSentence,
  exit,
  freeTextContribution,
  freeTextSurvey,
  imageMultipleChoice,
  list,
  matrix,
  missingWord,
  multipleChoiceGame,
  multipleChoiceSurvey,
  peerAuthoring,
  quadrantSurvey,
  sliderSurvey,
  strikeout,
  title,
  videoContribution,
] as const;

type Records = (typeof slideRecords)[number];

export type SlideTypeId = Records['title'];

/** The data of one slide type, as its template and view see it. */
export type SlideDataOf<Id extends SlideTypeId, Text = Markup> = DataOf<Extract<Records, { title: Id }>['model'], Text>;
