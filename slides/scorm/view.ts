import { PackageView } from '@pellum/slide/PackageView';
import { packageFolder, readManifest, type ScormChapter } from './manifest';
import { ScormRun } from './run';
import { type FrameRights, scormTemplate } from './template';

/**
 * Packages find their run-time in the page around them, which only a page of the same origin may look at. They ask
 * learners things in dialogs, and open pages and files beside them.
 */
const rights =
  'allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-downloads';

/** Many packages end with each of their pages. If another one follows, it begins within this time after it is there. */
const followingTime = 1000;

/** Gathers the windows that the page in a frame opens, or a page in its own frames. */
function followWindows(frame: HTMLIFrameElement, opened: Set<Window>): void {
  const { contentDocument } = frame;
  const page = contentDocument?.defaultView;
  if (!page) return;
  const open = page.open.bind(page);
  page.open = (...target) => {
    const own = open(...target);
    if (own) opened.add(own);
    return own;
  };
  for (const inner of contentDocument.querySelectorAll<HTMLIFrameElement>('iframe, frame'))
    followWindows(inner, opened);
  contentDocument.addEventListener('load', ({ target }) => followWindows(target as HTMLIFrameElement, opened), true);
}

export class ScormView extends PackageView<'scorm', FrameRights> {
  protected readonly template = scormTemplate;
  protected readonly attemptKey = 'isScormAttempt';
  protected readonly run = this.options.packages.of(
    this.id,
    this.isRequired,
    (over) => new ScormRun(this.options.remembered, over),
  );
  private readonly following = this.timer();
  private isLoading = false;

  protected override extras() {
    return { allowedSandboxedFeatures: rights };
  }

  protected async open(): Promise<void> {
    try {
      if (!this.run.chapters.length) this.run.chapters = await this.readPackage();
      const chapter = this.hasEnded ? undefined : this.run.open();
      if (chapter) await this.launch(chapter);
    } catch (error) {
      if (!this.gone.aborted) this.fail(error);
    }
  }

  private async readPackage(): Promise<ScormChapter[]> {
    const folder = packageFolder(this.data.package ?? '', document.baseURI);
    if (!/^https?:$/.test(folder.protocol)) throw new Error('The package has no address');
    const answer = await fetch(new URL('imsmanifest.xml', folder), { signal: this.gone });
    if (!answer.ok) throw new Error(`The package's manifest is missing: ${answer.status}`);
    return readManifest(await answer.text(), folder);
  }

  private async launch({ address, isAsset }: ScormChapter): Promise<void> {
    this.isLoading = true;
    // Browsers show no document in a frame that forbids anything, as the player's own does.
    if (/\.pdf$/i.test(address.pathname)) this.openOutside(address.href);
    else if (!(await this.showPage(address))) return;
    if (isAsset) this.run.completeAsset();
  }

  protected override onPage(): void {
    super.onPage();
    this.isLoading = false;
    // The page may have led to another site.
    this.frame.contentDocument?.defaultView?.addEventListener('beforeunload', () => {
      this.isLoading = true;
    });
    followWindows(this.frame, this.run.windows);
  }

  override onNews(isFinished?: boolean): void {
    super.onNews();
    if (this.hasEnded) return;
    if (this.run.isChapterOver) this.offerWayOn();
    if (isFinished) this.awaitPage();
  }

  private awaitPage(isOnItsWay = false): void {
    this.following.set(followingTime, async () => {
      if (this.run.isRunning || this.hasEnded || this.isMissing) return;
      if (!this.isLoading) this.goOn();
      else if (isOnItsWay || (await this.findPage())) this.awaitPage(true);
    });
  }

  /** The package has ended by itself. Where the slide has a button, learners look at the end for as long as they like. */
  private goOn(): void {
    if (this.position !== 'None') {
      if (this.run.isThrough) this.run.settle();
      return;
    }
    if (!this.isPaused) this.run.settle();
    if (this.run.leadsOn) this.leave();
    else this.leadOn();
  }

  protected override leave(): void {
    this.endSession(true);
    if (!this.run.leadsOn) {
      super.leave();
      return;
    }
    this.hasEnded = false;
    this.placeButton(this.position);
    this.openNext();
  }

  /** The browser may end the page while the learner is elsewhere. */
  override setAway(isAway: boolean): void {
    super.setAway(isAway);
    if (isAway) this.run.keep();
  }

  override conclude(): void {
    if (!this.hasEnded) this.endSession(this.position === 'None');
  }

  /** Learners come back to what isn't over. What a package hasn't said as it is closed, only the slide's own button settles. */
  private endSession(isSettled: boolean): void {
    // As its page closes, any package may say that it goes on.
    const { isPaused } = this;
    super.conclude();
    if (isSettled && !isPaused && !this.isMissing) this.run.settle();
    else this.run.keep();
  }
}
