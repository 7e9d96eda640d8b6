/*
 * Draws a Vimeo slide and holds the two pieces that the YouTube template reuses, the screen reader
 * prompt and the play control. The still picture has no src here: the view sets it once the
 * service has answered.
 */
import type { SlideMarkupTemplate, Translate } from '../markup/locals';
import { escaped, type Markup, markup } from '../markup/markup';
import { slideFooterTemplate } from '../markup/partials';

export interface EmbedFooter {
  skipButton: boolean;
  continueBtnText?: Markup;
}

/** What both services' slides have: how to go on for screen readers, the place of the player, and its button. */
export const embedHead = (showSkipButton: boolean | undefined, i18n: Translate) => markup`
  <span class="screen-reader" id="title" tabindex="0">
    ${escaped(i18n(showSkipButton ? 'screen-reader.video.can-skip' : 'screen-reader.video.prompt'))}
  </span>`;

/**
 * Needs nothing from the locals, so one value serves both templates. The play element stays out of
 * the tab order and is hidden from screen readers.
 */
export const embedControls = markup`
  <div class="video-controls content"><div class="video-play" tabindex="-1" aria-hidden="true"></div></div>`;

export const vimeoVideoEmbedTemplate: SlideMarkupTemplate<'vimeo-video-embed', EmbedFooter> = (locals) => markup`
  ${embedHead(locals.showSkipButton, locals.i18n)}
  <div class="vimeo-content content-fill">
    <div class="slide-loader content"></div>
    <div class="vimeo-player text-center content-fill"></div>
    <img class="vimeo-thumb content-ver block" tabindex="-1" aria-hidden="true">
    ${embedControls}
    ${slideFooterTemplate(locals)}
  </div>`;
