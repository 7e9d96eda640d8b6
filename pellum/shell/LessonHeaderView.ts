import { View } from '../framework/View';
import { playerBus, publish } from '../host';

interface LessonHeaderEvents {
  /** The menu button, while the player opens its menu itself. */
  menu: undefined;
  comments: undefined;
  skip: undefined;
}

/** The line above the slides. The host takes over parts of it where it has a header of its own. */
export class LessonHeaderView extends View<LessonHeaderEvents> {
  private shouldOpenMenuExternally = false;
  private slideId = '';

  constructor(element: HTMLElement) {
    super(element);
    const signal = this.gone;
    playerBus.on('subscribe:event:toggle-page-count', (isShown) => this.toggleHeaderPageCount(isShown), signal);
    playerBus.on('subscribe:event:toggle-title', (isShown) => this.toggleHeaderTitle(isShown), signal);
    playerBus.on('subscribe:event:toggle-nav-btn', (isShown) => this.toggleNavBtn(isShown), signal);
    playerBus.on('subscribe:event:toggle-open-menu-externally', (flag) => this.toggleOpenMenuExternally(flag), signal);
    const logo = '#lesson-header-title-logo';
    // A logo that is missing leaves nothing. It may still come when the line is back.
    this.onEvent('error', logo, () => this.toggle(logo, false));
    this.onEvent('load', logo, () => this.toggle(logo, true));
    this.onTap('#lesson-header-nav-menu-btn', () => this.openMenu());
    this.onTap('#lesson-header-nav-social-learning', () => this.events.emit('comments'));
    this.onTap('#skip-content', () => this.events.emit('skip'));
  }

  setSlide(slideId: string): void {
    this.slideId = slideId;
    this.toggleCommentMark(false);
  }

  /** Whether the slide has comments to read. */
  toggleCommentMark(hasComments: boolean): void {
    this.find('#lesson-header-nav-social-learning')?.classList.toggle('has-count', hasComments);
  }

  toggleHeaderPageCount(isShown: boolean): void {
    this.toggle('#lesson-header-nav-page-count', isShown);
  }

  private toggleHeaderTitle(isShown: boolean): void {
    this.toggle('#lesson-header-title-content', isShown);
  }

  private toggleNavBtn(isShown: boolean): void {
    this.toggle('#lesson-header-nav-menu-btn', isShown);
  }

  private toggleOpenMenuExternally(flag: boolean): void {
    this.shouldOpenMenuExternally = flag;
  }

  private toggle(selector: string, isShown: boolean): void {
    const part = this.find(selector);
    if (part) part.hidden = isShown !== true;
  }

  private openMenu(): void {
    if (this.shouldOpenMenuExternally === true) publish('open-menu', { slideId: this.slideId });
    else this.events.emit('menu');
  }
}
