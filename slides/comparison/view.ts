import { Knob } from '@pellum/slide/Knob';
import { SlideView } from '@pellum/slide/SlideView';
import { Scale } from '../scale';
import { plainText } from '../text';
import { comparisonTemplate } from './template';
import './style.css';

/** How much of the first side is in view, in percent. */
const scale = new Scale({ min: 0, max: 100 });
const starts: Record<string, number> = { Before: 100, Middle: 50, After: 0 };

/** How long the divider has to rest before the slide counts as explored. */
const restTime = 300;

export class ComparisonView extends SlideView<'comparison'> {
  protected readonly template = comparisonTemplate;
  private readonly settling = this.timer();
  private isMoved = false;

  override render(): void {
    super.render();
    const { startPosition = '', prompt, title } = this.data;
    const knob = new Knob(this, {
      knob: '.slider-knob',
      area: '.slider',
      scale,
      along: 'x',
      label: plainText(title || prompt || ''),
      textOf: (value) => `${value}%`,
      fractionAt: (x) => {
        const { left, width } = (this.find('.slider') as HTMLElement).getBoundingClientRect();
        return (x - left) / width;
      },
      onChange: (value) => this.divide(value),
    });
    knob.moveTo(starts[startPosition.split(' ')[0] ?? ''] ?? 50);
    this.isMoved = true;
    this.onFit(() => {
      this.shapeFrame();
      this.element.classList.add('sized-true');
      this.find('.slider-labels')?.classList.add('initialized');
    });
  }

  /**
   * The wider of two pictures gives the frame its shape, or the one that is there; until then it has that of most pictures.
   * Words fill what there is.
   */
  private shapeFrame(): void {
    const pictures = [...this.element.querySelectorAll<HTMLImageElement>('.multi-content-image')];
    const ratios = pictures.map(({ naturalWidth, naturalHeight }) => naturalWidth / naturalHeight || 0);
    const ratio = ratios.length === 2 ? String(Math.max(...ratios) || 4 / 3) : '';
    this.element.style.setProperty('--ratio', ratio);
  }

  private divide(share: number): void {
    this.find('.slider')?.style.setProperty('--at', `${share}%`);
    this.element.classList.toggle('side-before', share >= 50);
    this.element.classList.toggle('side-after', share <= 50);
    if (this.isMoved) this.settling.set(restTime, () => this.satisfy());
  }
}
