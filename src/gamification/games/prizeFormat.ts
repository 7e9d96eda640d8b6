import { escaped } from '@slides/markup/markup';
import { __store } from '@/core/store/createAppStore';
import { pickRandomTranslation } from '@/core/texts/i18n';
import { priceParts } from '@/core/texts/numbers';
import type { Prize, PrizeWinner } from './state';

type PriceOptions = { decimals: number; currency: string; wrap?: 'sup' };

/** As markup: the sign of the currency is raised, and so is what follows the whole number. */
export function prettyPrice(value: number, { decimals, currency, wrap }: PriceOptions): string {
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  const pieces = priceParts(value, digits).map(({ type, text }) => {
    if (type === 'currency') return currency;
    if (!wrap) return text;
    return { decimal: `<${wrap}>${text}`, fraction: `${text}</${wrap}>` }[type as string] ?? text;
  });
  return pieces.join('');
}

/** The amount at the end of the prize's value: 1200 for "$1,200". */
export const getNumericValue = ({ value = '' }: Pick<Prize, 'value'>): string =>
  (String(value ?? '').match(/\d+([.,]\d+)*$/)?.[0] ?? '0').replace(/[.,](?=\d{3}(?!\d))/g, '').replace(',', '.');

/** What stands before the amount: "NT$" in "Voucher NT$300". */
const signIn = (value?: string | null): string | undefined =>
  String(value ?? '').match(/(?:^|[^\p{L}])(\p{Lu}{0,3}\p{Sc}|CHF|Rp|kr\.?)\s*\d[\d.,]*$/u)?.[1];

/** A prize without a sign of its own costs the same money as the others of its star bar. */
const findCurrency = (value?: string): string =>
  [value, ...__store.getState().game.prizes.map((prize) => prize.value)].map(signIn).find(Boolean) ??
  __l10n.t('currency');

export function priceFormat(value: number, sign = findCurrency()): PriceOptions {
  const currency = `<sup>${escaped(sign)}</sup>`;
  return Number.isInteger(value) ? { decimals: 0, currency } : { decimals: 2, currency, wrap: 'sup' };
}

export function getFormattedValue(prize: Pick<Prize, 'value'>): string {
  const value = Number(getNumericValue(prize));
  return prettyPrice(value, priceFormat(value, findCurrency(prize.value)));
}

export const getWinnerRoundValue = ({ prize }: PrizeWinner['round']): number =>
  Number(prize?.fields?.value?.value || 0);

/** What is worth nothing has no label. */
export const getPriceLabel = (prize: Pick<Prize, 'value'>) =>
  Number(getNumericValue(prize)) > 0 ? getFormattedValue(prize) : undefined;

export function getWinnerPriceLabel(round: PrizeWinner['round']) {
  const value = getWinnerRoundValue(round);
  return value > 0 ? prettyPrice(value, priceFormat(value)) : undefined;
}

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
