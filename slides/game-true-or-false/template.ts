/*
 * Lays out the playing field: the false side on the left, the statement in the middle and the true
 * side on the right, with the game state above and the footer below. The heading in the middle
 * starts out empty, because the view draws the statements into it one by one.
 */
import { asButton, type GameExtras, gameFooter, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, type Markup, markup } from '../markup/markup';

/**
 * The name goes in as a class, by which the view tells the sides apart when one is tapped, marked
 * or judged.
 */
const side = (name: string, text: Markup | undefined) => markup`
  <div${attributes({ class: ['col-sm-2 content-fill block-dk text-lg text-center', name], ...asButton })}>
    <h4 class="game-label content-ver block-h-lg">${text}</h4>
  </div>`;

export const gameTrueOrFalseTemplate: SlideMarkupTemplate<'game-true-or-false', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`
      <div class="content-fill full-screen">
        ${gameStateTemplate(locals)}
        <div class="row content-fill">
          ${side('game-false', locals.falseText)}
          <div class="game-statement-container col-sm-8 content-fill">
            <div class="content-ver text-sm text-center">
              <h1 class="game-statement block-lg"></h1>
            </div>
          </div>
          ${side('game-true', locals.trueText)}
        </div>
      </div>
      ${gameFooter(locals)}`,
  );
