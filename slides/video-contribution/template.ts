/*
 * Builds the upload button together with the progress bar and the messages for success, failure
 * and devices that can't choose a video. They are all in the page from the start; the view marks
 * the present state with a class on its element.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { escaped, type Markup, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';

/**
 * `title` is no field of the model: the view hands it in through extras.
 */
export const videoContributionTemplate: SlideMarkupTemplate<'video-contribution', { title?: Markup }> = (
  locals,
) => markup`
  <div class="block-v-xl content-fill">
    <div class="content text-center">
      <h1 class="fade-in" id="title" tabindex="0">${locals.title}</h1>
      <div class="block-frame block-v-md slide-up delay-1">
        <button class="upload-video btn btn-solid">${locals.prompt}</button>
        <div class="upload-progress block-dk"><div class="upload-progress-bar"></div></div>
        <div class="upload-success text-md block-v-md" role="status">Your upload is complete.</div>
        <div class="upload-error text-md block-v-md" role="status">There was an error uploading your video.<br>Please ensure your video is the correct format and try again.</div>
        <div class="upload-elsewhere text-md">${escaped(locals.i18n('video-contribution.only-on-phones'))}</div>
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
