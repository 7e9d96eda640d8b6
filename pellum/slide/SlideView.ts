import type { SlideData, SlideMetadata } from '@slides/lesson';
import type { PlayerShellConfig, SlideMarkupTemplate, SlideTemplateLocals } from '@slides/markup/locals';
import type { Markup } from '@slides/markup/markup';
import type { PlayerInteraction } from '@slides/messages';
import type { SlideDataOf, SlideTypeId } from '@slides/records';
import { doublePress, listOf } from '@slides/utilities';
import { introTime, View } from '../framework/View';
import { i18n } from '../phrases/PlayerI18n';
import { OneVoice } from '../sound/OneVoice';
import { keepDirections } from './directions';
import { type DragHandlers, followDrags, inputEnd, prepareGrip, type Stage } from './drag';
import { followFilms, replaceMissing } from './films';
import { fitContent } from './fitContent';
import { controlVideos, type Film, filmIn, followEmbedded, isHeard, playingFilms, silence } from './media';
import type { PackageRuns } from './PackageRun';
import { followPictures } from './pictures';
import { verdictText } from './verdict';

/** So many milliseconds after a press, what it takes away has gone, and the button that leads on is there. */
const leavingTime = 1000;

interface Tap {
  target: HTMLElement;
  event: PointerEvent;
}

function isDoubleTap(first: Tap, second: Tap): boolean {
  if (second.event.timeStamp - first.event.timeStamp >= doublePress.time) return false;
  const way = Math.hypot(second.event.clientX - first.event.clientX, second.event.clientY - first.event.clientY);
  // Keys press no place.
  return second.target === first.target || (second.event.detail > 0 && way < doublePress.reach);
}

/** "touched": the learner has done what the slide asks, and may go on. */
export type SlideState = 'intro' | 'narration' | 'prompt' | 'touched' | 'complete';

/** What the learner did. */
export interface SlideResult
  extends Pick<
    PlayerInteraction,
    | 'answerDetails'
    | 'game'
    | 'nb_stars_earned'
    | 'score'
    | 'isScormAttempt'
    | 'isAiccAttempt'
    | 'isRequiredForLessonCompletion'
    | 'isCompleted'
  > {
  /** Null where nothing was asked. Slides that bring a score of their own, as games do, leave it out. */
  isCorrect?: boolean | null;
  isTooSlow?: boolean;
}

/** Interface states by name; a text for `lightbox` is its colour. */
export type InterfaceStates = Record<string, boolean | string | null | undefined>;

export type ScrollPosition = 'top' | 'middle' | 'bottom';

/** A text that the learner writes on the whole screen. */
export interface TextInputRequest {
  prompt: string;
  value: string;
  /** The most characters it may have. */
  limit: number;
  /** So many have to be there before the slide leads on. */
  least: number;
  onDone: (text: string) => void;
}

/** Comments on something that a learner has made. */
export interface PeerDiscussion {
  contentId: string;
  /** How many there are. */
  onCount: (count: number) => void;
}

/** What can be kept. */
export type Stored = string | number | boolean | object;

interface SlideViewEvents {
  complete: SlideResult;
  /** What the learner gave as an answer where none is right or wrong. */
  'survey-complete': Stored;
  /** The slide is over; the next one's turn. */
  next: undefined;
  /** The learner leaves the lesson. */
  exit: undefined;
  /** What has happened, for those who can't see it. */
  say: string;
  ui: InterfaceStates;
  'text-input': TextInputRequest;
  discuss: PeerDiscussion;
  /** What the slide wants to know the next time it is shown. */
  remember: Stored;
  /** The browser wants a touch before it lets the slide be heard. `tell` tries again. */
  'sound-refused': { tell: () => void };
  'video-play': undefined;
  'video-pause': undefined;
}

export interface SlideViewOptions<Data = SlideData> {
  id: string;
  name?: string | number;
  type: string;
  data: Data;
  metadata: SlideMetadata<Markup>;
  lessonConfiguration: PlayerShellConfig;
  lessonId: string;
  withoutNarration?: boolean;
  /** Nothing but the closing card follows. */
  endsLesson?: boolean;
  /** Learners earn stars in this lesson. */
  hasStars?: boolean;
  /** What an earlier visit to the slide remembered. */
  remembered?: unknown;
  packages: PackageRuns;
}

/** The data of a slide type together with what all types share. */
export type DataOfSlide<Id extends SlideTypeId> = SlideData & SlideDataOf<Id>;

/**
 * One visit to a slide, from the moment it shows until the learner moves on; coming back begins another. A slide type
 * gives its template, and says when the learner has done what it asks.
 */
export abstract class SlideView<Id extends SlideTypeId = SlideTypeId, Extras = unknown>
  extends View<SlideViewEvents>
  implements Stage
{
  protected abstract readonly template: SlideMarkupTemplate<Id, Extras>;
  protected readonly i18n = i18n;
  readonly id: string;
  readonly data: DataOfSlide<Id>;
  readonly voice = new OneVoice();
  /** False where gestures cover the slide: its text then shrinks until all is in view. */
  protected readonly scrolls: boolean = true;
  /** The learner has to watch something before they may go on. */
  protected readonly awaitsFilms: boolean = false;
  /** Its author has left out what the learner would need. */
  protected isEmpty = false;
  private state?: SlideState;
  private isSatisfied = false;
  private isFinished = false;
  private hasReported = false;
  protected isResting = false;
  /** The slide is over by itself, and waits for a learner who has something else open. */
  private isLeadingOn = false;
  /** What played when the learner left for another app. */
  private interrupted?: Film[];
  private readonly leaving = this.timer();
  private readonly grips: [selector: string, handlers: DragHandlers][] = [];
  private readonly fitSteps: (() => void)[] = [];
  /** They look after the slide's pictures and videos, also after those that come later. */
  private keepers: (() => void)[] = [];
  fit = () => {};
  /** The slide has become longer or shorter while it was used: says whether there is more to scroll to. */
  protected showMore = () => {};

  constructor(
    element: HTMLElement,
    readonly options: SlideViewOptions<DataOfSlide<Id>>,
  ) {
    super(element);
    this.id = options.id;
    this.data = options.data;
    this.onTap('.btn-done', () => this.done());
    for (const type of ['play', 'timeupdate', 'volumechange'] as const) {
      this.onEvent(type, 'audio, video, iframe', (element) => this.listenTo(filmIn(element)));
    }
    this.onEvent('pause', 'audio, video, iframe', (element) => this.voice.fallSilent(filmIn(element)));
    this.onEvent('close', 'dialog', () => this.leadOnIfFree());
    this.onEvent('play', 'video, iframe', () => this.events.emit('video-play'));
    this.onEvent('pause', 'video, iframe', () => this.events.emit('video-pause'));
  }

  private listenTo(film: Film): void {
    if (isHeard(film)) this.voice.speak(film, () => film.pause());
    else this.voice.fallSilent(film);
  }

  /** Whether what the learner does counts now, by finger and by key alike. */
  get takesInput(): boolean {
    return this.state !== 'intro' && this.state !== 'complete';
  }

  /** Also where style sheets let fingers through, as under a drawing: keys and screen readers still press there. */
  override onTap(selector: string, handler: (target: HTMLElement, event: PointerEvent) => void): void {
    super.onTap(selector, (target, event) => {
      if (!this.takesInput) return;
      handler(target, event);
      // A press by key
      if (!event.detail) this.leaving.set(leavingTime, () => this.keepKeys());
    });
  }

  /**
   * For what the next tap takes back. Many people tap everything twice: the second half does nothing, also where the first
   * has brought something else under the finger.
   */
  onSingleTap(selector: string, handler: (target: HTMLElement, event: PointerEvent) => void): void {
    let last: Tap | undefined;
    this.onTap(selector, (target, event) => {
      const isSecondHalf = last !== undefined && isDoubleTap(last, { target, event });
      // The next tap begins anew. A key that is held down goes on pressing.
      last = isSecondHalf && event.detail ? undefined : { target, event };
      if (!isSecondHalf) handler(target, event);
    });
    // What another key has done in between, the next press is meant for.
    this.onEvent('keydown', '*', (_, { key }) => {
      if (key !== 'Enter' && key !== ' ') last = undefined;
    });
  }

  /** What was pressed may be gone: the keys go on where the slide does. */
  private keepKeys(): void {
    if (document.activeElement !== document.body || !document.hasFocus() || !this.takesInput) return;
    const next = this.state === 'touched' && this.find('.btn-done');
    (next || this.element).focus({ preventScroll: true });
  }

  /** Follows a finger, a pen or a mouse that moves a matching element, or moves over it. */
  onDrag(selector: string, handlers: DragHandlers): void {
    this.grips.push([selector, handlers]);
    this.prepareGrips();
    followDrags(this, selector, handlers);
  }

  private prepareGrips(): void {
    for (const [selector, handlers] of this.grips) {
      for (const grip of this.element.querySelectorAll<HTMLElement>(selector)) prepareGrip(grip, handlers);
    }
  }

  /** Takes out of the learner's hand what is being dragged. */
  protected endDrags(): void {
    if (!this.takesInput) this.element.dispatchEvent(new Event(inputEnd));
  }

  /** A list without which there is nothing to do, such as what is put in order. A slide that lacks it holds nobody. */
  protected needed<Item>(list: Item[] | undefined, atLeast = 1): Item[] {
    const items = listOf(list);
    this.isEmpty ||= items.length < atLeast;
    return items;
  }

  /** What the template needs beyond the slide's data. */
  protected extras(): Extras {
    return {} as Extras;
  }

  /** What is known of the slide beside its data. */
  protected get metadata(): SlideMetadata<Markup> {
    return this.options.metadata;
  }

  /** What every template gets: also the ones for parts that are drawn later. */
  protected get locals(): SlideTemplateLocals<Id, Extras> {
    const { data, metadata } = this;
    const shared = { config: this.options.lessonConfiguration, i18n, metadata };
    return { ...data, ...shared, ...this.extras() } as SlideTemplateLocals<Id, Extras>;
  }

  render(): void {
    this.element.innerHTML = this.template(this.locals);
    const onFit = () => {
      for (const step of this.fitSteps) step();
    };
    const show = (film: HTMLVideoElement, isThere: boolean) => this.showFilm(film, isThere);
    this.keepers = [
      followPictures(this.element, this.gone),
      followFilms(this.element, { areAwaited: this.awaitsFilms, show, gone: this.gone }),
      controlVideos(this.element, this.gone),
      followEmbedded(this.element, this.gone),
      () => keepDirections(this.element),
    ];
    this.lookAfterParts();
    const { fitAll, showMore } = fitContent(this.element, { scrolls: this.scrolls, gone: this.gone, onFit });
    this.fit = fitAll;
    this.showMore = showMore;
  }

  protected showFilm(film: HTMLVideoElement, isThere: boolean): void {
    replaceMissing(film, isThere);
  }

  /** For parts that have just come. */
  protected lookAfterParts(): void {
    for (const look of this.keepers) look();
    this.prepareGrips();
    for (const frame of this.element.querySelectorAll<HTMLIFrameElement>('iframe:not([title])')) {
      frame.title = String(this.options.name || document.title);
    }
  }

  /** Changes a part of the slide while it is on screen. */
  draw(part: HTMLElement, content: Markup): void {
    part.innerHTML = content;
    this.lookAfterParts();
    this.fit();
  }

  /** Calls back whenever everything has its place, at first and anew: for what depends on sizes and places. */
  onFit(step: () => void): void {
    this.fitSteps.push(step);
  }

  /** The slide is on screen. */
  show(): void {
    this.silenceClosed();
    this.setState('intro');
    this.timer().set(introTime, () => {
      if (this.state === 'intro') this.setState('prompt');
    });
  }

  /**
   * Whatever closes is inert from then on. So is the slide itself while the next one is awaited: what is embedded on it goes
   * on for that moment, since a package that began anew would report that.
   */
  private silenceClosed(): void {
    const observer = new MutationObserver((changes) => {
      const closed = changes.map(({ target }) => target as HTMLElement).filter((part) => part.matches('[inert]'));
      for (const part of closed) {
        if (part === this.element) this.pauseFilms();
        else silence(part);
      }
    });
    observer.observe(this.element, { subtree: true, attributeFilter: ['inert'] });
    this.gone.addEventListener('abort', () => observer.disconnect());
  }

  setState(state: SlideState): void {
    const next = state === 'prompt' && (this.isSatisfied || this.isEmpty) ? 'touched' : state;
    if (this.state) this.element.classList.remove(`state-${this.state}`);
    this.element.classList.add(`state-${next}`);
    this.state = next;
    this.endDrags();
  }

  /** The learner is elsewhere for a while: in the menu, or in another app. */
  rest(isResting: boolean): void {
    this.isResting = isResting;
    this.leadOnIfFree();
  }

  /** The learner is in another app, or back from it: what was playing goes on then. */
  setAway(isAway: boolean): void {
    if (isAway) {
      this.interrupted ??= playingFilms(this.element);
      for (const film of this.interrupted) film.pause();
      return;
    }
    for (const film of this.interrupted ?? []) film.play().catch(() => undefined);
    this.interrupted = undefined;
  }

  /** The learner leaves the slide or the lesson: what is reported now still counts. */
  conclude(): void {}

  /** A name for this visit in the learner's records, where the slide's own says too little. */
  getTrackingTitle(): string | undefined {
    return undefined;
  }

  /** The learner has done what the slide asks, or has taken it back. */
  protected satisfy(isSatisfied = true): void {
    this.isSatisfied = isSatisfied;
    if (this.state === 'prompt' || this.state === 'touched') this.setState('prompt');
  }

  /** The done button. */
  protected done(): void {
    this.next();
  }

  /** Reports what the learner did, once. */
  protected finish(result: SlideResult = { isCorrect: null }): void {
    if (this.isFinished) return;
    this.isFinished = true;
    this.hasReported = true;
    this.events.emit('complete', result);
  }

  /** The learner plays again: the next result is reported too. */
  protected beginAnew(): void {
    this.isFinished = false;
  }

  /** Keeps something for the learner's next visit: to the slide, or to the lesson on another day. */
  protected remember(state: Stored): void {
    this.options.remembered = state;
    this.events.emit('remember', state);
  }

  /** The slide is over without a press: it takes nothing away that the learner has open. */
  leadOn(): void {
    this.isLeadingOn = true;
    this.leadOnIfFree();
  }

  private leadOnIfFree(): void {
    if (!this.isLeadingOn || this.isResting || this.find('dialog[open]')) return;
    this.isLeadingOn = false;
    this.next();
  }

  next(): void {
    if (!this.hasReported) this.finish();
    this.events.emit('next');
  }

  /** Tells screen readers what a press has changed, where the states of what was pressed don't. */
  say(words: string): void {
    if (words) this.events.emit('say', words);
  }

  /** What the slide doesn't take: it shakes, and nothing has happened. */
  protected refuse(element: HTMLElement, words = verdictText(false)): void {
    this.say(words);
    element.classList.remove('show-incorrect');
    // The shake begins anew at each try.
    void element.offsetWidth;
    element.classList.add('show-incorrect');
  }

  onNarrationProgress(fraction: number): void {
    this.element.style.setProperty('--narration-progress', String(fraction));
  }

  onNarrationComplete(): void {
    if (this.state === 'narration') this.setState('prompt');
  }

  /** Whether the shell tells the learner how they did, with a button that moves on. */
  getsFeedback({ isCorrect }: SlideResult): boolean {
    return (
      typeof isCorrect === 'boolean' && Boolean(this.options.lessonConfiguration.hasAnswerFeedback && this.data.answer)
    );
  }

  private pauseFilms(): void {
    for (const film of playingFilms(this.element)) film.pause();
  }

  override destroy(): void {
    super.destroy();
    this.pauseFilms();
  }
}
