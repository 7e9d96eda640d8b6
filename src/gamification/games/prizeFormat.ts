import { __store } from '@/core/store/createAppStore';
import { pickRandomTranslation } from '@/core/texts/i18n';
import type { Prize, PrizeWinner } from './state';

type PriceOptions = { decimals: number; currency: string; wrap?: 'sup' };

/** As markup: the sign of the currency is raised, and so is what follows the point. */
export function prettyPrice(value: number, { decimals, currency, wrap }: PriceOptions): string {
  const [whole, part] = value.toFixed(decimals).split('.');
  if (!part) return currency + whole;
  return wrap ? `${currency}${whole}<${wrap}>.${part}</${wrap}>` : `${currency}${whole}.${part}`;
}

/** The amount at the end of the prize's value. */
export const getNumericValue = ({ value = '' }: Pick<Prize, 'value'>): string =>
  String(value ?? '').match(/\d+(\.\d+)*$/)?.[0] ?? '0';

export function priceFormat(value: number): PriceOptions {
  const currency = `<sup>${__l10n.t('currency')}</sup>`;
  return Number.isInteger(value) ? { decimals: 0, currency } : { decimals: 2, currency, wrap: 'sup' };
}

const format = (value: number) => prettyPrice(value, priceFormat(value));

export const getFormattedValue = (prize: Pick<Prize, 'value'>): string => format(Number(getNumericValue(prize)));

export const getWinnerRoundValue = ({ prize }: PrizeWinner['round']): number =>
  Number(prize?.fields?.value?.value || 0);

/** What is worth nothing has no label. */
const labelFor = (value: number) => (value > 0 ? format(value) : undefined);

export const getPriceLabel = (prize: Pick<Prize, 'value'>) => labelFor(Number(getNumericValue(prize)));
export const getWinnerPriceLabel = (round: PrizeWinner['round']) => labelFor(getWinnerRoundValue(round));

/** What a reminder for this time says; nothing without prizes. */
export function getNotification({ nextTime }: { nextTime: Date }): { title: string; text: string } | undefined {
  const { prizes } = __store.getState().game;
  const isOpen = ({ end }: Prize) => !end || Date.parse(end) > nextTime.getTime();
  const next = prizes.find(isOpen) ?? prizes.at(-1);
  if (!next) return undefined;
  return {
    title: pickRandomTranslation('notifications.prize.title'),
    text: __l10n.t('notifications.prize.message', { prize: next.name }),
  };
}

const VOWELS = 'aeiouáàâäãåæéèêëíìîïóòôöõøœúùûü';
const CONSONANT = `(?![${VOWELS}])\\p{L}`;
/** Between two consonants most languages divide a word. An "h" goes with the one before it. */
const DIVISION = new RegExp(`(\\p{L}[${VOWELS}]${CONSONANT})(?=(?!h)${CONSONANT}[${VOWELS}]\\p{L})`, 'giu');

/** Lets words of so many letters and more break where they may be divided. */
export const hyphenate = (text: string, length: number): string =>
  text.replace(new RegExp(`\\p{L}{${length},}`, 'gu'), (word) => word.replace(DIVISION, '$1\u00AD'));
