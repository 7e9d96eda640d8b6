/*
 * Builds the markup for continuing a sequence of pictures. The outer template leaves two empty
 * boxes, one for the sequence and one for the options, and the view fills both again after each
 * right choice. The sequence comes in two layouts that share `frame`, which marks the places still
 * to be found. Sequence and options get the same `missing` list, so the marked place and the right
 * option agree.
 */
import { asButton, type GameExtras, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, markup } from '../markup/markup';
import { image } from '../markup/media';

export const gameNextInOrderTemplate: SlideMarkupTemplate<'game-next-in-order', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`
      <div class="full-screen">
        ${gameStateTemplate(locals)}
        <div class="block-lg content-fill">
          <div class="text-center content-fill game-box">
            <div class="next-top">
              <div class="content-ver">
                <h4 class="next-prompt block-lg text-md">${locals.prompt}</h4>
                <div class="next-sequence block-dk block-sm"></div>
              </div>
            </div>
            <div class="next-options"></div>
          </div>
        </div>
      </div>`,
  );

/**
 * `missing` holds positions in `sequence`, counted from 0 and in ascending order.
 */
interface Sequence {
  /** Addresses of pictures. */
  sequence: string[];
  /** The places that are still empty. The first of them is asked for. */
  missing: number[];
}

/**
 * Right is the option that equals the picture at the first missing place. Once nothing is missing,
 * the position falls back to -1, which finds no picture, so no option is right.
 */
export const nextInOrderOptionsTemplate = ({ options, sequence, missing }: Sequence & { options: string[] }) =>
  markup`${each(
    options,
    (option, i) => markup`
      <div class="btn-image-container block-md">
        <img${attributes({
          class: `btn-image delay-${i}`,
          src: option,
          'data-is-correct': option === sequence[missing[0] ?? -1],
          ...asButton,
          // Pictures come without a description; a number is what all languages share.
          alt: i + 1,
        })}>
      </div>`,
  )}`;

/**
 * Each missing place is hidden, and the first also gets `hidden-next`. With 2 and 3 missing, place
 * 2 has both classes, place 3 has just `hidden`, and place 1 has neither.
 */
const frame = ({ missing }: Sequence, i: number) => [
  missing.includes(i) && 'hidden',
  missing[0] === i && 'hidden-next',
];

/**
 * Missing pictures are in the markup too and merely carry the classes from `frame`, so each place
 * exists from the start.
 */
export const nextInOrderSequenceTemplate = (locals: Sequence) =>
  markup`${each(
    locals.sequence,
    (picture, i) => markup`
      <div class="next-img-container block-sm">
        <div${attributes({ class: ['block-lt block-sm', `delay-${i}`, frame(locals, i)] })}>
          ${image(picture, 'next-img', '')}
        </div>
      </div>`,
  )}`;

/** Short sequences stand in one row. */
export const nextInOrderSequenceRowTemplate = (locals: Sequence) =>
  markup`${each(
    locals.sequence,
    (picture, i) => markup`
      <div class="pull-left delay-${escaped(i)}">
        <div class="block-sm">
          <div${attributes({ class: ['next-img-container block-sm block-lt', frame(locals, i)] })}>
            ${image(picture, 'next-img', '')}
          </div>
        </div>
      </div>`,
  )}`;
