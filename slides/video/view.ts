import { MediaView } from '@pellum/slide/MediaView';
import { type Skipping, videoTemplate } from './template';
import './style.css';

export class VideoView extends MediaView<'video', Skipping> {
  protected readonly template = videoTemplate;

  protected override extras() {
    return { url: this.source, continueBtnText: this.skipText };
  }

  /** The streaming rendition where it is wanted and this browser can play it, and else the file. */
  private get source(): string | undefined {
    const { stream, streamUrl, url } = this.data;
    const canStream = document.createElement('video').canPlayType('application/vnd.apple.mpegurl') !== '';
    return stream && streamUrl && canStream ? streamUrl : url;
  }

  /** The file plays where the stream does not. */
  protected override onError(): void {
    const { stream, streamUrl, url } = this.data;
    const source = this.find('video source');
    const isStream = stream && streamUrl !== url && source?.getAttribute('src') === streamUrl;
    if (!isStream || !url || !source) {
      super.onError();
      return;
    }
    const video = this.find('video') as HTMLVideoElement;
    const { paused, currentTime } = video;
    source.setAttribute('src', url);
    video.load();
    video.currentTime = currentTime;
    if (!paused) video.play().catch(() => undefined);
  }

  override show(): void {
    super.show();
    // Where the browser wants a touch first, the controls are there.
    if (this.data.autoplay)
      this.find<HTMLVideoElement>('video')
        ?.play()
        .catch(() => undefined);
  }
}
