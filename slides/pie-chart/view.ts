/*
 * Lets the learner turn a ring to a value and writes that value in its middle. The knob reports to
 * setValue, which informs the base class and then updates --share and the text.
 */
import { Knob } from '@pellum/slide/Knob';
import { followTurns } from '@pellum/slide/turning';
import { ValueView } from '@pellum/slide/ValueView';
import { Scale, valueText } from '../scale';
import { plainText } from '../text';
import { pieChartTemplate } from './template';
import './style.css';

export class PieChartView extends ValueView<'pie-chart'> {
  protected readonly template = pieChartTemplate;
  /**
   * The lesson's own values are spread last, so they win over the defaults here and in scale.
   */
  protected override readonly writing = { suffix: '%' as never, ...this.data.pie };
  protected readonly scale = new Scale({ max: 100, ...this.data.pie });

  override render(): void {
    super.render();
    const isMirrored = this.options.lessonConfiguration.direction === 'rtl';
    this.find('.pie')?.style.setProperty('--answer', String(this.scale.fractionOf(this.correctValue) || 0));
    new Knob(this, {
      knob: '.pie',
      area: '.pie',
      scale: this.scale,
      isMirrored,
      label: plainText(this.data.title ?? ''),
      textOf: this.textOf,
      fractionAt: followTurns(this, { dial: '.pie', isMirrored }),
      onChange: (value) => this.setValue(value),
    });
  }

  protected override setValue(value: number): void {
    super.setValue(value);
    this.find('.pie')?.style.setProperty('--share', String(this.scale.fractionOf(value)));
    this.write(value);
  }

  /**
   * --characters is the length of the longest word, not of the whole text: 26% gives 3, and 12500
   * Fälle gives 5.
   */
  private write(value: number): void {
    const written = this.find('.pie-ring-value');
    if (!written) return;
    written.innerHTML = valueText(value, this.writing);
    const lengths = (written.textContent ?? '').split(/\s/).map(({ length }) => length);
    written.style.setProperty('--characters', String(Math.max(...lengths)));
  }

  /**
   * Calls write and not setValue, so the correct value is shown without being entered as the
   * learner's.
   */
  protected override showOutcome(): void {
    super.showOutcome();
    if (this.isJudged) this.write(this.correctValue);
  }
}
