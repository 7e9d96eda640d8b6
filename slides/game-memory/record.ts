/*
 * Describes the memory game to the slide model: its fields with defaults and limits, an example
 * with words only, and a `full` sample that mixes pictures with long German texts. An entry in
 * `tiles` is a pair, not a single tile.
 */
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';
import { extinguisherPicture, mugPicture, shopPicture } from '../pictures';

/**
 * Two to four pairs make a board of four to eight tiles. Either side may be a text or a picture.
 * The view reads the kind of each side from `leftType` and `rightType`, which the `full` sample
 * spells out.
 */
export const gameMemory = slideType({
  title: 'game-memory',
  display: 'Memory',
  category: 'Game',
  description: 'Find matching pairs of tiles',
  features: { stars: true },
  model: {
    title: { type: 'text', default: 'Find matching pairs of tiles' },
    description: {
      type: 'html',
      default:
        'Use your memory to find the matching pairs tiles. Tap on a tile to select it and then tap its matching pair.\n',
    },
    tiles: {
      type: [{ left: { types: ['text', 'image'] }, right: { types: ['text', 'image'] } }],
      min: 2,
      max: 4,
    },
    game: gameSettings('after all pairs have been matched'),
    prompt: { type: 'text', default: 'Find matching pairs of tiles' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'memory',
      tiles: [
        { left: 'Casein', right: 'Milk' },
        { left: 'Tahini', right: 'Sesame' },
        { left: 'Tofu', right: 'Soya' },
        { left: 'Semolina', right: 'Wheat, a grain with gluten' },
      ],
    },
  ],
  full: {
    tiles: [
      { left: extinguisherPicture, leftType: 'image', right: 'Entstehungsbrände löschen', rightType: 'text' },
      { left: 'Schnittschutzhandschuhe', leftType: 'text', right: 'Kartonmesser', rightType: 'text' },
      { left: mugPicture, leftType: 'image', right: 'Pausenraum', rightType: 'text' },
      { left: shopPicture, leftType: 'image', right: '10.500 Kundinnen und Kunden', rightType: 'text' },
    ],
  },
});
