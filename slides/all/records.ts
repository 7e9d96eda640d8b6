// Written by `npm run fix`, from the folders of the slide types.
import { aicc } from '../aicc/record';
import { carousel } from '../carousel/record';
import { categorise } from '../categorise/record';
import { chat } from '../chat/record';
import { circleTheAnswer } from '../circle-the-answer/record';
import { comparison } from '../comparison/record';
import { connect } from '../connect/record';
import { construct } from '../construct/record';
import { constructSentence } from '../construct-sentence/record';
import { dial } from '../dial/record';
import { dialDistribution } from '../dial-distribution/record';
import { dragToMatch } from '../drag-to-match/record';
import { exit } from '../exit/record';
import { expandableList } from '../expandable-list/record';
import { findAWord } from '../find-a-word/record';
import { freeTextContribution } from '../free-text-contribution/record';
import { freeTextSurvey } from '../free-text-survey/record';
import { gameElevator } from '../game-elevator/record';
import { gameImageWordMatch } from '../game-image-word-match/record';
import { gameJeopardy } from '../game-jeopardy/record';
import { gameJumble } from '../game-jumble/record';
import { gameMemory } from '../game-memory/record';
import { gameNextInOrder } from '../game-next-in-order/record';
import { gameTrueOrFalse } from '../game-true-or-false/record';
import { image } from '../image/record';
import { imageCollection } from '../image-collection/record';
import { imageGallery } from '../image-gallery/record';
import { imageMap } from '../image-map/record';
import { imageMultipleChoice } from '../image-multiple-choice/record';
import { imagePair } from '../image-pair/record';
import { imageSlider } from '../image-slider/record';
import { imageWaypoints } from '../image-waypoints/record';
import { list } from '../list/record';
import { matrix } from '../matrix/record';
import { mediaCollection } from '../media-collection/record';
import { missingWord } from '../missing-word/record';
import { multipleChoiceGame } from '../multiple-choice-game/record';
import { multipleChoiceSurvey } from '../multiple-choice-survey/record';
import { numberPicker } from '../number-picker/record';
import { numberSentence } from '../number-sentence/record';
import { parallax } from '../parallax/record';
import { peerAuthoring } from '../peer-authoring/record';
import { pieChart } from '../pie-chart/record';
import { quadrantSurvey } from '../quadrant-survey/record';
import { questionPool } from '../question-pool/record';
import { ratio } from '../ratio/record';
import { reorder } from '../reorder/record';
import { reveal } from '../reveal/record';
import { scorm } from '../scorm/record';
import { scratchToReveal } from '../scratch-to-reveal/record';
import { scrollable } from '../scrollable/record';
import { scrollingMedia } from '../scrolling-media/record';
import { slider } from '../slider/record';
import { sliderSurvey } from '../slider-survey/record';
import { speechBubble } from '../speech-bubble/record';
import { strikeout } from '../strikeout/record';
import { table } from '../table/record';
import { tapInOrder } from '../tap-in-order/record';
import { textAndImages } from '../text-and-images/record';
import { textSequence } from '../text-sequence/record';
import { title } from '../title/record';
import { url } from '../url/record';
import { video } from '../video/record';
import { videoCollection } from '../video-collection/record';
import { videoContribution } from '../video-contribution/record';
import { vimeoVideoEmbed } from '../vimeo-video-embed/record';
import { youtubeVideoEmbed } from '../youtube-video-embed/record';

/**
 * Holds the records in the alphabetical order of their folders, from `aicc` to
 * `youtube-video-embed`; the names are the folder names in camel case. `as const` makes the list a
 * readonly tuple, in which each record keeps its own type and place instead of being widened to an
 * array with one element type. A readonly tuple can't be sorted in place, so code that wants
 * another order has to copy it first, as the catalogue does by spreading its `slideRecords`. A
 * type that isn't in this list is missing from whatever is worked out from it.
 */
export const slideRecords = [
  aicc,
  carousel,
  categorise,
  chat,
  circleTheAnswer,
  comparison,
  connect,
  construct,
  constructSentence,
  dial,
  dialDistribution,
  dragToMatch,
  exit,
  expandableList,
  findAWord,
  freeTextContribution,
  freeTextSurvey,
  gameElevator,
  gameImageWordMatch,
  gameJeopardy,
  gameJumble,
  gameMemory,
  gameNextInOrder,
  gameTrueOrFalse,
  image,
  imageCollection,
  imageGallery,
  imageMap,
  imageMultipleChoice,
  imagePair,
  imageSlider,
  imageWaypoints,
  list,
  matrix,
  mediaCollection,
  missingWord,
  multipleChoiceGame,
  multipleChoiceSurvey,
  numberPicker,
  numberSentence,
  parallax,
  peerAuthoring,
  pieChart,
  quadrantSurvey,
  questionPool,
  ratio,
  reorder,
  reveal,
  scorm,
  scratchToReveal,
  scrollable,
  scrollingMedia,
  slider,
  sliderSurvey,
  speechBubble,
  strikeout,
  table,
  tapInOrder,
  textAndImages,
  textSequence,
  title,
  url,
  video,
  videoCollection,
  videoContribution,
  vimeoVideoEmbed,
  youtubeVideoEmbed,
] as const;
