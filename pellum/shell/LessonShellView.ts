import type { Slide, SlideData } from '@slides/lesson';
import { markup } from '@slides/markup/markup';
import { pageIndicatorTemplate } from '@slides/markup/partials';
import type { CommentPage } from '@slides/messages';
import type { SlideViewClass } from '@slides/views';
import { openOutside, playerBus, publish } from '../host';
import type { LessonModel } from '../lesson/LessonModel';
import { createSession } from '../lesson/session';
import type { ShellOptions } from '../lesson/shellOptions';
import { i18n } from '../phrases/PlayerI18n';
import { keepReadable } from '../slide/readable';
import type { InterfaceStates, ScrollPosition, SlideResult, SlideView, Stored } from '../slide/SlideView';
import { SocialLearningView } from '../social/SocialLearningView';
import { socialViewTemplate } from '../social/templates';
import { recordings, sound } from '../sound/sound';
import { LessonHeaderView } from './LessonHeaderView';
import { LessonMenuView } from './LessonMenuView';
import { setGlobalStyles } from './lessonStyles';
import { Narration } from './Narration';
import { Panel } from './Panel';
import { SlideAnswerView } from './SlideAnswerView';
import { SlideSeriesView } from './SlideSeriesView';
import { Speech } from './Speech';
import { Stars } from './Stars';
import { TextInputView } from './TextInputView';
import {
  audioPopupTemplate,
  disconnectionWarningTemplate,
  lessonHeaderTemplate,
  lessonMenuTemplate,
  slidesBackgroundTemplate,
  slidesContainerTemplate,
  textInputTemplate,
} from './templates';
import { ViewTiming } from './ViewTiming';

/** For whoever works on a lesson: the address of each slide. */
function logMenu(slides: Slide[]): void {
  for (const [index, { name = '' }] of slides.entries()) {
    const line = `${String(name).padEnd(22)} ${location.origin}/#slide/${index + 1}`;
    console.log(`%cMENU %c${line}`, 'color: #2DB906', '');
  }
}

const shellTemplate = (options: ShellOptions) => {
  const locals = { ...options, i18n };
  return markup`
    <style id="custom-css"></style>
    ${slidesBackgroundTemplate(locals)}
    ${lessonHeaderTemplate(locals)}
    ${options.config.indicator !== false && pageIndicatorTemplate(locals)}
    ${slidesContainerTemplate(locals)}
    <div id="stars-available" aria-hidden="true"></div>
    <div id="stars-earned" aria-hidden="true"></div>
    <div id="speech" class="screen-reader" aria-live="polite"></div>
    <div id="slide-answer" role="dialog" aria-labelledby="slide-answer-title" aria-describedby="slide-answer-text slide-answer-takeaway" aria-hidden="true" inert></div>
    ${socialViewTemplate(locals)}
    ${textInputTemplate(locals)}
    ${lessonMenuTemplate(locals)}
    ${audioPopupTemplate(locals)}
    ${disconnectionWarningTemplate(locals)}`;
};

/** A phone this narrow has too little height for slides once it is turned. */
const isNarrowScreen = () => Math.min(screen.width, screen.height) <= 360;

/** These have room there. For all others the style sheet asks the learner to turn their phone. */
const TURNABLE = '.ui-video-active, .ui-fullscreen, .ui-text-input, .ui-flexible-height';

/** "videoActive" as "ui-video-active" */
const stateClass = (name: string) => `ui-${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}`;

function rootClasses({ config }: ShellOptions): string[] {
  const platform = (globalThis.__?.slidedeck.platform ?? '').toLowerCase();
  return [
    `direction-${config.direction ?? 'ltr'}`,
    ...(['ios', 'android'].includes(platform) ? [`device-${platform}`] : []),
    ...(location.search.includes('thumbnail=true') ? ['mode-screenshot'] : []),
  ];
}

/**
 * Enter and space press an element with the role of a button. Real buttons and custom elements handle these keys
 * themselves.
 */
function pressAsButton(element: HTMLElement, event: KeyboardEvent): void {
  if (element instanceof HTMLButtonElement || element.localName.includes('-') || !['Enter', ' '].includes(event.key))
    return;
  event.preventDefault();
  element.click();
}

/** So many milliseconds after the first change, what slides want to remember is sent to the host. */
const settlingTime = 1000;

/**
 * A host that only closes the player removes its frame within this time. After it, the learner is warned that the host
 * is gone.
 */
const warningTime = 500;

/** A lesson on screen: its slides, and everything around them. */
export class LessonShellView extends SlideSeriesView {
  private readonly session = createSession(globalThis.__);
  private readonly timing = new ViewTiming(this.session.sessionId);
  private readonly narration: Narration;
  private readonly stars: Stars;
  private readonly header: LessonHeaderView;
  private readonly lessonMenuView: LessonMenuView;
  private readonly slideAnswerView: SlideAnswerView;
  private readonly socialLearningView: SocialLearningView;
  private readonly textInputView: TextInputView;
  private readonly speech: Speech;
  /** The closing card shows, or the last slide is done. */
  private isAtEnd = false;
  private isCompleted = false;
  private hasLeft = false;
  private isAway = document.hidden;
  private isHeldUpright = false;
  /** The colour behind the slide, where it has one of its own. */
  private lightbox = '';
  private news: Record<string, Stored> = {};
  private readonly settling = this.timer();

  constructor(
    element: HTMLElement,
    options: ShellOptions,
    viewClasses: Map<string, SlideViewClass>,
    private readonly lesson: LessonModel,
  ) {
    super(element, options, viewClasses);
    element.removeAttribute('style');
    element.className = rootClasses(options).join(' ');
    element.innerHTML = shellTemplate(options);
    setGlobalStyles(element, options.config);
    document.title = options.title ?? '';
    this.narration = new Narration(this.part('#play-audio-popup'), options);
    this.stars = new Stars(element, options, this.session);
    this.header = new LessonHeaderView(this.part('#lesson-header'));
    this.lessonMenuView = new LessonMenuView(this.part('#lesson-menu'), options.config.isQuiz);
    this.slideAnswerView = new SlideAnswerView(this.part('#slide-answer'));
    this.socialLearningView = new SocialLearningView(this.part('#social-view'));
    this.textInputView = new TextInputView(this.part('#text-input-view'));
    this.speech = new Speech(this.part('#speech'));
    if (options.debug) logMenu(options.slides);
    if (options.config.soundDisabled) sound.disableSystemSounds();
    this.listen();
  }

  private part(selector: string): HTMLElement {
    return this.find(selector) as HTMLElement;
  }

  private listen(): void {
    const signal = this.gone;
    playerBus.on('subscribe:event:goToPage', (index) => this.goToPage(index), signal);
    playerBus.on('subscribe:event:new-star', (news) => this.stars.onNewStar(news, this.currentIndex ?? 0), signal);
    playerBus.on('subscribe:event:pause-tracking', () => this.setAway(true), signal);
    playerBus.on('subscribe:event:resume-tracking', () => this.setAway(false), signal);
    playerBus.on('subscribe:event:comment-loaded', (page) => this.onCommentLoad(page), signal);
    playerBus.on('ks-closed', () => this.onDisconnection(), signal);

    this.header.events.on('menu', () => {
      this.socialLearningView.close();
      this.lessonMenuView.open();
    });
    this.header.events.on('comments', () => this.openSocialLearning());
    this.header.events.on('skip', () => this.skipContent());
    this.lessonMenuView.events.on('back', () => this.goToPage((this.currentIndex ?? 0) - 1));
    this.lessonMenuView.events.on('restart', () => this.goToPage(0));
    this.lessonMenuView.events.on('exit', () => this.onExit());
    this.slideAnswerView.events.on('continue', () => this.onContinue());
    this.stars.events.on('say', (words) => this.speech.say(words));
    // The slide keeps that room until it has left, or it would sink back as it fades.
    this.slideAnswerView.onToggle = (isOpen) => {
      const { height } = this.slideAnswerView;
      if (isOpen) this.getCurrentSlide()?.element.style.setProperty('--answer-height', `${height}px`);
    };
    this.lessonMenuView.onToggle = () => this.restSlide();
    this.narration.onToggle = () => this.restSlide();
    this.socialLearningView.onToggle = (socialLearning) => {
      this.toggleUI({ socialLearning });
      this.restSlide();
    };
    this.textInputView.onToggle = (textInput) => {
      this.toggleUI({ textInput });
      this.restSlide();
    };
    this.narration.events.on('loading', (isLoading) => this.onLoadNarration(isLoading));

    this.onTap('.slide a, .slide area, #slide-answer a', (link, event) => this.openLink(link, event));
    // So does the page that an author's form leads to.
    this.onEvent('submit', '.slide form[action]', (form) => form.setAttribute('target', '_blank'));
    this.onEvent('keydown', '[role="button"]', pressAsButton);
    this.onEvent('scroll', '.slide *', (area) => this.onScroll(area));
    document.addEventListener(
      'fullscreenchange',
      () => this.toggleUI({ fullscreen: Boolean(document.fullscreenElement) }),
      { signal },
    );
    document.addEventListener('visibilitychange', () => this.setAway(document.hidden), { signal });
    // The host gives the keys to the player, which has its first slide by then.
    window.addEventListener('focus', () => document.activeElement === document.body && this.skipContent(), {
      signal,
      once: true,
    });
    // A page that the browser keeps comes back with its lesson.
    window.addEventListener('pagehide', ({ persisted }) => !persisted && this.onUnload(), { signal });
    // By then a host whose page goes as well no longer listens.
    const tellLast = () => {
      this.sendNews();
      this.timing.report();
    };
    window.addEventListener('beforeunload', tellLast, { signal });
  }

  protected follow(view: SlideView): void {
    view.events.on('complete', (result) => this.onComplete(view, result));
    view.events.on('survey-complete', (input) => this.surveyCompleted(view, input));
    view.events.on('next', () => !this.isAwaiting && this.next());
    view.events.on('exit', () => this.leave());
    view.events.on('say', (words) => this.speech.say(words));
    view.events.on('ui', (states) => this.toggleUI(states));
    view.events.on('remember', (state) => this.remember(view, state));
    view.events.on('text-input', (request) => this.textInputView.ask(view.id, request));
    view.events.on('discuss', (discussion) => this.socialLearningView.discuss(discussion));
    view.events.on('sound-refused', (refused) => this.narration.askForSound(refused));
    view.events.on('video-play', () => this.onVideoPlay());
    view.events.on('video-pause', () => this.onVideoPause());
  }

  /** The learner is in another app or tab, or back from it. The host says so, too, and on phones sometimes only the host. */
  private setAway(isAway: boolean): void {
    if (isAway === this.isAway) return;
    this.isAway = isAway;
    if (isAway) this.timing.pauseTracking();
    else this.timing.resumeTracking();
    recordings.rest(isAway);
    this.restSlide();
    // The slide may have had more to remember.
    if (isAway) this.sendNews();
  }

  /** No time runs out behind a panel, while the learner is away, or while they wait for another slide. Nothing leads on. */
  private restSlide(): void {
    const panels = [this.lessonMenuView, this.narration, this.socialLearningView, this.textInputView];
    this.getCurrentSlide()?.setAway(this.isAway);
    this.getCurrentSlide()?.rest(this.isAway || this.isAwaiting || panels.some(({ isOpen }) => isOpen));
  }

  protected onHideView(): void {
    this.getCurrentSlide()?.conclude();
    this.sendNews();
    this.narration.stopCurrentNarration();
    this.timing.stopTracking();
  }

  protected onAwaitPage({ id }: Slide): void {
    this.narration.stopCurrentNarration();
    this.restSlide();
    this.socialLearningView.setSlide(id);
  }

  protected onGoToPage(index: number, { id, data }: Slide): void {
    this.hasLeft = false;
    this.isAtEnd = false;
    this.stars.toggleStars(index);
    this.toggleUI({ lightbox: false, videoActive: false, isSocial: Boolean(data.socialLearning?.enabled) });
    this.hideAnswer();
    this.lessonMenuView.setPage(index);
    this.socialLearningView.setSlide(id);
    this.header.setSlide(id);
  }

  protected onShowView(view: SlideView): void {
    this.timing.startTracking(view);
    this.restSlide();
    if (!this.element.classList.contains('mode-screenshot')) this.narration.playNarration(view);
    this.element.classList.remove('scroll-top', 'scroll-middle', 'scroll-bottom');
    // At the closing card the lesson is completed, whichever way the learner leaves it.
    if (view.options.type === 'exit' && this.currentIndex === this.slides.length - 1) this.complete();
  }

  /** Draws the slide on screen anew. */
  protected redraw(): void {
    const index = this.currentIndex ?? 0;
    const slide = this.slides[index];
    if (!slide) return;
    this.stars.toggleStars(index);
    this.hideAnswer();
    const { withoutNarration } = this.getCurrentSlide()?.options ?? {};
    this.narration.playNarration(this.enterSlide(slide, index, withoutNarration));
  }

  protected hideAnswer(): void {
    this.slideAnswerView.toggle(false);
  }

  private next(): void {
    const index = this.currentIndex ?? 0;
    const slide = this.slides[index];
    publish('next-slide', { slideIndex: index });
    if (slide?.isLastSlide) {
      // The host counts the lesson as seen only when the last slide's "view" comes before "completed".
      this.onHideView();
      this.complete();
    }
    if (slide?.type === 'exit' || !this.slides[index + 1]) this.leave();
    else this.goToPage(index + 1);
  }

  /** A slide leads out of the lesson once, however often its button is tapped until the host has closed the player. */
  private leave(): void {
    if (this.hasLeft) return;
    this.hasLeft = true;
    const answers = this.isCompleted ? undefined : this.packages.ask();
    if (!answers) this.onExit();
    else this.awaitPackages(answers);
  }

  private async awaitPackages(answers: Promise<unknown>): Promise<void> {
    this.part('#lesson-slides').setAttribute('aria-busy', 'true');
    await answers;
    this.part('#lesson-slides').setAttribute('aria-busy', 'false');
    if (this.hasLeft && !this.gone.aborted) this.onExit();
  }

  /**
   * The host makes up the result of what it has heard by now, so packages are asked for their last word. One that the lesson
   * requires may still end, in a window of its own or because the learner goes back to it.
   */
  private async complete(): Promise<void> {
    this.isAtEnd = true;
    if (this.isCompleted) return;
    const answers = this.packages.ask();
    if (answers) await answers;
    if (this.isAtEnd && !this.packages.areAwaited) this.tellCompleted();
  }

  private tellCompleted(): void {
    if (this.isCompleted) return;
    this.isCompleted = true;
    publish('completed');
  }

  protected onComplete(view: SlideView, result: SlideResult): void {
    const { isCorrect, isTooSlow, answerDetails, ...details } = result;
    // The host scores by the first of the scores that it finds: games and packages bring theirs.
    const verdict = isCorrect === undefined ? {} : { correct: isCorrect };
    const { id, name, type, lessonId, metadata, lessonConfiguration } = view.options;
    const data: SlideData = view.data;
    this.lesson.processInteraction({
      lesson_id: lessonId,
      id,
      slide_id: id,
      name,
      type,
      slideData: data,
      ...verdict,
      tooSlow: isTooSlow,
      answerDetails,
      configuration: data.challenge_configuration,
      playedSound: true,
      attempt: this.session.attempt,
      metadata,
      duration: this.timing.calculateDuration(id),
      ...details,
    });
    publish('slide-completed', {
      isInteractive: typeof isCorrect === 'boolean',
      hasAnswerFeedback: Boolean(lessonConfiguration.hasAnswerFeedback),
      isCorrect: isCorrect === true,
    });
    if (view.getsFeedback(result)) this.showFeedback(data, isCorrect === true, isTooSlow);
    if (this.isAtEnd && !this.packages.areAwaited) this.tellCompleted();
  }

  private surveyCompleted({ id }: SlideView, user_input: unknown): void {
    const duration = this.timing.calculateDuration(id);
    const { attempt } = this.session;
    this.lesson.processInteraction({ survey: true, slide_id: id, user_input, attempt, duration });
  }

  private remember({ id }: SlideView, state: Stored): void {
    this.options.userState = { ...this.options.userState, [id]: state };
    this.news[id] = state;
    this.lesson.remember(id, state);
    this.settling.setOnce(settlingTime, () => this.sendNews());
  }

  /** The host keeps for the next opening what slides want to remember. It may end the player without a word. */
  private sendNews(): void {
    if (Object.keys(this.news).length) this.lesson.processInteraction({ isLessonUserState: true, state: this.news });
    this.news = {};
  }

  private showFeedback({ answer = {}, game }: SlideData, isCorrect: boolean, isTooSlow?: boolean): void {
    sound.play(isCorrect ? 'system:correct' : 'system:incorrect');
    const timerPrompt = game?.timer?.['out-of-time-prompt']?.trim() || i18n('slide-answer.times-up');
    this.slideAnswerView.render({ isCorrect, isTooSlow, timerPrompt, answer });
    this.slideAnswerView.toggle(true);
  }

  private onContinue(): void {
    this.hideAnswer();
    this.getCurrentSlide()?.next();
  }

  /** Interface states are "ui-" classes, to which the style sheet gives their looks. */
  private toggleUI(states: InterfaceStates): void {
    const { lightbox, minimal = lightbox } = states;
    if (lightbox !== undefined && lightbox !== null) {
      this.paintLightbox(lightbox === true ? '#111' : lightbox || '');
    }
    for (const [name, value] of Object.entries({ ...states, minimal })) {
      if (value !== undefined && value !== null) {
        this.element.classList.toggle(stateClass(name), Boolean(value));
      }
    }
    this.holdUpright(isNarrowScreen() && !this.element.matches(TURNABLE));
  }

  /** The host can keep a phone from turning. */
  private holdUpright(isHeld: boolean): void {
    if (isHeld === this.isHeldUpright) return;
    this.isHeldUpright = isHeld;
    publish(isHeld ? 'rotation-lock' : 'rotation-unlock');
  }

  /** It is the ground of all that is on the slide. */
  private paintLightbox(colour: string): void {
    if (colour === this.lightbox) return;
    this.lightbox = colour;
    this.part('#slides-lightbox-bg').style.backgroundColor = colour;
    const slide = this.getCurrentSlide()?.element;
    if (!slide) return;
    Object.assign(slide.style, { color: '', backgroundColor: colour });
    keepReadable(slide);
    slide.style.backgroundColor = '';
  }

  private onVideoPlay(): void {
    this.toggleUI({ videoActive: true });
    publish('video-play', {});
  }

  private onVideoPause(): void {
    this.toggleUI({ videoActive: false });
  }

  private openSocialLearning(): void {
    publish('social-view-clicked', { slideId: this.socialLearningView.slideId });
    this.socialLearningView.open();
  }

  private onCommentLoad(page: CommentPage): void {
    const { slideId, comments, total, hasMore } = page;
    if (slideId ? slideId !== this.socialLearningView.slideId : this.socialLearningView.takeDiscussion(page)) return;
    this.header.toggleCommentMark(total > 0);
    if (comments) this.socialLearningView.updateComments(comments, hasMore);
  }

  /** Links open outside the lesson, which goes on: also those of image maps and drawings. */
  private openLink(link: Element, event: Event): void {
    const address = link.getAttribute('href') ?? link.getAttributeNS('http://www.w3.org/1999/xlink', 'href');
    if (!address || address.startsWith('#')) return;
    event.preventDefault();
    openOutside(address);
  }

  private onLoadNarration(isLoading: boolean): void {
    this.element.classList.toggle('is-loading-narration', isLoading);
  }

  private onScroll(area: HTMLElement): void {
    const { scrollTop, scrollHeight, clientHeight } = area;
    // Only what the learner reads: not a strip that moves sideways, nor the slide that is just leaving.
    if (scrollHeight <= clientHeight || !area.closest('.slide.active')) return;
    const isAtBottom = scrollTop + clientHeight >= scrollHeight - 1;
    const position: ScrollPosition = scrollTop <= 0 ? 'top' : isAtBottom ? 'bottom' : 'middle';
    this.element.classList.remove('scroll-top', 'scroll-middle', 'scroll-bottom');
    this.element.classList.add(`scroll-${position}`);
  }

  /** The lesson ends for the host. A learner who leaves in the middle of a package goes on there next time. */
  private end(): void {
    this.onHideView();
    if (this.isAtEnd && !this.packages.isAwaited(this.getCurrentSlide()?.id ?? '')) this.tellCompleted();
    publish('exit', {});
  }

  /** The learner leaves, or the page does. */
  private onExit(): void {
    this.end();
    if (!this.options.scorm || !this.options.config.hasScormExitButton) return;
    try {
      window.top?.close();
    } catch (error) {
      console.error('error when closing window:', error);
    }
  }

  private onUnload(): void {
    publish('lesson-closed', {});
    publish('lesson-unload', {});
    this.onExit();
  }

  /**
   * The host is gone, so nothing that the learner does from now on is kept: a warning says so. A host that closes the
   * player also removes its frame, and the warning with it.
   */
  private onDisconnection(): void {
    this.end();
    this.getCurrentSlide()?.destroy();
    this.timer().set(warningTime, () => new Panel(this.part('#disconnection-warning')).open());
  }

  override destroy(): void {
    this.narration.stopCurrentNarration();
    recordings.rest(false);
    const { narration, stars, header, lessonMenuView, slideAnswerView, socialLearningView, textInputView, speech } =
      this;
    const parts = [
      narration,
      stars,
      header,
      lessonMenuView,
      slideAnswerView,
      socialLearningView,
      textInputView,
      speech,
    ];
    for (const part of parts) part.destroy();
    super.destroy();
  }
}
