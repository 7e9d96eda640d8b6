/*
 * Gathers the correct and the incorrect values into one sorted list, from which the scale, the
 * labels and the notches are made. The fields build on one another, so their order matters.
 */
import { DialView } from '@pellum/slide/DialView';
import { Scale } from '../scale';
import { listOf } from '../utilities';
import { dialDistributionTemplate, type OfferedValues } from './template';

/** A dial on which only the offered values can be set. */
export class DialDistributionView extends DialView<'dial-distribution', OfferedValues> {
  protected readonly template = dialDistributionTemplate;
  protected override readonly writing = this.data.dial ?? {};
  /**
   * A value given twice gets one notch, and a missing correct value, which becomes NaN, gets none.
   */
  protected readonly labelValues = [...new Set([this.correctValue, ...listOf(this.writing.incorrect).map(Number)])]
    .filter(Number.isFinite)
    .sort((one, other) => one - other);
  protected readonly scale = new Scale({ values: this.labelValues, distribution: this.data.distribution ?? 'Linear' });
  /**
   * With six values that must not overlap, the dial reaches 5/6 of the way, which leaves a gap
   * between the last value and the first.
   */
  protected override readonly reach =
    this.data.overlap === false ? (this.labelValues.length - 1) / this.labelValues.length : 1;

  protected override get correctValue(): number {
    return Number(this.data.dial?.correct);
  }

  protected override extras() {
    return { values: this.labelValues.map((content) => ({ content })) };
  }

  override render(): void {
    super.render();
    this.place('.dial-notch', this.labelValues.map(this.turnOf));
  }
}
