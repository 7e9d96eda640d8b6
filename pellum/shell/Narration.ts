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
  /** What the learner is asked to let them hear, and what comes when they don't. */
  private refused?: { tell: () => void; giveUp?: () => void };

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

  /** What has to be heard goes on when nothing else speaks any more. */
  private speak({ view, path, narration }: Telling): void {
    if (narration.can_not_be_skipped) {
      view.voice.speak(
        this,
        () => recordings.interrupt(path, true),
        () => recordings.interrupt(path, false),
      );
    } else view.voice.speak(this, () => this.stopCurrentNarration());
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
        view.onNarrationComplete();
        if (narration.progress_on_completion && !this.options.cms) view.leadOn();
      },
      onError: ({ name }) => {
        if (!isCurrent()) return;
        if (name === 'NotAllowedError' && !force) this.askAgain(view);
        else this.giveUp();
      },
    };
    const playOrAsk = (_error: unknown, isUnlocked: boolean) => {
      if (!force && !isUnlocked) return this.askAgain(view);
      this.events.emit('loading', true);
      this.speak(telling);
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
    const { view, narration } = this.telling;
    const { can_not_be_skipped } = narration;
    this.telling = undefined;
    view.voice.fallSilent(this);
    this.events.emit('loading', false);
    publish('narration-completed', { can_not_be_skipped });
  }

  private askAgain(view: SlideView): void {
    this.events.emit('loading', false);
    this.askForSound({ tell: () => this.playNarration(view, true), giveUp: () => this.giveUp() });
  }

  askForSound(refused: Narration['refused']): void {
    this.refused = refused;
    this.open();
  }

  private onNarrationAccept(): void {
    this.close();
    this.refused?.tell();
  }

  private onNarrationReject(): void {
    this.close();
    this.refused?.giveUp?.();
  }
}
