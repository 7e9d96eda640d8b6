import {
  type CommentPage,
  createPlayerMessage,
  type HostEvents,
  type PayloadOf,
  type PlayerContext,
  type StarNews,
} from '@slides/messages';
import { actionDialogActions } from '@/core/config/actionDialog';
import { externalLinks } from '@/core/device/externalLinks';
import { haptics } from '@/core/device/haptics';
import { platform } from '@/core/device/platform';
import { screenOrientation } from '@/core/device/screenOrientation';
import { WakeLock } from '@/core/device/wakeLock';
import { AppEventBus } from '@/core/eventBus';
import { HostedWebviewUtils } from '@/core/hostingPage';
import type { Action } from '@/core/store/actions';
import { __store } from '@/core/store/createAppStore';
import { PeerAuthoringBridge } from '../peerMedia/PeerAuthoringBridge';
import { pellumActions } from './actions';
import { createCompanions } from './companions';
import { IFrameBridge } from './IFrameBridge';
import { listenToPlayer, type PlayerListeners } from './playerEvents';
import { pellumSelectors } from './selectors';
import { UnsentWords } from './UnsentWords';

declare module '@/core/eventBus' {
  /** What the rest of the app tells the open player. */
  interface AppEvents {
    'comment-loaded': CommentPage;
    'nomore-comments': undefined;
    'error-sl': HostEvents['subscribe:event:error-sl'];
    'new-star': StarNews;
  }
}

const READY_TIME = 120_000;

export type HeaderMode = 'mobile' | 'desktop';

const dispatch = (action: Action) => __store.dispatch(action);

/** A phone is turned by its learner; in a pane beside others, turning would turn those too. */
const followsRotation = () => !__router.isSplitViewLayout(__router.getMain().routeName) && platform.isMobile();

/** The app's end of one open player. */
export class PellumBridge {
  readonly iFrameBridge: IFrameBridge;
  private readonly peerAuthoringBridge = new PeerAuthoringBridge();
  private readonly companions = [this.peerAuthoringBridge, ...createCompanions()];
  private readonly closed = new AbortController();
  private isOpen = false;
  private hasLockedRotation = false;
  /** Ends an opening that nobody waits for any more. */
  private abandon: () => void = () => undefined;

  constructor(iframeParent: Element) {
    this.iFrameBridge = new IFrameBridge(iframeParent);
  }

  private send<Name extends keyof HostEvents>(event: Name, ...payload: PayloadOf<HostEvents, Name>): void {
    this.iFrameBridge.sendMessage(createPlayerMessage(event, ...payload));
  }

  private readonly playerHandlers: PlayerListeners = {
    'narration-started': ({ can_not_be_skipped }) => can_not_be_skipped && dispatch(pellumActions.disableNavigation()),
    'narration-completed': ({ can_not_be_skipped }) => can_not_be_skipped && dispatch(pellumActions.enableNavigation()),
    'go-to-page': ({ value }) => dispatch(pellumActions.setSlideIndex(value)),
    'slide-completed': ({ isInteractive, hasAnswerFeedback, isCorrect }) => {
      if (isInteractive && hasAnswerFeedback) haptics.notification(isCorrect ? 'success' : 'error');
      HostedWebviewUtils.triggerEvent('slideCompleted');
    },
    // Going back in a lesson takes nothing back.
    'next-slide': ({ slideIndex = -1 }) =>
      slideIndex > pellumSelectors.getLastCompletedSlideIndex(__store.getState()) &&
      dispatch(pellumActions.setLastCompletedSlideIndex(slideIndex)),
    'slide-rendered': () => HostedWebviewUtils.triggerEvent('slideRendered'),
    'lesson-unload': () => {
      if (!this.isOpen) return;
      const [message, confirm] = [__l10n.t('course.lesson.closed'), __l10n.t('course.lesson.restart')];
      dispatch(actionDialogActions.openActionDialog('', message, confirm));
    },
    // The lesson goes on where the learner is, with the new player.
    'player-replaced': () => {
      const [message, confirm] = [__l10n.t('error-boundary.message'), __l10n.t('common.retry')];
      dispatch(actionDialogActions.openActionDialog('', message, confirm, () => location.reload()));
    },
    'open-menu': () => dispatch(pellumActions.setIsOpenMenu(true)),
    'rotation-lock': () => {
      if (!followsRotation()) return;
      this.hasLockedRotation = true;
      screenOrientation.lockToPortrait();
    },
    'rotation-unlock': () => this.unlockRotation(),
    'url-open': ({ url }) => externalLinks.openExternalUrl(url),
    'scroll-to-top': () => window.scrollTo(0, 0),
  };

  private listenToApp(signal: AbortSignal): void {
    AppEventBus.on('pause-tracking', () => this.send('subscribe:event:pause-tracking', {}), signal);
    AppEventBus.on('resume-tracking', () => this.send('subscribe:event:resume-tracking', {}), signal);
    AppEventBus.on('comment-loaded', (page) => this.send('subscribe:event:comment-loaded', page), signal);
    AppEventBus.on('nomore-comments', () => this.send('subscribe:event:nomore-comments'), signal);
    AppEventBus.on('error-sl', (error) => this.send('subscribe:event:error-sl', error), signal);
  }

  private unlockRotation(): void {
    if (!this.hasLockedRotation) return;
    this.hasLockedRotation = false;
    screenOrientation.unlock();
  }

  /** Resolves with true when the player takes orders, and with false when it was closed before. */
  async openPellum(context: PlayerContext, url: string): Promise<boolean> {
    const { id } = context.slidedeck;
    const { signal } = this.closed;
    const unsentWords = new UnsentWords(id);
    let timer: ReturnType<typeof setTimeout> | undefined;
    this.isOpen = true;
    const ready = new Promise<boolean>((resolve, reject) => {
      this.abandon = () => resolve(false);
      timer = setTimeout(() => reject(new Error('timeout to open pellum iframe')), READY_TIME);
      listenToPlayer(id, { 'pellum-ready': () => resolve(true) }, signal);
    });
    const handOver = () => this.send('player-context', context);
    // Without a line, browsers put a page of their own into the frame.
    const stopWatching = AppEventBus.on('line-back', () => this.iFrameBridge.reload(handOver));
    const open = async () => {
      await this.iFrameBridge.createIframe(url);
      if (!this.isOpen) return;
      listenToPlayer(id, this.playerHandlers, signal);
      listenToPlayer(id, { 'write-words': (news) => unsentWords.write(news) }, signal);
      this.listenToApp(signal);
      for (const companion of this.companions) companion.activate(this.iFrameBridge, id);
      handOver();
      // The lesson opens also if the screen can't be kept on.
      await WakeLock.acquireWakeLock(false).catch(() => undefined);
    };
    try {
      const isReady = await Promise.race([ready, open().then(() => ready)]);
      if (isReady) {
        this.iFrameBridge.focus();
        HostedWebviewUtils.triggerEvent('lessonLoaded');
      }
      return isReady;
    } finally {
      clearTimeout(timer);
      stopWatching();
    }
  }

  /** Ends the player where it stands. Resolves when the open slide has reported. */
  endPellum(): Promise<void> {
    this.isOpen = false;
    return this.iFrameBridge.removeIframe();
  }

  async closePellum(): Promise<void> {
    this.isOpen = false;
    this.abandon();
    await WakeLock.releaseWakeLock().catch(() => undefined);
    for (const companion of this.companions) companion.deactivate();
    this.iFrameBridge.destroyIframe();
    this.closed.abort();
    // Resets what the player may have switched off, which would otherwise stay off in the next lesson.
    dispatch(pellumActions.enableNavigation());
    dispatch(pellumActions.setIsOpenMenu(false));
    this.unlockRotation();
  }

  /** The player ends its slide, and answers with "exit". Nobody sees how: some of its versions warn of a page that goes. */
  announceClose(): void {
    this.iFrameBridge.hide();
    this.send('ks-closed');
  }

  registerStarListener(): void {
    AppEventBus.on('new-star', (news) => this.send('subscribe:event:new-star', news), this.closed.signal);
  }

  goToPage(index: number): void {
    this.send('subscribe:event:goToPage', index);
  }

  /** On a phone the player has its own header; beside the app's list of slides it needs none. */
  toggleHeader(mode: HeaderMode): void {
    const isShown = mode === 'mobile';
    this.send('subscribe:event:toggle-page-count', isShown);
    this.send('subscribe:event:toggle-title', isShown);
    this.send('subscribe:event:toggle-nav-btn', isShown);
    this.send('subscribe:event:toggle-open-menu-externally', isShown);
  }
}
