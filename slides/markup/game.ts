/** What all games show around their rounds. */

import { plainText } from '../text';
import type { PhraseKey, SharedLocals } from './locals';
import { attributes, escaped, type Markup, markup, trusted } from './markup';

/** What a game's view works out for its template. */
export interface GameExtras {
  /**
   * When false, the timer, the stepper, the progress bar and the bonus time are all left out of
   * the state.
   */
  hasTimeLimit: boolean;
  /**
   * Adds a third result to the outro; the column offset of the score depends on it, too.
   */
  hasStars: boolean;
}

/**
 * These texts are inserted without escaping, so they have to be `Markup` already. An absent one
 * leaves its element empty.
 */
interface GameLocals extends SharedLocals, GameExtras {
  title?: Markup;
  description?: Markup;
  /**
   * Absent or empty, it gives way to the phrase `game.move-on`.
   */
  doneText?: Markup;
  /**
   * `gameFooter` shows it; the intro, the outro and `gameTemplate` do not.
   */
  prompt?: Markup;
}

/** The templates of games write buttons as plain boxes. */
export const asButton = { role: 'button', tabindex: 0 };

/**
 * `text` is inserted as it stands, which is why callers pass phrases through `escaped` first. A
 * div gets no focus by itself: `tabindex` and `role` come from `asButton`.
 */
const button = (names: string, text: Markup) => markup`
  <div${attributes({ class: ['btn', names], ...asButton })}>${text}</div>`;

/**
 * Its button has the class `play-game`, as has the one in the outro that plays again, so a
 * selector for that class matches both.
 */
export const gameIntroTemplate = ({ title, description, i18n }: GameLocals) => markup`
  <div class="content-intro content-fill content-fit">
    <div class="block-v-lg text-center content">
      <div class="row">
        <div class="col-sm-12 col-md-8 col-md-offset-2">
          <h1 class="tight">${title}</h1>
          <div class="text-lg block-v-lg">${description}</div>
          ${button('btn-solid play-game', escaped(i18n('game.play-game')))}
        </div>
      </div>
    </div>
  </div>`;

/**
 * An entity has to bypass `escaped`, which would turn its `&` into `&amp;`. The gap has to be a
 * value: `markup` strips line breaks and indentation from the template's own text, so a label
 * would otherwise touch its figure.
 */
const space = trusted('&ensp;');

/**
 * The timer's column stays without a time limit, which keeps the score in the right half. Timer,
 * score and tally start empty.
 */
export const gameStateTemplate = ({ hasTimeLimit, i18n }: GameLocals) => markup`
  <div class="game-state block-h-lg">
    <div class="game-state-inner row block-v-lg">
      <div class="game-state-text col-md-6 col-sm-6">
        ${
          hasTimeLimit &&
          markup`${escaped(i18n('game.labels.timer'))}${space}<strong class="game-timer text-lg text-bold"></strong>`
        }
      </div>
      <div class="game-state-text col-md-6 col-sm-6 text-right">
        ${escaped(i18n('game.labels.score'))}${space}
        <strong class="game-score text-lg text-bold"></strong>
        <strong class="game-tally"></strong>
      </div>
    </div>
  </div>
  ${
    hasTimeLimit &&
    markup`
      <div class="game-stepper" aria-hidden="true"></div>
      <div class="game-progress"><div class="game-progress-bar"></div></div>
      <div class="game-bonus-time"></div>`
  }`;

/**
 * The label is an attribute, so the title loses its tags. If no text remains, `undefined` makes
 * `attributes` drop the label instead of writing an empty one. With -1, scripts can focus the
 * group but the Tab key skips it.
 */
const group = ({ title }: Pick<GameLocals, 'title'>) => ({
  role: 'group',
  tabindex: -1,
  'aria-label': plainText(title ?? '') || undefined,
});

/**
 * Holds no results yet: total, record and stars start as `?`, whatever the locals say.
 */
export function gameOutroTemplate({ title, doneText, hasStars, i18n }: GameLocals) {
  // `dot` is the first part of a class name: `white` gives `white-dot-text`.
  const result = (names: string, dot: string, label: PhraseKey, figure: Markup) => markup`
    <div${attributes({ class: [names, 'block-v-md'] })}>
      <div class="block-md block-dk">
        <h4${attributes({ class: [`${dot}-dot-text`, 'bold-italic'] })}>${escaped(i18n(label))}</h4>
        ${figure}
      </div>
    </div>`;
  // Three results fill the row: 4 + 4 + 4 = 12 columns. With two, an offset of 2 leaves 2 columns
  // free on either side.
  const score = `col-sm-6 col-md-4${hasStars ? '' : ' col-md-offset-2'}`;
  return markup`
    <div${attributes({ class: 'content-outro', ...group({ title }) })}>
      <div class="content-fill">
        <div class="block-v-lg text-center content">
          <h1>${title}</h1>
          <div class="row">
            <div class="col-sm-12 col-md-8 col-md-offset-2">
              <div class="row">
                ${result(score, 'white', 'game.your-score', markup`<h1 class="game-total tight">?</h1>`)}
                ${result('col-sm-6 col-md-4', 'grey', 'game.your-best', markup`<h1 class="game-record tight">?</h1>`)}
                ${
                  hasStars &&
                  result(
                    'col-sm-12 col-md-4',
                    'grey',
                    'game.your-stars',
                    markup`<h1 class="game-stars tight">?<sup class="stars-total"></sup></h1>`,
                  )
                }
              </div>
              <div class="row block-v-md">
                <div class="col-sm-12 col-md-8 col-md-offset-2 block-md">
                  ${button('btn-solid btn-block play-game', escaped(i18n('game.play-again')))}
                </div>
              </div>
            </div>
          </div>
        </div>
      </div>
      <div class="slide-footer block-v-lg">
        ${button('btn-muted goto-next fade-in', doneText || escaped(i18n('game.move-on')))}
      </div>
    </div>`;
}

/** Every game: its intro, its outro, and what the type plays on. The keys stay there while nothing can be pressed. */
export const gameTemplate = (locals: GameLocals, playing: Markup) => markup`
  ${gameIntroTemplate(locals)}
  ${gameOutroTemplate(locals)}
  <div${attributes({ class: 'content-playing', ...group(locals) })}>${playing}</div>`;

/** It says what to do while the game runs. */
export const gameFooter = ({ prompt }: GameLocals, names = 'slide-footer-prompt text-uppercase text-bold') => markup`
  <div class="slide-footer slide-up block-v-lg"><div${attributes({ class: names })}>${prompt}</div></div>`;
