/*
 * Builds the markup of the letter jumble. The outer template has an empty game box, into which the
 * view deals a new round for each word: the picture under its masks, the places of the word and
 * the letters to drag. The view finds its way by the classes set here, where `droppy` is a place
 * still to be filled and `droppy-complete` is one that needs nothing more.
 */
import { asButton, type GameExtras, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SlideMarkupTemplate, Translate } from '../markup/locals';
import { attributes, each, escaped, markup, trusted } from '../markup/markup';
import { image as picture } from '../markup/media';

export const gameJumbleTemplate: SlideMarkupTemplate<'game-jumble', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`
      <div class="full-screen">
        ${gameStateTemplate(locals)}
        <div class="game-box content-fill text-center"></div>
      </div>`,
  );

const blank = trusted('&nbsp;');

/** A place for each letter of the word; those that are given away are filled. */
function answerCells(word: string, complete: string[], isMultiline: boolean) {
  // A copy, because letters are taken out below and the list of the caller has to stay whole.
  const given = [...complete];
  return [...word].map((character) => {
    if (/[\s-]/.test(character)) {
      // On a single line a hyphen is shown as a blank, just like a space.
      if (!isMultiline) return markup`<div class="droppy-complete">${blank}</div>`;
      const lineBreak = markup`<div class="line-br-sm"></div>`;
      // A space gives way to the line break. A hyphen stays visible, and the line may break after
      // it.
      return character === ' '
        ? markup`<br>`
        : markup`<div class="droppy-complete">${escaped(character)}</div>${lineBreak}`;
    }
    // Upper and lower case count as different here, so `complete` has to hold the characters just
    // as the word has them.
    const place = given.indexOf(character);
    if (place < 0) {
      return markup`<div${attributes({ class: 'droppy', 'data-letter': character })}><div class="letter">${blank}</div></div>`;
    }
    // Each given letter fills one place. If "e" is given once for "Coffee mug", the first "e" is
    // filled and the second stays open.
    given.splice(place, 1);
    return markup`<div class="droppy-complete"><div class="letter">${escaped(character)}</div></div>`;
  });
}

interface JumbleRound {
  word: string;
  image?: string;
  /** The letters that are offered, and an id for each. */
  letters: string[];
  /**
   * Runs parallel to `letters`: the id at a position belongs to the letter at the same position.
   */
  ids: string[];
  /** The letters that are in their places from the beginning. */
  complete: string[];
  i18n: Translate;
}

export function jumbleRoundTemplate({ word, image, letters, ids, complete, i18n }: JumbleRound) {
  // Breaks only words of more than seven characters that have a space or hyphen. "Desk lamp" with
  // nine gets two lines, "Wi-Fi" with five stays on one, and "Feuerlöscher" has nowhere to break.
  const isMultiline = word.length > 7 && /[\s-]/.test(word);
  return markup`
    <div class="jumble-top">
      <div class="jumble-top-content block-h-xl">
        <div class="block-v-md">
          <div class="jumble-image-container block-lt block-v-sm">
            ${picture(image, 'jumble-image content-ver', '')}
            <div class="jumble-masks">${Array.from({ length: 60 }, () => markup`<div class="jumble-mask"></div>`)}</div>
          </div>
        </div>
        <div${attributes({
          class: ['jumble-answer block-v-sm', `jumble-answer-${word.toLowerCase()}`, isMultiline && 'multiline'],
          role: 'img',
          translate: 'no',
        })}>${answerCells(word, complete, isMultiline)}</div>
      </div>
    </div>
    <div class="jumble-letters block-md clearfix">
      <h4 class="jumble-prompt text-md-left block-sm">${escaped(i18n('game-jumble.drag-letters'))}</h4>
      ${each(
        letters,
        (letter, k) => markup`
          <div${attributes({ class: `draggy bold draggy-${k}`, 'data-id': ids[k], 'data-letter': letter, translate: 'no', ...asButton })}>
            <div class="letter">${escaped(letter)}</div>
          </div>`,
      )}
    </div>`;
}
