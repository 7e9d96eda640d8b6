/*
 * Offers the ways out of a slide as a panel and shows how far the learner has come. Going back,
 * restarting and leaving are not done here: a tap closes the panel and then emits the choice for
 * the owner to carry out, while cancel just closes it.
 */
import { escaped } from '@slides/markup/markup';
import { i18n } from '../phrases/PlayerI18n';
import { Panel } from './Panel';

interface LessonMenuEvents {
  back: undefined;
  restart: undefined;
  exit: undefined;
}

export class LessonMenuView extends Panel<LessonMenuEvents> {
  constructor(
    element: HTMLElement,
    private readonly isQuiz?: boolean,
  ) {
    super(element);
    this.onTap('#lesson-menu-cancel', () => this.close());
    this.onTap('#lesson-menu-go-back', () => this.choose('back'));
    this.onTap('#lesson-menu-restart', () => this.choose('restart'));
    this.onTap('#lesson-menu-exit', () => this.choose('exit'));
    this.closeOnEscape();
  }

  private choose(choice: keyof LessonMenuEvents): void {
    this.close();
    this.events.emit(choice);
  }

  setPage(index: number): void {
    this.element.classList.toggle('page-0', index === 0);
    for (const button of this.element.querySelectorAll('#lesson-menu-go-back, #lesson-menu-restart')) {
      button.toggleAttribute('disabled', index === 0);
    }
    const place = this.find('#lesson-menu-page-count');
    if (!place) return;
    const total = Number(place.dataset.total);
    // The index counts from 0 and is capped at the total: of 12 pages, index 2 gives 3, and index
    // 12 still gives 12.
    const text = i18n(this.isQuiz ? 'menu.brainboost-page-count' : 'menu.page-count', {
      index: Math.min(index + 1, total),
      total,
    });
    // The tables mark the numbers with asterisks.
    place.innerHTML = escaped(text).replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>');
  }
}
