import { ContentSlideView } from '@pellum/slide/ContentSlideView';
import { keepReadable } from '@pellum/slide/readable';
import { parallaxTemplate } from './template';
import './style.css';

/** How far the outermost layers move, as a share of the picture. */
const reach = 0.06;
/** In degrees. Tilting a phone further moves nothing more. */
const mostTilt = 30;

const within = (value: number) => Math.min(1, Math.max(-1, value));

export class ParallaxView extends ContentSlideView<'parallax'> {
  protected readonly template = parallaxTemplate;

  override render(): void {
    super.render();
    const caption = this.find('.caption');
    if (caption) keepReadable(caption);
    this.onEvent('pointermove', '.parallax-images', (stack, { clientX, clientY }) => {
      const { left, top, width, height } = stack.getBoundingClientRect();
      this.lookFrom((2 * (clientX - left)) / width - 1, (2 * (clientY - top)) / height - 1);
    });
    window.addEventListener(
      'deviceorientation',
      ({ beta, gamma }) => {
        // People hold their phones half upright.
        if (beta !== null && gamma !== null) this.lookFrom(gamma / mostTilt, (beta - 45) / mostTilt);
      },
      { signal: this.gone },
    );
  }

  /** Layers nearer to the back or to the front move more than those in the middle, and opposite ways. */
  private lookFrom(x: number, y: number): void {
    const layers = [...this.element.querySelectorAll<HTMLElement>('.parallax-img')];
    const middle = (layers.length - 1) / 2 || 1;
    for (const [i, layer] of layers.entries()) {
      const share = ((i - middle) / middle) * reach * 100;
      layer.style.translate = `${within(x) * share}% ${within(y) * share}%`;
    }
  }
}
