import { numberFormat, writeDecimal } from '@slides/markup/numbers';
import i18next from 'i18next';

/** "4,1" where people write a comma. */
export const formatDecimal = (value: number, decimals?: number): string =>
  writeDecimal(value, i18next.language, decimals);

/** "1.234" where people part thousands with a point. */
export const formatWhole = (value: number): string =>
  numberFormat(i18next.language, { maximumFractionDigits: 0 }).format(value);

/** Arabic has signs for the direction of a line in its numbers. The texts around them bring their own. */
const withoutDirection = (text: string) => text.replace(/[\u200E\u200F]/g, '');

/** Of 100, with the sign where the language has it: "50%", "50 %", "%50". */
export function formatPercent(percent: number): string {
  const written = withoutDirection(numberFormat(i18next.language, { style: 'percent' }).format(percent / 100));
  // Both ways are usual there; the texts have no blank.
  return /^r[ou]/.test(i18next.language) ? written.replace(/\s/, '') : written;
}

/** Of 100, for a share from 0 to 1. What is not quite reached never shows as reached; 0.57 × 100 is a little below 57. */
export const wholePercent = (share: number): number => Math.floor(100 * share + 1e-6);

/** A sum in the order of the language: "$30", "30 $". Whoever asks puts the sign of the currency in its place. */
export const priceParts = (value: number, options: Intl.NumberFormatOptions) =>
  numberFormat(i18next.language, { style: 'currency', currency: 'USD', ...options })
    .formatToParts(value)
    .map(({ type, value: text }) => ({ type, text: withoutDirection(text) }));
