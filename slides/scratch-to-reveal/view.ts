import { asButton } from '@pellum/slide/keys';
import { SlideView } from '@pellum/slide/SlideView';
import { wordsOf } from '@pellum/slide/words';
import { plainText } from '../text';
import { scratchToRevealTemplate } from './template';
import './style.css';

/** The surface is divided into so many cells each way, to tell how much of it is gone. */
const cells = 16;
/** The rest goes by itself. */
const enough = 0.5;
/** How wide a finger scratches, as a share of the surface. */
const brush = 0.16;

export class ScratchToRevealView extends SlideView<'scratch-to-reveal'> {
  protected readonly template = scratchToRevealTemplate;
  private readonly surface = document.createElement('canvas');
  private readonly cleared = new Set<string>();
  private last?: { x: number; y: number };

  override render(): void {
    super.render();
    const front = this.find('.slider-item-0 .slider-content') as HTMLElement;
    const { surface } = this;
    this.find('.slider-item-1 .slider-content')?.classList.add('content-fit', 'fit-box');
    surface.className = 'scratch';
    surface.setAttribute('aria-label', plainText(this.data.prompt ?? ''));
    front.append(surface);
    asButton(surface);
    this.onFit(() => this.cover());
    this.onDrag('.scratch', {
      onStart: ({ x, y, dx, dy }) => {
        this.last = this.place(x - dx, y - dy);
      },
      onMove: ({ x, y }) => this.scratch(this.place(x, y)),
      onEnd: () => this.judge(),
    });
    // Keys can't scratch: they take it off at once.
    this.onTap('.scratch', (_, { detail }) => !detail && this.reveal());
    const replay = asButton(this.find('.btn-replay') as HTMLElement);
    replay.setAttribute('aria-label', this.locals.i18n('game.play-again'));
    this.onTap('.btn-replay', () => this.restore());
    this.showHidden(false);
  }

  /** What lies under the surface, and its name. */
  private get hidden(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.slider-item-1, .slider-label-after')];
  }

  /** Screen readers find it when eyes do. */
  private showHidden(isShown: boolean): void {
    for (const part of this.hidden) part.toggleAttribute('inert', !isShown);
  }

  private reveal(): void {
    this.satisfy();
    this.showHidden(true);
    for (const part of this.hidden) this.say(wordsOf(part));
  }

  private place(x: number, y: number) {
    const { left, top, width, height } = this.surface.getBoundingClientRect();
    return { x: (x - left) / width, y: (y - top) / height };
  }

  /** Draws the front picture in the middle of the surface, as large as it fits. What was scratched stays so. */
  private cover(): void {
    const { surface } = this;
    const density = window.devicePixelRatio || 1;
    const [width, height] = [surface.clientWidth * density, surface.clientHeight * density];
    const context = surface.getContext('2d');
    if (!context || !width || this.cleared.size) return;
    Object.assign(surface, { width, height });
    context.fillStyle = this.data.canvasBackground || getComputedStyle(surface).color;
    context.fillRect(0, 0, width, height);
    const picture = this.find<HTMLImageElement>('.slider-item-0 img');
    if (!picture?.naturalWidth) return;
    const size = Math.min(width / picture.naturalWidth, height / picture.naturalHeight);
    const [w, h] = [picture.naturalWidth * size, picture.naturalHeight * size];
    context.drawImage(picture, (width - w) / 2, (height - h) / 2, w, h);
  }

  private scratch(place: { x: number; y: number }): void {
    const { surface, last = place } = this;
    const context = surface.getContext('2d');
    if (!context) return;
    context.globalCompositeOperation = 'destination-out';
    context.lineWidth = brush * surface.width;
    context.lineCap = 'round';
    context.beginPath();
    context.moveTo(last.x * surface.width, last.y * surface.height);
    context.lineTo(place.x * surface.width, place.y * surface.height);
    context.stroke();
    this.count(last, place);
    this.last = place;
  }

  /** Which cells the line has touched. Pictures of other origins can be drawn, but not looked at. */
  private count(from: { x: number; y: number }, to: { x: number; y: number }): void {
    const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) * cells) || 1;
    const reach = Math.floor((brush * cells) / 2);
    for (let step = 0; step <= steps; step++) {
      const column = Math.floor((from.x + ((to.x - from.x) * step) / steps) * cells);
      const row = Math.floor((from.y + ((to.y - from.y) * step) / steps) * cells);
      for (let i = column - reach; i <= column + reach; i++) {
        for (let j = row - reach; j <= row + reach; j++) {
          if (i >= 0 && i < cells && j >= 0 && j < cells) this.cleared.add(`${i} ${j}`);
        }
      }
    }
  }

  private judge(): void {
    if (this.cleared.size >= enough * cells * cells) this.reveal();
  }

  private restore(): void {
    this.cleared.clear();
    this.satisfy(false);
    this.showHidden(false);
    const context = this.surface.getContext('2d');
    if (context) context.globalCompositeOperation = 'source-over';
    this.cover();
    this.surface.focus({ preventScroll: true });
  }
}
