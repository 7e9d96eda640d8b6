/*
 * Builds the markup of the video sharing slide in two stages: first the frame with its upload view
 * and content view, later one list entry for each contribution. The view finds the parts by their
 * js- classes and shows or hides them with the class hidden, so a name changed here must change
 * there too. Titles typed by learners pass through escaped before they are placed.
 */
import type { SharedLocals, SlideMarkupTemplate } from '../markup/locals';
import { attributes, escaped, markup, trusted } from '../markup/markup';
import { image, videoStream } from '../markup/media';
import { slideFootPartial } from '../markup/partials';
import type { PeerMediaItem } from '../messages';

/**
 * The upload view, the loading text, the empty message and the upload button all begin hidden, and
 * the list begins empty. The view reveals them as requests are sent and answered.
 */
export const peerAuthoringTemplate: SlideMarkupTemplate<'peer-authoring'> = (locals) => {
  const { title, noMediaUploaded, buttonText, i18n } = locals;
  const placeholder = i18n('peer-authoring.title-placeholder');
  return markup`
    <div class="row text-center upload-view js-upload-view hidden">
      <h1 class="js-progress" aria-live="polite">${trusted(i18n('peer-authoring.uploading'))}</h1>
      <div class="loading-indicator js-loading-indicator"><div></div><div></div><div></div><div></div></div>
      <div class="upload-progress-indicator upload-progress-indicator--hidden js-progress-indicator">
        <div class="upload-progress-text">100%</div>
      </div>
      <form class="upload-form js-upload-form">
        <label class="text-xxl text-xl-video">
          ${trusted(i18n('peer-authoring.video-title'))}
          <input${attributes({ class: 'text-xxl js-title-input', type: 'text', placeholder })}>
        </label>
        <button class="btn btn-pale btn-next slide-up submit-button js-submit-button">
          ${trusted(i18n('peer-authoring.submit'))}
        </button>
      </form>
    </div>
    <div class="content-scroll fade-in js-content-view">
      <div class="content-scroll-inner hide-overflow block-v-lg block-box-sizing">
        <div class="row">
          <div class="col-sm-12 col-lg-8 col-lg-offset-2">
            <h1 class="text-center" id="title" tabindex="0">${title}</h1>
            <div class="block-v-md text-center text-lg js-loading-view hidden">Loading...</div>
            <div class="block-v-md text-center text-lg js-no-media-view hidden">${noMediaUploaded}</div>
            <ul class="slide-content text-md js-item-list"></ul>
          </div>
        </div>
      </div>
      <button class="btn btn-solid btn-upload js-upload hidden">${buttonText}</button>
    </div>
    ${slideFootPartial(locals)}`;
};

/**
 * An entry takes just these two of the shared locals, so the view can draw entries again at any
 * time after the frame.
 */
interface EntryLocals extends Pick<SharedLocals, 'config' | 'i18n'> {
  item: PeerMediaItem;
  /** What a picture opens when it is enlarged. */
  obj?: { image?: string };
}

/** One contribution. Its texts are a learner's: they are shown as they were typed. */
export function peerMediaTemplate({ item, obj, config, i18n }: EntryLocals) {
  const { id, type, url, title, thumbmail, commentCount } = item;
  // Built before the type is checked, but used only in the two branches below, so the suffix that
  // reaches the page is image or video.
  const names = `multi-content-wrapper multi-content-wrapper-${type} block-md`;
  // A picture carries data-content but no data-id, so the view cannot find it by its id. It also
  // gets no title and no comment button.
  if (type === 'image') {
    return markup`
      <li${attributes({ class: names, 'data-content': obj?.image })}>
        <div class="block-sm multi-content-media">${image(url, 'multi-content multi-content-image')}</div>
      </li>`;
  }
  // An unknown or absent type gives an empty piece of markup instead of undefined. This is why the
  // view fills in a missing type before it draws.
  if (type !== 'video') return markup``;
  const video = videoStream(
    url,
    { config },
    {
      inline: true,
      names: 'multi-content multi-content-video',
      poster: thumbmail,
    },
  );
  // data-id ties the entry to its item: the view reads it when the comment button is tapped and
  // searches by it to update a count. A count of 3 gives icon-chat-count, while 0 gives icon-chat
  // and still shows the zero, since ?? replaces only null and undefined.
  return markup`
    <li${attributes({ class: names, 'data-id': id })}>
      <div class="block-sm multi-content-media block-lt">${video}</div>
      <div class="video-info">
        <div class="video-actions">
          <div class="icon-group">
            <div class="icon-group-entry js-like-button hidden">
              <span class="icon icon-heart js-like-button"></span><span class="video-like-count text-light">10</span>
            </div>
            <button${attributes({ class: 'icon-group-entry js-comment-button', 'aria-label': i18n('social.have-your-say') })}>
              <span class="icon ${escaped(commentCount ? 'icon-chat-count' : 'icon-chat')}"></span>
              <span class="video-comment-count text-light js-video-comment-count">${escaped(commentCount ?? '')}</span>
            </button>
          </div>
          <span class="icon icon-flag js-flag-button hidden"></span>
        </div>
        <div class="video-title">${escaped(title ?? '')}</div>
      </div>
    </li>`;
}
