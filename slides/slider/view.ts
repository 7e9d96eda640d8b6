/*
 * Connects a slider to ValueView: each change of the knob becomes the view's value, and the
 * correct value goes to the slider as well. Markup and knob share one scale and one settings
 * object.
 */
import { createSlider } from '@pellum/slide/slider';
import { ValueView } from '@pellum/slide/ValueView';
import { sliderLocals } from '../markup/slider';
import { Scale } from '../scale';
import { type SliderMarks, sliderTemplate } from './template';

export class SliderView extends ValueView<'slider', SliderMarks> {
  protected readonly template = sliderTemplate;
  /**
   * Must stay above the next two fields. Initializers run from top to bottom, so writing and scale
   * would otherwise get undefined.
   */
  private readonly settings = this.data.slider ?? {};
  protected override readonly writing = this.settings;
  protected readonly scale = new Scale(this.settings);

  protected override extras() {
    return sliderLocals(this.scale, this.settings);
  }

  override render(): void {
    super.render();
    createSlider(this, {
      scale: this.scale,
      settings: this.settings,
      label: this.data.title,
      answer: this.correctValue,
      onChange: (value) => this.setValue(value),
    });
  }
}
