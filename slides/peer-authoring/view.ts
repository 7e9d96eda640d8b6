/*
 * Lets learners upload a video, title it and share it, and lists the videos of others for
 * discussion. Requests go out through actions and their answers come back as events on playerBus,
 * so isAsking and isPosting decide whether an answer still concerns this slide. An uploaded video
 * is known only by its address until its title is posted, and that address is remembered so the
 * title can follow later. While a file is uploading, the slide does not count as satisfied.
 */
import { playerBus } from '@pellum/host';
import { closeButton } from '@pellum/slide/closeButton';
import { pace } from '@pellum/slide/motion';
import { SlideView } from '@pellum/slide/SlideView';
import { canPickMedia, PeerMediaActions } from '@pellum/social/PeerMediaActions';
import { VideoUpload } from '@pellum/social/VideoUpload';
import { escaped, markup } from '../markup/markup';
import type { PeerMediaItem, PeerMediaList } from '../messages';
import { listOf } from '../utilities';
import { peerAuthoringTemplate, peerMediaTemplate } from './template';
import './style.css';

/** Connections come back. Meanwhile nobody is held up. */
const retryTime = 8000;

/**
 * Each name is a js- class of the template without its prefix.
 */
type Part = 'upload-view' | 'content-view' | 'loading-view' | 'no-media-view' | 'upload' | 'upload-form';

/** Videos that learners share with the ones after them. */
export class PeerAuthoringView extends SlideView<'peer-authoring'> {
  protected readonly template = peerAuthoringTemplate;
  private readonly actions = new PeerMediaActions(this.options.lessonId, this.id);
  private readonly patience = this.timer();
  /**
   * The list is drawn from this, so a changed comment count is stored here too, or the next
   * drawing would lose it.
   */
  private items: PeerMediaItem[] = [];
  /**
   * True from the first request until an answer is taken, which makes a second answer to a
   * repeated request fall away.
   */
  private isAsking = false;
  private isPosting = false;
  private isUploading = false;
  /** Uploaded, but not shared yet: it has no title. */
  private address = (this.options.remembered as { address?: string } | undefined)?.address;

  /**
   * The cast checks nothing: a part absent from the template fails only where it is used.
   */
  private part(name: Part): HTMLElement {
    return this.find(`.js-${name}`) as HTMLElement;
  }

  private toggle(name: Part, isShown: boolean): void {
    this.part(name).classList.toggle('hidden', !isShown);
  }

  /**
   * The markup must exist before parts are looked up, and the bus listeners are in place before
   * ask sends the first request, so that no answer is missed.
   */
  override render(): void {
    super.render();
    const upload = new VideoUpload(
      this.actions,
      {
        onPreview: () => {
          this.isUploading = true;
          this.satisfy(false);
          this.showUpload();
        },
        onSuccess: (address) => {
          this.endUpload();
          this.askForTitle(address);
        },
        // The content view returns first, because the message is placed beside the upload button
        // inside it.
        onFailure: () => {
          this.endUpload();
          this.showContent();
          this.tellFailure(this.part('upload'));
        },
        onCancel: () => {
          this.endUpload();
          this.showContent();
        },
      },
      this.gone,
    );
    playerBus.on('GET_MEDIA_FOR_SLIDE_SUCCESS', (media) => this.take(media), this.gone);
    // Only lets the learner go on. isAsking stays true and the timer keeps running, so the next
    // try still follows.
    playerBus.on('GET_MEDIA_FOR_SLIDE_FAILURE', () => this.isAsking && this.satisfy(), this.gone);
    playerBus.on('POST_MEDIA_FOR_SLIDE_SUCCESS', (media) => this.onPosted(media), this.gone);
    playerBus.on('POST_MEDIA_FOR_SLIDE_FAILURE', () => this.onPostFailure(), this.gone);
    this.onTap('.js-upload', (button) => {
      this.find('.sharing-failed')?.remove();
      // A video that still lacks its title goes straight back to the form instead of being
      // uploaded again.
      if (this.address) this.askForTitle(this.address);
      else {
        button.classList.add('btn-upload--disabled');
        upload.start();
      }
    });
    // The address is kept, so the upload button leads back to the title form.
    this.onTap('.btn-close', () => this.showContent());
    this.onTap('.js-comment-button', (button) => this.discuss(button.closest('li')?.dataset.id));
    this.onEvent('submit', '.js-upload-form', (_, event) => {
      event.preventDefault();
      this.post();
    });
    // The video waits for its title, and the others can be watched meanwhile.
    this.part('upload-view').insertAdjacentHTML('beforeend', closeButton());
    this.toggle('loading-view', true);
    this.ask();
  }

  /** A learner who went on during the upload would lose their video. */
  protected override satisfy(isSatisfied = true): void {
    super.satisfy(isSatisfied && !this.isUploading);
  }

  /**
   * The flag has to fall first, since satisfy passes on false while it is set.
   */
  private endUpload(): void {
    this.isUploading = false;
    this.satisfy();
  }

  /** Asks until there is an answer. */
  private ask(): void {
    this.isAsking = true;
    this.actions.getMediaForSlide();
    // After eight seconds without an accepted answer the learner may go on, and the request is
    // repeated, with no limit on the tries.
    this.patience.set(retryTime, () => {
      this.satisfy();
      this.ask();
    });
  }

  private take({ items, openComment, videoId }: PeerMediaList): void {
    const media = listOf(items);
    // The answer to a slide that was left meanwhile.
    if (!this.isAsking || media.some(({ slideId }) => globalThis.__ && slideId && slideId !== this.id)) return;
    this.isAsking = false;
    this.patience.cancel();
    // The service holds only videos, and leaves out their type.
    this.items = media.map((item) => ({ ...item, type: item.type ?? 'video' }));
    this.toggle('loading-view', false);
    this.toggle('upload', canPickMedia());
    this.showItems();
    this.satisfy();
    if (!openComment) return;
    // Withdrawn before use, so that the comment opens once. discuss needs the list already drawn,
    // as it looks up the entry.
    this.actions.unsetAutoOpenComment();
    this.discuss(videoId);
  }

  private showItems(): void {
    const { config, i18n } = this.locals;
    const entries = this.items.map((item) => peerMediaTemplate({ item, obj: { image: item.url }, config, i18n }));
    this.draw(this.find('.js-item-list') as HTMLElement, markup`${entries}`);
    // There may be hundreds: what nobody plays is not loaded.
    for (const video of this.element.querySelectorAll('video')) video.preload = 'metadata';
    this.toggle('no-media-view', !this.items.length);
  }

  private entryOf(id: string | undefined): HTMLElement | undefined {
    // Comparing in script spares escaping the id for a selector. An undefined id would match a
    // picture, which has no data-id, so discuss checks the id as well.
    return [...this.element.querySelectorAll<HTMLElement>('.js-item-list > li')].find(
      ({ dataset }) => dataset.id === id,
    );
  }

  private discuss(id: string | undefined): void {
    const entry = this.entryOf(id);
    if (!entry || !id) return;
    for (const other of this.element.querySelectorAll('.selected')) other.classList.remove('selected');
    entry.classList.add('selected');
    entry.scrollIntoView({ behavior: pace(), block: 'start' });
    // Runs whenever a count is reported, so it looks up item and entry afresh. A count of 0 writes
    // 0 and brings back the plain icon.
    const onCount = (count: number) => {
      const item = this.items.find((one) => one.id === id);
      if (item) item.commentCount = count;
      // The list may have been drawn anew meanwhile.
      const shown = this.entryOf(id);
      shown?.querySelector('.js-video-comment-count')?.replaceChildren(String(count));
      const icon = shown?.querySelector('.js-comment-button .icon');
      icon?.classList.toggle('icon-chat-count', count > 0);
      icon?.classList.toggle('icon-chat', !count);
    };
    this.events.emit('discuss', { contentId: id, onCount });
  }

  private showUpload(): void {
    this.toggle('content-view', false);
    this.toggle('upload-view', true);
    // Without an address the view shows a running upload; with one it asks for the title.
    this.element.classList.toggle('is-uploading', !this.address);
    const key = this.address ? 'peer-authoring.upload-complete' : 'peer-authoring.uploading';
    this.find('.js-progress')?.replaceChildren(this.locals.i18n(key));
  }

  private showContent(): void {
    this.part('upload').classList.remove('btn-upload--disabled');
    this.toggle('upload-view', false);
    this.toggle('content-view', true);
    this.fit();
  }

  /**
   * Focus comes last, because a field in a hidden view cannot take it.
   */
  private askForTitle(address: string): void {
    this.address = address;
    this.remember({ address });
    this.showUpload();
    this.find('.js-title-input')?.focus();
  }

  private post(): void {
    const input = this.find<HTMLInputElement>('.js-title-input');
    const title = input?.value.trim();
    // A title of spaces is trimmed to nothing and counts as missing.
    if (!title) input?.focus();
    if (!title || !this.address || this.isPosting) return;
    this.isPosting = true;
    this.find('.sharing-failed')?.remove();
    this.find('.js-submit-button')?.setAttribute('disabled', '');
    this.actions.postMediaForSlide({ url: this.address, title });
  }

  private onPostFailure(): void {
    // The event does not say whose post failed, so isPosting decides. Address and title stay for
    // another try.
    if (this.isPosting) this.tellFailure(this.find('.js-submit-button') as HTMLElement);
    this.endPosting();
  }

  private tellFailure(button: HTMLElement): void {
    this.find('.sharing-failed')?.remove();
    const text = markup`<p class="sharing-failed text-md" role="alert">${escaped(this.i18n('social.failed'))}</p>`;
    button.insertAdjacentHTML('beforebegin', text);
    // The text says it already.
    this.refuse(button, '');
  }

  private endPosting(): void {
    this.isPosting = false;
    this.find('.js-submit-button')?.removeAttribute('disabled');
  }

  private onPosted(media: PeerMediaItem): void {
    // The address tells this learner's video from other posted ones. It may be cleared only after
    // this comparison.
    if (!this.isPosting || media.url !== this.address) return;
    this.endPosting();
    this.address = undefined;
    this.remember({});
    this.find<HTMLFormElement>('.js-upload-form')?.reset();
    this.items = [{ ...media, type: 'video' }, ...this.items];
    this.showItems();
    this.showContent();
    // The content view must be visible again before an entry in it can be scrolled to.
    this.entryOf(media.id)?.scrollIntoView({ behavior: pace(), block: 'center' });
  }
}
