/*
 * Builds the frame of the word game and the markup of one round. The frame holds an empty game
 * box, into which the view deals a new round for each image.
 */
import { asButton, type GameExtras, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SharedLocals, SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';

export const gameImageWordMatchTemplate: SlideMarkupTemplate<'game-image-word-match', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`<div class="full-screen">${gameStateTemplate(locals)}<div class="game-box content-fill"></div></div>`,
  );

/**
 * Extends the shared locals because the view spreads its own into the round, which needs the
 * config to draw the content.
 */
interface WordMatchRound extends SharedLocals {
  prompt?: Markup;
  image: { image?: Markup; imageType?: string; title?: Markup };
  words: (Markup | undefined)[];
}

/**
 * The word that equals the title of the image is marked as correct, so the title itself must be
 * among the words. The view reads the tapped word back from data-answer.
 */
export const wordMatchRoundTemplate = (locals: WordMatchRound) => markup`
  <div class="match-top block-v-md block-h-xl">
    <div class="text-center match-top-content">
      <h4 class="block-v-md match-prompt text-md">${locals.prompt}</h4>
      <div class="match-image-container block-v-md text-center block-lt">
        <h1 class="match-image">${multiContent({ config: locals.config }, 'image', locals.image)}</h1>
      </div>
    </div>
  </div>
  <div class="match-words clearfix text-lg">
    ${each(
      locals.words,
      (word, i) => markup`
        <div${attributes({
          class: `btn-word text-center delay-${i}`,
          'data-answer': word,
          'data-is-correct': word === locals.image.title,
          ...asButton,
        })}>${word}</div>`,
    )}
  </div>`;
