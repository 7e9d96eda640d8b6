/*
 * Hands the shared dial its settings for offered values: a notch and a label for each value, in
 * the order received, and the correct value as text.
 */
import { dialPartial } from '../dial/template';
import type { SlideMarkupTemplate } from '../markup/locals';
import { exactText, valueText } from '../scale';

export interface OfferedValues {
  /** In the order in which they stand around the dial. */
  values: { content: number }[];
}

export const dialDistributionTemplate: SlideMarkupTemplate<'dial-distribution', OfferedValues> = (locals) => {
  const { dial = {}, values, overlap } = locals;
  return dialPartial(locals, {
    classes: [overlap === false ? 'dial-discreet' : 'dial-overlap'],
    notches: values.length,
    labels: values.map(({ content }) => valueText(content, dial)),
    answer: exactText(dial.correct, dial),
  });
};
