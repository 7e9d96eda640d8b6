/*
 * Adds colours, caption classes and the state of the arrows to a strip of pages. The base class
 * gets the selectors in `layout` and reports the page through `onPage`, whose index is also the
 * place in `items`.
 */
import { PagesView } from '@pellum/slide/PagesView';
import { keepReadable } from '@pellum/slide/readable';
import { listOf } from '../utilities';
import { imageSliderTemplate } from './template';
import './style.css';

const positions = ['none', 'top', 'middle', 'bottom'];

export class ImageSliderView extends PagesView<'image-slider'> {
  protected readonly template = imageSliderTemplate;
  protected readonly layout = {
    strip: '.carousel',
    pages: '.carousel-item',
    along: 'y' as const,
    previous: '.btn-up',
    next: '.btn-down',
  };
  private readonly items = listOf(this.data.items);

  override render(): void {
    super.render();
    for (const [i, page] of [...this.element.querySelectorAll<HTMLElement>('.carousel-item')].entries()) {
      // An item without a colour clears the inline style, so the stylesheet decides.
      page.style.backgroundColor = this.items[i]?.color ?? '';
      keepReadable(page);
    }
  }

  /**
   * Exactly one caption class is left on the slide, `caption-position-none` for a page without a
   * caption. With four items, page 0 has only the down arrow active and page 3 only the up arrow.
   */
  protected override onPage(index: number): void {
    super.onPage(index);
    const { caption, position = 'Bottom' } = this.items[index] ?? {};
    const place = caption ? position.toLowerCase() : 'none';
    for (const name of positions) this.element.classList.toggle(`caption-position-${name}`, name === place);
    this.find('.btn-up')?.classList.toggle('active', index > 0);
    this.find('.btn-down')?.classList.toggle('active', index < this.items.length - 1);
  }
}
