/** The markup around the slides. Ids and classes are known to lessons' own styles: they never change. */

import type { Slide } from '@slides/lesson';
import type { PhraseKey, PlayerShellConfig, Translate } from '@slides/markup/locals';
import { attributes, escaped, type Markup, markup } from '@slides/markup/markup';
import { settings } from '../settings';

/**
 * What the templates draw from. Those that need less take a `Pick` of it, so a caller can draw
 * them without the rest. A missing title becomes an empty string, which keeps the headings and the
 * ids that `aria-labelledby` points to.
 */
interface ShellLocals {
  config: PlayerShellConfig;
  i18n: Translate;
  slides: Slide[];
  title?: string;
}

/**
 * Hidden from screen readers, so a button that shows nothing but an icon needs an `aria-label` of
 * its own, as those in the header have.
 */
export const icon = (name: string) => markup`<span class="icon icon-${escaped(name)}" aria-hidden="true"></span>`;

/**
 * Without a background in the config the inner element is left out, while the wrap and the
 * lightbox layer stay. Code that looks for `#slides-background` has to expect none.
 */
export const slidesBackgroundTemplate = ({ config }: Pick<ShellLocals, 'config'>) => markup`
  <div id="slides-background-wrap">
    ${config.background && markup`<div id="slides-background"></div>`}
    <div id="slides-lightbox-bg"></div>
  </div>`;

/**
 * It starts `inert`: its link takes neither focus nor clicks until that attribute is removed. The
 * address is read from `settings` at each call, and `_self` opens it in place of the page or frame
 * that holds the lesson.
 */
export const disconnectionWarningTemplate = ({ i18n }: Pick<ShellLocals, 'i18n'>) => markup`
  <div id="disconnection-warning" role="alertdialog" aria-modal="true" aria-labelledby="disconnection-title" inert>
    <div id="disconnection-msg">
      <h2 id="disconnection-title" class="text-lg">To complete this lesson, Ks needs to be running in<br>the&nbsp;background.</h2>
      <p>To continue, please open Ks and restart the lesson so that<br>your progress can be tracked&nbsp;correctly.</p>
      <a${attributes({ id: 'close-window', class: 'btn btn-solid btn-block', href: settings.WEB, target: '_self' })}>
        ${escaped(i18n('buttons.open-ks'))}
      </a>
    </div>
  </div>`;

/**
 * A quiz does not count an `exit` slide at its end: five slides give 4, and 5 where `isQuiz` is
 * not set. An `exit` slide elsewhere counts like the others, and an empty lesson gives 0. Header
 * and menu both take their total from here, so that they agree.
 */
export const pageTotal = (slides: Slide[], isQuiz?: boolean) =>
  slides.length - (isQuiz && slides.at(-1)?.type === 'exit' ? 1 : 0);

/**
 * The page count is written twice, in words for screen readers and as "1 / 5" for the eye. Both
 * start at 1 whatever the first page is, so a change of page has to reach both `sr-page-number`
 * and `lesson-header-nav-page-number`. Page numbers are on unless the config says exactly `false`;
 * the chat button, on the contrary, needs `networkOnline` to be set.
 */
export function lessonHeaderTemplate({ config, i18n, slides, title = '' }: ShellLocals): Markup {
  const total = escaped(pageTotal(slides, config.isQuiz));
  return markup`
    <header id="lesson-header" aria-labelledby="lesson-header-title-content">
      <button id="skip-content" class="screen-reader" tabindex="0">${escaped(i18n('screen-reader.skip-to-main'))}</button>
      <nav id="lesson-header-nav">
        <div id="narration-loader"></div>
        ${
          slides.length > 0 &&
          config.pageNumbers !== false &&
          markup`
            <div id="lesson-header-nav-page-count">
              <span class="screen-reader"><span id="sr-page-number">1</span> ${escaped(i18n('text-sequence.of'))} ${total}</span>
              <span aria-hidden="true" dir="ltr">
                <span id="lesson-header-nav-page-number" data-testid="lesson-header-page-num">1</span> / ${total}
              </span>
            </div>`
        }
        ${
          config.networkOnline &&
          markup`
            <button id="lesson-header-nav-social-learning" class="has-count"${attributes({
              'aria-label': i18n('social.have-your-say'),
            })}>${icon('chat')}</button>`
        }
        ${
          !config.hideNavMenuBtn &&
          markup`
            <button${attributes({ id: 'lesson-header-nav-menu-btn', 'aria-label': i18n('menu.open') })}>
              ${icon('menu')}
            </button>`
        }
      </nav>
      <div id="lesson-header-title">
        ${
          config.logo &&
          markup`<img${attributes({
            id: 'lesson-header-title-logo',
            src: config.logo,
            alt: i18n('screen-reader.lesson.logo'),
          })}>`
        }
        <h1 id="lesson-header-title-content" class="text-bold text-ellipsis" dir="auto">${escaped(title)}</h1>
      </div>
    </header>`;
}

/**
 * Resume is there in each case; the two context flags decide independently what follows. Free
 * navigation adds going back and restarting, a required exit button adds the exit, and both
 * together give four buttons. With neither flag, Continue takes their place. `isQuiz` changes only
 * the wording and look of the exit, and the total.
 */
export function lessonMenuTemplate({ config, i18n, slides, title = '' }: ShellLocals): Markup {
  const { contextAllowsFreeNavigation, contextRequiresExitButton, isQuiz } = config;
  // `id` is only the ending: `go-back` becomes `lesson-menu-go-back`. The key is a `PhraseKey`, so
  // a phrase that does not exist fails to compile.
  const button = (id: string, look: string, key: PhraseKey) =>
    markup`<button${attributes({ id: `lesson-menu-${id}`, class: `btn btn-block ${look}` })}>${escaped(i18n(key))}</button>`;
  // The total waits in `data-total`, and the heading itself holds just a space that keeps its line
  // open until a text is written there.
  return markup`
    <div id="lesson-menu" role="dialog" aria-modal="true" aria-labelledby="lesson-menu-title" inert>
      <div id="lesson-menu-content">
        <h1 id="lesson-menu-title" dir="auto">${escaped(title)}</h1>
        <h2 id="lesson-menu-page-count" data-total="${escaped(pageTotal(slides, isQuiz))}">&nbsp;</h2>
        <hr>
        ${button('cancel', 'btn-primary btn-sm', 'menu.resume')}
        ${
          contextAllowsFreeNavigation && [
            button('go-back', 'btn-muted', 'menu.go-back'),
            button('restart', 'btn-muted', 'menu.restart'),
          ]
        }
        ${
          contextRequiresExitButton &&
          (isQuiz ? button('exit', 'btn-outlined', 'menu.exit-quiz') : button('exit', 'btn-muted', 'menu.exit'))
        }
        ${
          !contextAllowsFreeNavigation &&
          !contextRequiresExitButton &&
          button('cancel', 'btn-muted', 'buttons.continue')
        }
      </div>
    </div>`;
}

/**
 * Hidden by `aria-hidden` as well as `inert`, so both have to go when it is shown. The two buttons
 * have no ids: `btn-yes` and `btn-no` tell them apart.
 */
export const audioPopupTemplate = ({ i18n }: Pick<ShellLocals, 'i18n'>) => markup`
  <div id="play-audio-popup" role="dialog" aria-modal="true" aria-labelledby="play-audio-title" aria-hidden="true" inert>
    <div id="play-audio-popup-content">
      <h2 id="play-audio-title" class="text-lg">${escaped(i18n('audio-popup.title'))}</h2>
      <p>${escaped(i18n('audio-popup.description'))}</p>
      <button class="btn btn-solid btn-primary btn-block btn-yes">${escaped(i18n('audio-popup.allow'))}</button>
      <button class="btn btn-muted btn-sm btn-no">${escaped(i18n('audio-popup.cancel'))}</button>
    </div>
  </div>`;

/**
 * The type becomes part of a class, `slide-list` for a `list`, so renaming a type also changes
 * which styles apply.
 */
export const slideClass = ({ type }: Slide) => `slide text-break slide-${type}`;

/**
 * One empty element for each slide, in lesson order, so the position of an element is the index of
 * its slide. `tabindex` -1 lets scripts focus a slide without making it a stop for the Tab key.
 * The label is the title in the header, which has to be in the same document.
 */
export const slidesContainerTemplate = ({ slides }: Pick<ShellLocals, 'slides'>) => markup`
  <main id="lesson-slides" aria-labelledby="lesson-header-title-content">
    <div id="slides">
      <div id="slides-scroller">${slides.map((slide) => markup`<div${attributes({ class: slideClass(slide), tabindex: -1 })}></div>`)}</div>
    </div>
  </main>`;

const times = (count: number) => Array.from({ length: count }, (_, i) => i);

/** At most this many stars are drawn; the line under them gives the count. */
const drawnStars = 9;

/**
 * Draws up to nine stars but names the true number in the text. None available leaves only the
 * text.
 */
export function starsAvailable({ available, i18n }: { available: number; i18n: Translate }): Markup {
  const count = Math.min(available, drawnStars);
  // Delays grow from the middle outwards: five stars get 2, 1, 0, 1, 2, and four get 2, 1, 0, 1.
  const middle = Math.floor(count / 2);
  return markup`
    ${times(count).map((position) => {
      const names = ['star', `star-delay-${Math.abs(position - middle)}`, 'active', available > 4 && 'bunched'];
      return markup`<span${attributes({ class: names })}></span>`;
    })}
    <p class="text-bold">${escaped(i18n('stars.available', { smart_count: available }))}</p>`;
}

/**
 * Goes by all stars that could be earned, not by those earned or drawn: up to 1, 2 to 5, 6 or 7,
 * and from 8 on.
 */
const earnedStarSize = (count: number) => {
  if (count < 2) return 'text-xl';
  if (count < 6) return 'text-lg';
  return count < 8 ? 'text-md' : 'text-sm';
};

/**
 * Only the first nine stars are drawn, in their order, with delays from 0 to 8 from the first on.
 * A complete star after the ninth shows in the text alone. They are bunched from seven on, not
 * from five as in `starsAvailable`.
 */
export function starsEarned({ stars, i18n }: { stars: { complete: boolean }[]; i18n: Translate }): Markup {
  // Counted over the whole list, before it is cut for drawing.
  const earned = stars.filter(({ complete }) => complete).length;
  return markup`
    <div class="stars ${escaped(earnedStarSize(stars.length))}">
      ${stars.slice(0, drawnStars).map(({ complete }, i) => {
        const names = ['star', `delay-${i}`, complete && 'active', stars.length > 6 && 'bunched'];
        return markup`<span${attributes({ class: names })}></span>`;
      })}
    </div>
    <h3> ${escaped(i18n('stars.earned', { earned, smart_count: stars.length }))}</h3>`;
}

/**
 * Prompt, both numbers and text area start empty, to be filled when it is opened. The count is
 * fixed to `ltr` so that its two numbers keep their order in languages written from right to left,
 * while prompt and answer follow their own text.
 */
export const textInputTemplate = ({ i18n }: Pick<ShellLocals, 'i18n'>) => markup`
  <div id="text-input-view" role="dialog" aria-modal="true" aria-labelledby="text-input-prompt" aria-hidden="true" inert>
    <div id="text-input-container">
      <div id="text-input-container-top">
        <label id="text-input-prompt" for="text-input-area" dir="auto"></label>
        <div id="text-input-count" dir="ltr">
          <span id="text-input-count-current"></span>&nbsp;/&nbsp;<span id="text-input-count-total"></span>
        </div>
        <button id="text-input-dismiss-btn" class="btn btn-solid btn-primary">${escaped(i18n('buttons.done'))}</button>
      </div>
      <div id="text-input-scroll"><textarea id="text-input-area" dir="auto"></textarea></div>
    </div>
  </div>`;
