import type { SlideData } from '@slides/lesson';
import { markup } from '@slides/markup/markup';
import { pageIndicatorTemplate } from '@slides/markup/partials';
import type { SlideViewClass } from '@slides/views';
import { playerBus, publish } from '../host';
import type { LessonModel } from '../lesson/LessonModel';
import { createSession } from '../lesson/session';
import type { ShellOptions } from '../lesson/shellOptions';
import { i18n } from '../phrases/PlayerI18n';
import type { InterfaceStates, ScrollPosition, SlideResult, SlideView } from '../slide/SlideView';
import { sound } from '../sound/sound';
import { LessonMenuView } from './LessonMenuView';
import { setGlobalStyles } from './lessonStyles';
import { Narration } from './Narration';
import { SlideAnswerView } from './SlideAnswerView';
import { SlideSeriesView } from './SlideSeriesView';
import { Stars } from './Stars';
import {
  audioPopupTemplate,
  disconnectionWarningTemplate,
  lessonHeaderTemplate,
  lessonMenuTemplate,
  slidesBackgroundTemplate,
  slidesContainerTemplate,
} from './templates';
import { ViewTiming } from './ViewTiming';

const shellTemplate = (options: ShellOptions) => {
  const locals = { ...options, i18n };
  return markup`
    <style id="custom-css"></style>
    ${slidesBackgroundTemplate(locals)}
    ${lessonHeaderTemplate(locals)}
    ${options.config.indicator !== false && pageIndicatorTemplate(locals)}
    ${slidesContainerTemplate(locals)}
    <div id="stars-available"></div>
    <div id="stars-earned" role="alert"></div>
    <div id="slide-answer" role="dialog" aria-labelledby="slide-answer-title" aria-hidden="true" inert></div>
    ${lessonMenuTemplate(locals)}
    ${audioPopupTemplate(locals)}
    ${disconnectionWarningTemplate(locals)}`;
};

const hyphenated = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

function rootClasses({ config }: ShellOptions): string[] {
  const platform = (globalThis.__?.slidedeck.platform ?? '').toLowerCase();
  return [
    `direction-${config.direction ?? 'ltr'}`,
    ...(['ios', 'android'].includes(platform) ? [`device-${platform}`] : []),
    ...(location.search.includes('thumbnail=true') ? ['mode-screenshot'] : []),
  ];
}

/** Elements that only say that they are buttons get a button's keys. */
function pressAsButton(element: HTMLElement, event: KeyboardEvent): void {
  if (element instanceof HTMLButtonElement || !['Enter', ' '].includes(event.key)) return;
  event.preventDefault();
  element.click();
}

/** A lesson on screen: its slides, and everything around them. */
export class LessonShellView extends SlideSeriesView {
  private readonly session = createSession(globalThis.__);
  private readonly timing = new ViewTiming(this.session.sessionId);
  private readonly narration: Narration;
  private readonly stars: Stars;
  private readonly lessonMenuView: LessonMenuView;
  private readonly slideAnswerView: SlideAnswerView;
  private shouldOpenMenuExternally = false;
  private isCompleted = false;

  constructor(
    element: HTMLElement,
    options: ShellOptions,
    viewClasses: Map<string, SlideViewClass>,
    private readonly lesson: LessonModel,
  ) {
    super(element, options, viewClasses);
    element.className = rootClasses(options).join(' ');
    element.innerHTML = shellTemplate(options);
    setGlobalStyles(element, options.config);
    this.narration = new Narration(this.part('#play-audio-popup'), options);
    this.stars = new Stars(element, options, this.session);
    this.lessonMenuView = new LessonMenuView(this.part('#lesson-menu'), options.config.isQuiz);
    this.slideAnswerView = new SlideAnswerView(this.part('#slide-answer'));
    this.listen();
  }

  private part(selector: string): HTMLElement {
    return this.find(selector) as HTMLElement;
  }

  private listen(): void {
    const signal = this.gone;
    playerBus.on('subscribe:event:goToPage', (index) => this.goToPage(index), signal);
    playerBus.on('subscribe:event:toggle-page-count', (isShown) => this.toggleHeaderPageCount(isShown), signal);
    playerBus.on('subscribe:event:toggle-title', (isShown) => this.toggleHeaderTitle(isShown), signal);
    playerBus.on('subscribe:event:toggle-nav-btn', (isShown) => this.toggleNavBtn(isShown), signal);
    playerBus.on('subscribe:event:toggle-open-menu-externally', (flag) => this.toggleOpenMenuExternally(flag), signal);
    playerBus.on('subscribe:event:new-star', (news) => this.stars.onNewStar(news, this.currentIndex ?? 0), signal);
    playerBus.on('subscribe:event:pause-tracking', () => this.timing.pauseTracking(), signal);
    playerBus.on('subscribe:event:resume-tracking', () => this.timing.resumeTracking(), signal);
    playerBus.on('ks-closed', () => this.onDisconnection(), signal);

    this.lessonMenuView.events.on('back', () => this.goToPage((this.currentIndex ?? 0) - 1));
    this.lessonMenuView.events.on('restart', () => this.goToPage(0));
    this.lessonMenuView.events.on('exit', () => this.onExit());
    this.slideAnswerView.events.on('continue', () => this.onContinue());
    this.narration.events.on('loading', (isLoading) => this.onLoadNarration(isLoading));

    this.onTap('#lesson-header-nav-menu-btn', () => this.openMenu());
    this.onTap('#skip-content', () => this.skipContent());
    this.onTap('.slide a[href], #slide-answer a[href]', (link, event) =>
      this.openLink(link as HTMLAnchorElement, event),
    );
    this.onEvent('keydown', '[role="button"]', pressAsButton);
    this.onEvent('scroll', '.slide *', (area) => this.onScroll(area));
    document.addEventListener(
      'fullscreenchange',
      () => this.toggleUI({ fullscreen: Boolean(document.fullscreenElement) }),
      { signal },
    );
    window.addEventListener('pagehide', () => this.onUnload(), { signal });
  }

  protected follow(view: SlideView): void {
    view.events.on('complete', (result) => this.onComplete(view, result));
    view.events.on('next', () => this.next());
    view.events.on('exit', () => this.onExit());
    view.events.on('ui', (states) => this.toggleUI(states));
    view.events.on('video-play', () => this.onVideoPlay());
    view.events.on('video-pause', () => this.onVideoPause());
  }

  protected onHideView(): void {
    this.narration.stopCurrentNarration();
    this.timing.stopTracking();
  }

  protected onGoToPage(index: number): void {
    this.stars.toggleStars(index);
    this.toggleUI({ lightbox: false, isSocial: Boolean(this.slides[index]?.data.socialLearning?.enabled) });
    this.hideAnswer();
    this.lessonMenuView.setPage(index);
  }

  protected onShowView(view: SlideView): void {
    this.timing.startTracking(view);
    if (!this.element.classList.contains('mode-screenshot')) this.narration.playNarration(view);
    this.element.classList.remove('scroll-top', 'scroll-middle', 'scroll-bottom');
  }

  /** Draws the slide on screen anew. */
  protected redraw(): void {
    const index = this.currentIndex ?? 0;
    const slide = this.slides[index];
    if (!slide) return;
    this.stars.toggleStars(index);
    this.hideAnswer();
    this.narration.playNarration(this.enterSlide(slide, index));
  }

  protected hideAnswer(): void {
    this.slideAnswerView.toggle(false);
  }

  /** The host counts the lesson as seen only when the last slide's "view" comes before "completed". */
  private next(): void {
    const index = this.currentIndex ?? 0;
    publish('next-slide', { slideIndex: index });
    if (this.slides[index]?.isLastSlide) {
      this.onHideView();
      this.complete();
    }
    if (index < this.slides.length - 1) this.goToPage(index + 1);
    else this.onExit();
  }

  private complete(): void {
    if (this.isCompleted) return;
    this.isCompleted = true;
    publish('completed');
  }

  protected onComplete(view: SlideView, result: SlideResult): void {
    const { isCorrect = null, isTooSlow, answerDetails, ...details } = result;
    const { id, name, type, lessonId, courseId, metadata, lessonConfiguration } = view.options;
    const data: SlideData = view.data;
    this.lesson.processInteraction({
      lesson_id: lessonId,
      course_id: courseId,
      id,
      slide_id: id,
      name,
      type,
      slideData: data,
      correct: isCorrect,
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
      isInteractive: isCorrect !== null,
      hasAnswerFeedback: Boolean(lessonConfiguration.hasAnswerFeedback),
      isCorrect: isCorrect === true,
    });
    if (view.getsFeedback(result)) this.showFeedback(data, isCorrect === true, isTooSlow);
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
      const colour = lightbox === true ? '#111' : lightbox || '';
      this.part('#slides-lightbox-bg').style.backgroundColor = colour;
    }
    for (const [name, value] of Object.entries({ ...states, minimal })) {
      if (value !== undefined && value !== null) {
        this.element.classList.toggle(`ui-${hyphenated(name)}`, Boolean(value));
      }
    }
  }

  private onVideoPlay(): void {
    this.toggleUI({ videoActive: true });
    publish('video-play', {});
  }

  private onVideoPause(): void {
    this.toggleUI({ videoActive: false });
  }

  private toggleHeaderPageCount(isShown: boolean): void {
    this.part('#lesson-header-nav-page-count').hidden = isShown !== true;
  }

  private toggleHeaderTitle(isShown: boolean): void {
    this.part('#lesson-header-title-content').hidden = isShown !== true;
  }

  private toggleNavBtn(isShown: boolean): void {
    const button = this.find('#lesson-header-nav-menu-btn');
    if (button) button.hidden = isShown !== true;
  }

  private toggleOpenMenuExternally(flag: boolean): void {
    this.shouldOpenMenuExternally = flag;
  }

  private openMenu(): void {
    const slideId = this.getCurrentSlide()?.id ?? '';
    if (this.shouldOpenMenuExternally === true) publish('open-menu', { slideId });
    else this.lessonMenuView.open();
  }

  private skipContent(): void {
    this.getCurrentSlide()?.element.querySelector<HTMLElement>('#title')?.focus({ preventScroll: true });
  }

  /** Links open outside the lesson, which goes on. */
  private openLink({ href }: HTMLAnchorElement, event: Event): void {
    event.preventDefault();
    if (globalThis.__) publish('url-open', { url: href });
    else window.open(href, '_blank', 'noopener');
  }

  private onLoadNarration(isLoading: boolean): void {
    this.element.classList.toggle('is-loading-narration', isLoading);
  }

  private onScroll({ scrollTop, scrollHeight, clientHeight }: HTMLElement): void {
    const isAtBottom = scrollTop + clientHeight >= scrollHeight - 1;
    const position: ScrollPosition = scrollTop <= 0 ? 'top' : isAtBottom ? 'bottom' : 'middle';
    this.element.classList.remove('scroll-top', 'scroll-middle', 'scroll-bottom');
    this.element.classList.add(`scroll-${position}`);
  }

  /** The learner leaves, or the page does. */
  private onExit(): void {
    this.onHideView();
    publish('exit', {});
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

  private onDisconnection(): void {
    const warning = this.part('#disconnection-warning');
    warning.inert = false;
    warning.classList.add('active');
  }

  override destroy(): void {
    this.narration.stopCurrentNarration();
    for (const part of [this.narration, this.stars, this.lessonMenuView, this.slideAnswerView]) part.destroy();
    super.destroy();
  }
}
