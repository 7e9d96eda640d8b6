// Written by `npm run fix`, from the folders of the slide types.

/** Slide types that are played for points. */
export const interactiveTypes = [
  'carousel',
  'categorise',
  'chat',
  'circle-the-answer',
  'connect',
  'construct',
  'construct-sentence',
  'dial',
  'dial-distribution',
  'drag-to-match',
  'find-a-word',
  'game-elevator',
  'game-image-word-match',
  'game-jeopardy',
  'game-jumble',
  'game-memory',
  'game-next-in-order',
  'game-true-or-false',
  'image-multiple-choice',
  'image-pair',
  'matrix',
  'missing-word',
  'multiple-choice-game',
  'number-picker',
  'number-sentence',
  'pie-chart',
  'ratio',
  'reorder',
  'slider',
  'strikeout',
  'tap-in-order',
];

/** Those whose own words are the answer. */
export const conceptTypes = ['construct', 'construct-sentence', 'missing-word', 'strikeout'];
