import type { NarrationSettings } from '@slides/lesson';
import { publish } from '../host';
import type { ShellStartOptions } from '../lesson/shellOptions';
import type { SlideView } from '../slide/SlideView';
import type { PlayOptions } from '../sound/commands';
import { recordings } from '../sound/sound';
import { Panel } from './Panel';

interface Telling {
  view: SlideView;
  narration: NarrationSettings;
  path: string;
}

/** Plays what is told on a slide, and asks for permission where the browser wants a touch first. */
export class Narration extends Panel<{ loading: boolean }> {
  /** What is being told, from its announcement to its end. */
  private telling?: Telling;
  private readonly start = this.timer();

  constructor(
    popup: HTMLElement,
    private readonly options: ShellStartOptions,
  ) {
    super(popup);
    this.onTap('.btn-yes', () => this.onNarrationAccept());
    this.onTap('.btn-no', () => this.onNarrationReject());
  }

  playNarration(view: SlideView, force = false): void {
    this.stopCurrentNarration();
    const { narration } = view.data;
    const path = narration?.audio_file;
    if (!path || this.options.withoutNarration || view.options.withoutNarration) return;
    const telling = { view, narration, path };
    this.telling = telling;
    publish('narration-started', { can_not_be_skipped: narration.can_not_be_skipped });
    if (narration.can_not_be_skipped) {
      view.setState('narration');
      view.onNarrationProgress(0);
    }
    this.start.set(100, () => this.tell(telling, force));
  }

  /** The slide is told that its narration has stopped, but does not move on. */
  stopCurrentNarration(): void {
    this.start.cancel();
    if (this.telling) recordings.stop(this.telling.path);
    this.close();
    this.end();
  }

  /** Something else speaks: nobody understands two voices. What has to be heard goes on. */
  giveWay(): void {
    if (this.telling && !this.telling.narration.can_not_be_skipped) this.stopCurrentNarration();
  }

  private tell(telling: Telling, force: boolean): void {
    const { view, path, narration } = telling;
    const isCurrent = () => this.telling === telling;
    const play: PlayOptions = {
      onProgress: (fraction) => {
        if (!isCurrent()) return;
        this.events.emit('loading', false);
        view.onNarrationProgress(fraction);
      },
      onComplete: () => {
        if (!isCurrent()) return;
        this.end();
        if (narration.progress_on_completion && !this.options.cms) view.next();
        else view.onNarrationComplete();
      },
      onError: ({ name }) => {
        if (!isCurrent()) return;
        if (name === 'NotAllowedError' && !force) this.askForSound();
        else this.giveUp();
      },
    };
    const playOrAsk = (_error: unknown, isUnlocked: boolean) => {
      if (!force && !isUnlocked) return this.askForSound();
      this.events.emit('loading', true);
      recordings.play(path, play);
    };
    if (recordings.firstSoundPlayed) recordings.firstSoundPlayed(playOrAsk);
    else playOrAsk(null, true);
  }

  /** A slide never waits for a narration that can't be heard. */
  private giveUp(): void {
    const view = this.telling?.view;
    this.end();
    view?.onNarrationComplete();
  }

  private end(): void {
    if (!this.telling) return;
    const { can_not_be_skipped } = this.telling.narration;
    this.telling = undefined;
    this.events.emit('loading', false);
    publish('narration-completed', { can_not_be_skipped });
  }

  private askForSound(): void {
    this.events.emit('loading', false);
    this.open();
  }

  private onNarrationAccept(): void {
    const view = this.telling?.view;
    this.close();
    if (view) this.playNarration(view, true);
  }

  private onNarrationReject(): void {
    this.close();
    this.giveUp();
  }
}
