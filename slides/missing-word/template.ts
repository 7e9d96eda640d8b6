/*
 * Draws the sentence part by part, with a gap where a word is missing, and below it a button for
 * each word on offer. Gaps and buttons both carry a word in `data-name`, which is what links them.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import { inSentence, questionHeadPartial, type Surroundings, slideFootPartial } from '../markup/partials';

export interface MissingWordPart extends Surroundings {
  replaces: Markup;
  /** The word that fills the gap, where there is one. */
  incorrect?: Markup;
}

/** Forth and back: 0, 1 … 9, 8 … 1, 0. */
const zigzag = (place: number) => 9 - Math.abs((place % 18) - 9);

/**
 * The surroundings are split off and given to `inSentence`, so they stay outside the animated
 * span.
 */
const part = ({ replaces, incorrect, ...surroundings }: MissingWordPart, i: number) => {
  const gap = markup`
    <span${attributes({ class: 'droppy', 'data-name': incorrect })}></span><span class="word-text">${replaces}</span>`;
  // The delay stays between 0 and 9 however long the sentence is: part 10 gets 9 - |10 - 9| = 8,
  // and part 18 is back at 0.
  const word = markup`<span class="word slide-up delay-${escaped(zigzag(i))}">${incorrect ? gap : replaces}</span>`;
  return inSentence(word, surroundings);
};

/**
 * Expects the sentence already cut into `components`; `title` is not read here.
 */
export const missingWordTemplate: SlideMarkupTemplate<'missing-word', { components: MissingWordPart[] }> = (
  locals,
) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fill">
    <div class="content-md content-fill text-center">
      <div class="row content-md-ver content-sm-ver content-fit">
        <div class="col-md-10 col-md-offset-1 col-sm-12 block-v-md">
          <h1 class="fade-in">${each(locals.components, part)}</h1>
        </div>
        <div class="col-sm-12 block-v-md">
          <div class="block-v-lg block-h-md block-dk">
            ${each(
              locals.words,
              (word, i) => markup`
                <button${attributes({
                  class: `draggy btn btn-sm btn-solid slide-up delay-${i}`,
                  'data-name': word,
                })}>${word}</button>`,
            )}
          </div>
        </div>
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
