import type { LessonConfiguration } from '@slides/lesson';
import type { PlayerContext } from '@slides/messages';
import { AppEventBus } from '@/core/eventBus';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { lessonDialogActions } from '../loadingDialog/actions';
import { LessonAssets } from './LessonAssets';
import { type HeaderMode, PellumBridge } from './PellumBridge';
import { listenToPlayer } from './playerEvents';
import { playerRegistry } from './playerRegistry';

/** Nobody who leaves waits longer than this for what the open slide still has to report. */
const LAST_REPORT_TIME = 1000;

/** One run of the lesson player. */
export abstract class PellumPlayer {
  protected readonly pellumBridge: PellumBridge;
  readonly pellumAssets: LessonAssets;
  private readonly closed = new AbortController();
  closing?: Promise<void>;
  private isReady = false;
  /** The last that was asked for. A player that still loads may have missed it. */
  headerMode?: HeaderMode;
  /** The learner went through the player's own way out. */
  protected hasExited = false;

  constructor(
    readonly id: string,
    configuration: LessonConfiguration,
    pellumVersion?: string,
    iframeParent: Element = document.body,
  ) {
    this.pellumBridge = new PellumBridge(iframeParent);
    this.pellumAssets = new LessonAssets(id, configuration, pellumVersion);
  }

  abstract getContextForPellum(): PlayerContext;

  private initializePlayer(): Promise<boolean> {
    const { signal } = this.closed;
    const exit = () => {
      this.hasExited ||= !this.closing;
      return this.close();
    };
    listenToPlayer(this.id, { completed: () => this.completed(), exit }, signal);
    for (const name of ['logout', 'logged-out-elsewhere', 'account-switch'] as const) {
      AppEventBus.on(name, () => this.close(true), signal);
    }
    return this.pellumBridge.openPellum(this.getContextForPellum(), this.pellumAssets.getUrl());
  }

  private async destroyPlayer(): Promise<void> {
    await this.pellumBridge.closePellum();
    this.closed.abort();
  }

  completed(): void {
    HostedWebviewUtils.triggerEvent('lessonCompleted');
  }

  /** Brings false when the learner left before the player was ready. */
  async open(): Promise<boolean> {
    __store.dispatch(lessonDialogActions.openLessonLoadingDialog(__l10n.t('loader.loading')));
    playerRegistry.setPlayer(this.id, this);
    try {
      this.isReady = await this.initializePlayer();
      return this.isReady;
    } catch (error) {
      Monitoring.captureEvent('Failed to initialize player', 'fatal', { error });
      await this.destroyPlayer();
      throw error;
    } finally {
      __store.dispatch(lessonDialogActions.closeLessonLoadingDialog());
    }
  }

  /** By the app's own menu: the player's "exit" ends the run. */
  leave(): void {
    if (this.isReady) this.pellumBridge.announceClose();
    setTimeout(() => this.close(), this.isReady ? LAST_REPORT_TIME : 0);
  }

  /** Several things end a run, and often at once: the first counts. */
  close(isSessionOver = false): Promise<void> {
    // After the back button, the open slide has no other moment to report.
    const hasMoreToSay = this.isReady && !this.hasExited && !isSessionOver;
    this.closing ??= hasMoreToSay ? this.pellumBridge.endPellum().then(() => this.end(false)) : this.end(isSessionOver);
    return this.closing;
  }

  protected async end(_isSessionOver: boolean): Promise<void> {
    await this.destroyPlayer();
    playerRegistry.deletePlayer(this);
  }

  goToPage(index: number): void {
    this.pellumBridge.goToPage(index);
  }

  toggleHeader(mode: HeaderMode): void {
    this.headerMode = mode;
    this.pellumBridge.toggleHeader(mode);
  }
}
