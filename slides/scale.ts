import { escaped, type Markup, markup } from './markup/markup';
import { writeDecimal } from './markup/numbers';

type Distribution = 'Equal' | 'Linear' | 'Logarithmic';

interface ScaleSettings {
  min?: number;
  max?: number;
  increment?: number;
  /** The only values that are offered, where there are few. */
  values?: number[];
  /** How offered values are placed: evenly, or by their size. */
  distribution?: Distribution;
}

/** 2 for 0.25 */
function digitsOf(value: number): number {
  const [, fraction = '', exponent = '0'] = String(value).match(/(?:\.(\d+))?(?:e([+-]\d+))?$/) ?? [];
  return Math.max(0, fraction.length - Number(exponent));
}

/** Rounds as people do: 1.005 to 1.01, and -0.5 to -1. */
function rounded(value: number, digits: number): number {
  const [size = '0', exponent = '0'] = String(Math.abs(value)).split('e');
  const whole = Math.round(Number(`${size}e${Number(exponent) + digits}`));
  return Math.sign(value) * Number(`${whole}e${-digits}`) || 0;
}

/** Orders of magnitude are equally far apart; 0 and negative numbers have their place too. */
const magnitude = (value: number) => Math.sign(value) * Math.log1p(Math.abs(value));

const clamped = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** The values among which a learner chooses by moving something from one end, 0, to the other, 1. */
export class Scale {
  readonly least: number;
  readonly most: number;
  readonly increment: number;
  private readonly digits: number;
  private readonly offered?: number[];
  private readonly distribution: Distribution;

  constructor({ min = 0, max = 10, increment = 1, values, distribution = 'Linear' }: ScaleSettings) {
    const ends = (values?.length ? values : [min, max]).map(Number);
    this.least = Math.min(...ends);
    this.most = Math.max(...ends);
    this.increment = Number(increment) > 0 ? Number(increment) : (this.most - this.least) / 100 || 1;
    this.digits = Math.max(digitsOf(this.least), digitsOf(this.increment));
    this.offered = values && [...new Set(ends)].sort((one, other) => one - other);
    this.distribution = distribution;
  }

  /** The nearest value that can be chosen. The last step is shorter where the increment leaves a rest. */
  snap(value: number): number {
    const { least, most, increment, digits } = this;
    if (this.offered) return this.valueAt(this.fractionOf(value));
    const stepped = rounded(least + Math.round((value - least) / increment) * increment, digits);
    const isNearerToEnd = stepped > most || Math.abs(most - value) < Math.abs(stepped - value);
    return isNearerToEnd ? most : Math.max(least, stepped);
  }

  valueAt(fraction: number): number {
    const place = clamped(fraction, 0, 1);
    if (!this.offered) return this.snap(this.least + place * (this.most - this.least));
    const distance = (value: number) => Math.abs(this.fractionOf(value) - place);
    return this.offered.reduce((best, value) => (distance(value) < distance(best) ? value : best));
  }

  fractionOf(value: number): number {
    const { least, most, offered = [], distribution } = this;
    if (distribution === 'Equal') return Math.max(0, offered.indexOf(value)) / Math.max(1, offered.length - 1);
    const sizeOf = distribution === 'Logarithmic' ? magnitude : Number;
    return clamped((sizeOf(value) - sizeOf(least)) / (sizeOf(most) - sizeOf(least) || 1), 0, 1);
  }

  /** The value so many steps further on, or back. */
  step(value: number, steps: number): number {
    const { offered, increment, least, most } = this;
    if (!offered) return this.snap(clamped(value + steps * increment, least, most));
    return offered[clamped(offered.indexOf(value) + steps, 0, offered.length - 1)] ?? value;
  }

  /** Evenly spread values to write beside the scale, from the least to the most. Some may lie between two steps. */
  labels(count: number): number[] {
    const space = (this.most - this.least) / (count - 1 || 1);
    return Array.from({ length: count }, (_, i) => rounded(this.least + space * i, this.digits + 2));
  }

  /** Into how many parts marks divide the scale: one for each step, or as many as fit between the labels. */
  notches(labels = 2): number {
    const steps = Math.ceil((this.most - this.least) / this.increment);
    const spaces = Math.max(1, labels - 1);
    return steps <= 24 ? steps : spaces * Math.max(1, Math.floor(24 / spaces));
  }
}

interface ValueStyle {
  prefix?: Markup;
  suffix?: Markup;
  /** 0 writes the value as it is. */
  decimals?: number;
}

/** $7.75, or nothing where there is no value */
export function valueText(value: number | undefined, { prefix, suffix, decimals }: ValueStyle): Markup {
  if (value === undefined || Number.isNaN(value)) return markup``;
  const { lang } = document.documentElement;
  const written = decimals ? writeDecimal(rounded(value, decimals), lang, decimals) : writeDecimal(value, lang);
  return markup`${prefix}${escaped(written)}${suffix}`;
}

/** The right value, which is never rounded. */
export const exactText = (value: number | undefined, style: ValueStyle): Markup =>
  valueText(value, { ...style, decimals: 0 });
