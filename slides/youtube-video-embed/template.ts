/*
 * Draws a YouTube slide around the pieces it shares with the Vimeo template. The address of the
 * still picture follows from the video ID alone, so it is in the markup at once and needs no
 * request to find it.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, markup } from '../markup/markup';
import { slideFooterTemplate } from '../markup/partials';
import { plainText } from '../text';
import { type EmbedFooter, embedControls, embedHead } from '../vimeo-video-embed/template';

export const youtubeVideoEmbedTemplate: SlideMarkupTemplate<'youtube-video-embed', EmbedFooter> = (locals) => {
  const { title, videoId = '', showSkipButton, i18n } = locals;
  // The title is an html field, while an alt attribute can hold only plain text.
  const still = {
    class: 'yt-thumb content-ver block',
    src: `https://img.youtube.com/vi/${encodeURIComponent(videoId)}/maxresdefault.jpg`,
    alt: `Preview for Youtube: ${plainText(title ?? '')}`,
    'aria-hidden': 'true',
    tabindex: -1,
  };
  return markup`
    ${embedHead(showSkipButton, i18n)}
    <div class="yt-content content-fill">
      <div class="slide-loader content"></div>
      <div class="yt-player text-center content-fill"></div>
      <img${attributes(still)}>
      ${embedControls}
      ${slideFooterTemplate(locals)}
    </div>`;
};
