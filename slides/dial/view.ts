/*
 * Works out the marks of the dial from the record's settings, hands them to the template through
 * extras() and turns the notches into place after rendering.
 */
import { DialView } from '@pellum/slide/DialView';
import { Scale } from '../scale';
import { type DialMarks, dialTemplate } from './template';

export class DialSlideView extends DialView<'dial', DialMarks> {
  protected readonly template = dialTemplate;
  protected override readonly writing = this.data.dial ?? {};
  protected readonly scale = new Scale(this.writing);
  /** The greatest value has the place of the least one: its label would stand on the other. */
  private readonly labels = this.writing.labels ?? 4;
  /**
   * With 4 labels the scale is asked with 5 and the last value is cut off.
   */
  protected readonly labelValues = this.scale.labels(this.labels + 1).slice(0, -1);
  private readonly notches = this.scale.notches(this.labels + 1);

  protected override extras() {
    return { notches: this.notches, labelValues: this.labelValues };
  }

  override render(): void {
    super.render();
    // With 12 notches they stand 30deg apart, from 0deg to 330deg.
    this.place(
      '.dial-notch',
      Array.from({ length: this.notches }, (_, i) => `${(360 * i) / this.notches}deg`),
    );
  }
}
