/*
 * Replaces the browser's controls on videos with a media-chrome frame. The texts for the page's
 * language are loaded first, then each video that still has its native controls is moved into a
 * frame of its own. Playback is resumed if the move has paused it, and a video without any data
 * yet is watched for a failure that would go unreported.
 */
import 'media-chrome/dist/media-control-bar.js';
import 'media-chrome/dist/media-controller.js';
import 'media-chrome/dist/media-captions-button.js';
import 'media-chrome/dist/media-duration-display.js';
import 'media-chrome/dist/media-fullscreen-button.js';
import 'media-chrome/dist/media-play-button.js';
import 'media-chrome/dist/media-time-display.js';
import 'media-chrome/dist/media-time-range.js';
import { setLanguage } from 'media-chrome/dist/utils/i18n.js';
import './videoControls.css';

/** The controls bring texts of their own. */
const languages: Record<string, () => Promise<unknown>> = {
  de: () => import('media-chrome/dist/lang/de.js'),
  es: () => import('media-chrome/dist/lang/es.js'),
  fr: () => import('media-chrome/dist/lang/fr.js'),
  pt: () => import('media-chrome/dist/lang/pt.js'),
  zh: () => import('media-chrome/dist/lang/zh-CN.js'),
};

const controls = `
  <media-play-button slot="centered-chrome" class="video-start" tabindex="-1" aria-hidden="true" notooltip></media-play-button>
  <media-control-bar>
    <media-play-button notooltip></media-play-button>
    <media-time-display notoggle></media-time-display>
    <media-time-range></media-time-range>
    <media-duration-display></media-duration-display>
    <media-captions-button notooltip></media-captions-button>
    <media-fullscreen-button notooltip></media-fullscreen-button>
  </media-control-bar>`;

/** Newer browsers move an element without a break. */
type Movable = HTMLElement & { moveBefore?: (element: Element, next: null) => void };

/** Puts videos into frames with controls that look the same in every browser. */
export async function addControls(videos: HTMLVideoElement[]): Promise<void> {
  const { lang } = document.documentElement;
  // Without them, they speak English.
  await languages[lang.slice(0, 2)]?.().catch(() => undefined);
  // Any Chinese variant, such as "zh-TW", has loaded the zh-CN texts through its first two
  // letters, so the same name has to be set here.
  setLanguage(lang.startsWith('zh') ? 'zh-CN' : lang);
  videos.forEach(frameVideo);
}

/** A browser forgets to say that a video can't be loaded, when it has been moved meanwhile. */
function tellFailure(video: HTMLVideoElement): void {
  // Looks every half second while the video is in the document, still loading and without data.
  // Leaving the page, getting data or ending the load stops the timer; only a video left without a
  // usable source gets the error event.
  const timer = setInterval(() => {
    const { isConnected, networkState, readyState, NETWORK_LOADING, NETWORK_NO_SOURCE } = video;
    if (isConnected && networkState === NETWORK_LOADING && !readyState) return;
    clearInterval(timer);
    if (networkState === NETWORK_NO_SOURCE) video.dispatchEvent(new Event('error'));
  }, 500);
}

function frameVideo(video: HTMLVideoElement): void {
  // Also keeps a video from being framed twice, since framing turns `controls` off.
  if (!video.controls) return;
  // Has to be read before the move: `append` takes the video out of the document for a moment,
  // which pauses it.
  const isPlaying = !video.paused;
  const frame: Movable = document.createElement('media-controller');
  video.controls = false;
  video.slot = 'media';
  // The frame takes the video's place first, because `moveBefore` needs a frame that is already in
  // the document.
  video.before(frame);
  if (frame.moveBefore) frame.moveBefore(video, null);
  else frame.append(video);
  frame.insertAdjacentHTML('beforeend', controls);
  if (isPlaying && video.paused) video.play().catch(() => undefined);
  if (!video.readyState) tellFailure(video);
}
