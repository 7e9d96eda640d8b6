/** What slide types share around their content. */

import { type GameSettings, type NarrationSettings, type Slide, timeLimit } from '../lesson';
import type { SentenceWord } from '../text';
import type { PlayerShellConfig, SharedLocals, Translate } from './locals';
import { attributes, escaped, type Markup, markup, trusted } from './markup';

/** Opens a question: its countdown and the bar of time left, when there is a time limit. */
export const questionHeadPartial = ({ game }: { game?: GameSettings }) =>
  timeLimit(game)
    ? markup`
      <div class="game-stepper" aria-hidden="true"></div>
      <div class="game-progress"><div class="game-progress-bar"></div></div>`
    : markup``;

/** It says aloud what is to be done next. */
const footer = (areas: (Markup | false)[], submitUp?: boolean) => markup`
  <div${attributes({
    class: ['slide-footer block-v-lg', submitUp ? 'slide-footer--up slide-down' : 'slide-up'],
    'aria-live': 'polite',
  })}>
    ${areas}
  </div>`;

const doneArea = (i18n: Translate, doneText?: Markup) => markup`
  <div class="slide-footer-touched">
    <button class="btn btn-muted btn-done text-ellipsis">${doneText || trusted(i18n('buttons.continue'))}</button>
  </div>`;

const narrationArea = markup`
  <div class="slide-footer-narration">
    <div class="narration-progress btn btn-muted">
      <div class="narration-progress-bar"></div>
      <div class="wave-ellipse">
        ${[1, 2, 3].map((step) => markup`<span class="bullet delay-${escaped(step)} block-inline">•</span>`)}
      </div>
    </div>
  </div>`;

interface FootLocals extends SharedLocals {
  prompt?: Markup;
  doneText?: Markup;
  /** The title slide's own way out. */
  exitButton?: boolean;
  narration?: NarrationSettings;
}

/** Closes a slide. The slide's state shows one area at a time: the prompt, the done button or the narration. */
export function slideFootPartial({ prompt, doneText, exitButton, narration, config, i18n }: FootLocals): Markup {
  const leave = escaped(i18n(config.isQuiz ? 'menu.exit-quiz' : 'menu.exit'));
  const promptArea = markup`
    <div class="slide-footer-prompt text-uppercase text-bold">
      ${exitButton ? markup`<button class="btn btn-muted btn-exit text-ellipsis">${leave}</button>` : prompt}
    </div>`;
  return footer([doneArea(i18n, doneText), promptArea, Boolean(narration?.audio_file) && narrationArea]);
}

interface SlideFooterLocals {
  i18n: Translate;
  doneText?: Markup;
  continueBtnText?: Markup;
  skipButton?: boolean;
  hasNarration?: boolean;
  submitUp?: boolean;
}

/** The footer of slides that offer a button while the learner still watches. */
export function slideFooterTemplate(locals: SlideFooterLocals): Markup {
  const skipArea = markup`
    <div class="slide-footer-prompt">
      <button class="btn btn-muted btn-done text-ellipsis content-ver">${locals.continueBtnText}</button>
    </div>`;
  const areas = [
    doneArea(locals.i18n, locals.doneText),
    Boolean(locals.skipButton) && skipArea,
    Boolean(locals.hasNarration) && narrationArea,
  ];
  return footer(areas, locals.submitUp);
}

/** The bar that grows with the pages. */
export function pageIndicatorTemplate({ config, slides }: { config: PlayerShellConfig; slides: Slide[] }): Markup {
  const share = 100 / slides.length;
  const style = { left: `${share}%`, 'margin-left': config.direction === 'rtl' ? `${-share}%` : undefined };
  return markup`<div id="indicator"><div${attributes({ id: 'inner', style })}></div></div>`;
}

/** What stands around a word in its sentence. */
export interface Surroundings {
  /** Punctuation, which stays on the word's line. */
  before?: Markup;
  after?: Markup;
  /** No blank follows: at the end, and in scripts without blanks. */
  isJoined?: boolean;
}

export const surroundingsOf = ({ before, after, blank }: SentenceWord): Surroundings => ({
  before: escaped(before),
  after: escaped(after),
  isJoined: !blank,
});

export const inSentence = (word: Markup, { before, after, isJoined }: Surroundings) => markup`
  ${before || after ? markup`<span class="text-nowrap">${before}${word}${after}</span>` : word}
  ${!isJoined && trusted(' ')}`;
