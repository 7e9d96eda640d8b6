import type { LessonConfiguration } from '@slides/lesson';
import { type PlayerContext, slidedeckEventPrefix } from '@slides/messages';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { lessonDialogActions } from '../loadingDialog/actions';
import { eventManager } from './eventManager';
import { LessonAssets } from './LessonAssets';
import { type HeaderMode, PellumBridge } from './PellumBridge';

const players = new Map<string, PellumPlayer>();

/** The players that run, by what they play. */
export const playerRegistry = {
  hasPlayer: (id: string) => players.has(id),
  getPlayer(id: string): PellumPlayer {
    const player = players.get(id);
    if (!player) throw new Error(`cannot find pellum lesson player for id: ${id}`);
    return player;
  },
  setPlayer: (id: string, player: PellumPlayer) => void players.set(id, player),
  deletePlayer: (id: string) => void players.delete(id),
};

/** One run of the lesson player. */
export abstract class PellumPlayer {
  protected readonly pellumBridge: PellumBridge;
  readonly pellumAssets: LessonAssets;
  private closing?: Promise<void>;

  constructor(
    readonly id: string,
    configuration: LessonConfiguration,
    pellumVersion?: string,
    iframeParent = 'body',
  ) {
    this.pellumBridge = new PellumBridge(iframeParent);
    this.pellumAssets = new LessonAssets(id, configuration, pellumVersion);
  }

  abstract getContextForPellum(): PlayerContext;

  /** By name, what ends or completes the run. */
  private get handlers(): Record<string, () => void> {
    const prefix = slidedeckEventPrefix(this.id);
    const closeWithSession = () => void this.close(true);
    return {
      [`${prefix}:completed`]: () => this.completed(),
      [`${prefix}:exit`]: () => void this.close(),
      logout: closeWithSession,
      'logged-out-elsewhere': closeWithSession,
      'account-switch': closeWithSession,
    };
  }

  private initializePlayer(): Promise<boolean> {
    for (const [name, handler] of Object.entries(this.handlers)) eventManager.listenTo(name, handler);
    return this.pellumBridge.openPellum(this.getContextForPellum(), this.pellumAssets.getUrl());
  }

  private async destroyPlayer(): Promise<void> {
    await this.pellumBridge.closePellum(this.id);
    for (const name of Object.keys(this.handlers)) eventManager.stopListening(name);
  }

  completed(): void {
    HostedWebviewUtils.triggerEvent('lessonCompleted');
  }

  /** Brings false when the learner left before the player was ready. */
  async open(): Promise<boolean> {
    __store.dispatch(lessonDialogActions.openLessonLoadingDialog(__l10n.t('loader.loading')));
    playerRegistry.setPlayer(this.id, this);
    try {
      return await this.initializePlayer();
    } catch (error) {
      Monitoring.captureEvent('Failed to initialize player', 'fatal', { error });
      await this.destroyPlayer();
      throw error;
    } finally {
      __store.dispatch(lessonDialogActions.closeLessonLoadingDialog());
    }
  }

  /** Several things end a run, and often at once: the first counts. */
  close(isSessionOver = false): Promise<void> {
    this.closing ??= this.end(isSessionOver);
    return this.closing;
  }

  protected async end(_isSessionOver: boolean): Promise<void> {
    await this.destroyPlayer();
    if (players.get(this.id) === this) playerRegistry.deletePlayer(this.id);
  }

  goToPage(index: number): void {
    this.pellumBridge.goToPage(index);
  }

  toggleHeader(mode: HeaderMode): void {
    this.pellumBridge.toggleHeader(mode);
  }
}
