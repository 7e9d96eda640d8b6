/*
 * Builds the markup of a video slide: a loader, the title and prompt for screen readers, the video
 * stream, and a second layer with the hidden error heading and the foot. A given continueBtnText
 * decides what the foot shows as its prompt.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { escaped, type Markup, markup } from '../markup/markup';
import { videoStream } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export interface Skipping {
  /** The words of the quiet way on, for who may take it. */
  continueBtnText?: Markup;
}

export const videoTemplate: SlideMarkupTemplate<'video', Skipping> = (locals) => {
  const { url, title, showSkipButton, continueBtnText, i18n } = locals;
  // The text, when there is one, becomes a muted button; without it locals.prompt goes on
  // unchanged. Below, prompt has to follow the spread of locals, or the old one would win.
  const prompt = continueBtnText
    ? markup`<button class="btn btn-muted btn-done text-ellipsis">${continueBtnText}</button>`
    : locals.prompt;
  return markup`
    <div class="slide-loader content"></div>
    <h2 class="screen-reader">${title}</h2>
    <span class="screen-reader" id="title" tabindex="0">
      ${escaped(i18n(showSkipButton ? 'screen-reader.video.can-skip' : 'screen-reader.video.prompt'))}
    </span>
    <div class="content-fill full-screen">
      ${videoStream(url, locals, { inline: true, names: 'video multi-content video-fluid' })}
    </div>
    <div class="content-fill">
      <h2 class="video-error-msg content" hidden="true">${escaped(i18n('video.not-available'))}</h2>
      ${slideFootPartial({ ...locals, prompt })}
    </div>`;
};
