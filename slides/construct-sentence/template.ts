/*
 * Draws two boxes, an empty one where the sentence is built and below it one with the word tiles.
 * The tiles come in the order given, so any mixing has to be done before.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export interface WordTile {
  word: Markup;
  /** Its place in the sentence; none for words that don't belong there. */
  index?: number;
}

/**
 * The view reads `data-word` back and compares it with the escaped words of the sentence, so it
 * has to hold the same form of the word that the button shows. A decoy has no `index`.
 */
const tile = ({ word, index }: WordTile, i: number) => markup`
  <div${attributes({ class: 'draggy block-sm block-inline', 'data-word': word, 'data-index': index })}>
    <button class="btn btn-sm btn-solid slide-up delay-${escaped(i)}">${word}</button>
  </div>`;

export const constructSentenceTemplate: SlideMarkupTemplate<'construct-sentence', { words: WordTile[] }> = (
  locals,
) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fill">
    <div class="content-fit text-center block-v-md content-ver">
      <div class="row fade-in">
        <div class="col-lg-10 col-lg-offset-1 col-sm-12">
          <div class="block-v-md block-box-sizing">
            <div class="block-dk content-fill block-sm">
              <div class="droppy-container content-fill">
                <div class="droppy-placeholder block-sm"><div class="block-dk content-fill"></div></div>
              </div>
            </div>
          </div>
          <div class="block-v-md block-box-sizing">
            <div class="draggy-container block-dk content-fill block-sm">${each(locals.words, tile)}</div>
          </div>
        </div>
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
