import { ContentSlideView } from '@pellum/slide/ContentSlideView';
import type { Markup } from '../markup/markup';
import { plainText } from '../text';
import { listOf } from '../utilities';
import { type TableLayout, tableTemplate } from './template';
import './style.css';

/** Prices and shares are numbers too. */
const isNumber = (text: Markup) => /^[\p{Sc}\s+−-]*\d[\d.,'’\s]*[\p{Sc}%\s]*$/u.test(plainText(text));

/** Beside long words, browsers leave a picture no width at all. A small one needs no more than it has. */
function keepWidth(picture: HTMLElement): void {
  const { style } = picture.closest('.table-cell') as HTMLElement;
  style.minWidth = '100px';
  picture.style.minWidth = `${Math.min(40, picture.offsetWidth)}px`;
  style.minWidth = '';
}

export class TableView extends ContentSlideView<'table', TableLayout> {
  protected readonly template = tableTemplate;

  protected override extras() {
    const { condensed, 'full-width': isWide } = this.data.style ?? {};
    const [longestRow] = listOf(this.data.rows).sort(
      (one, other) => listOf(other.cells).length - listOf(one.cells).length,
    );
    const classes = [condensed && 'table-condensed', isWide && 'table-full-width'];
    return { longestRow, isNumber, classes: classes.filter((name) => typeof name === 'string') };
  }

  override render(): void {
    super.render();
    this.onEvent('load', '.table-cell img', keepWidth);
    this.onEvent('scroll', '.table-wrapper', () => this.showEdges());
    this.onFit(() => this.showEdges());
  }

  /** A table that is wider than the slide scrolls sideways; shades say where there is more of it. */
  private showEdges(): void {
    const wrapper = this.find('.table-wrapper') as HTMLElement;
    const hidden = wrapper.scrollWidth - wrapper.clientWidth;
    const isMirrored = getComputedStyle(wrapper).direction === 'rtl';
    const left = wrapper.scrollLeft + (isMirrored ? hidden : 0);
    this.element.classList.toggle('scroll-true', hidden > 1);
    this.element.classList.toggle('scroll-pos-left', left <= 1);
    this.element.classList.toggle('scroll-pos-right', left >= hidden - 1);
    if (hidden > 1) wrapper.tabIndex = 0;
    else wrapper.removeAttribute('tabindex');
  }
}
