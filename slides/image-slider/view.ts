import { PagesView } from '@pellum/slide/PagesView';
import { listOf } from '../utilities';
import { imageSliderTemplate } from './template';
import './style.css';

/** From 0, black, to 255, white; nothing for what lets its ground shine through. */
function brightnessOf(colour: string): number | undefined {
  const [red = 0, green = 0, blue = 0, opacity = 1] = (colour.match(/[\d.]+/g) ?? []).map(Number);
  return opacity < 0.5 ? undefined : 0.3 * red + 0.59 * green + 0.11 * blue;
}

/** The least difference at which words can be read without effort. */
const enough = 110;

/** The lesson's words would be lost on a page of nearly their own colour. */
function keepReadable(page: HTMLElement): void {
  const { color, backgroundColor } = getComputedStyle(page);
  const ground = brightnessOf(backgroundColor);
  if (ground === undefined || Math.abs(ground - (brightnessOf(color) ?? 0)) >= enough) return;
  page.style.color = ground > 128 ? 'var(--text)' : 'var(--white)';
}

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
      page.style.backgroundColor = this.items[i]?.color ?? '';
      keepReadable(page);
    }
  }

  protected override onPage(index: number): void {
    super.onPage(index);
    const { caption, position = 'Bottom' } = this.items[index] ?? {};
    const place = caption ? position.toLowerCase() : 'none';
    for (const name of positions) this.element.classList.toggle(`caption-position-${name}`, name === place);
    this.find('.btn-up')?.classList.toggle('active', index > 0);
    this.find('.btn-down')?.classList.toggle('active', index < this.items.length - 1);
  }
}
