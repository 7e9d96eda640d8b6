import { escaped } from '@slides/markup/markup';
import { __store } from '@/core/store/createAppStore';
import { pickRandomTranslation } from '@/core/texts/i18n';
import { priceParts } from '@/core/texts/numbers';
import type { PrizeWinner } from './state';

/** A sign or a code, with its blank, on the side of the number where it stands. */
type Currency = { before: string; after: string };
type PriceOptions = { decimals: number; currency: Currency; wrap?: 'sup' };

const raised = (sign: string) => sign.replace(/\S+/g, (word) => `<sup>${escaped(word)}</sup>`);

/** As markup: the sign of the currency is raised, and so is what follows the whole number. */
export function prettyPrice(value: number, { decimals, currency, wrap }: PriceOptions): string {
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  const pieces = priceParts(value, digits).map(({ type, text }) => {
    if (type === 'currency' || type === 'literal') return '';
    if (!wrap) return text;
    return { decimal: `<${wrap}>${text}`, fraction: `${text}</${wrap}>` }[type as string] ?? text;
  });
  return raised(currency.before) + pieces.join('') + raised(currency.after);
}

const SIGN = String.raw`(?:[A-Z]{0,3}\p{Sc}|[A-Z]{3}|[Ee]uros?|[Kk]r\.?|Kč|[Ll]ei|RM|Rp\.?|R[Ss]\.?|zł)`;
/** "1,200.50", "1 200", and "30.–" without its dash. */
const AMOUNT = String.raw`(\d{1,3}(?:[\s'’]\d{3})+(?:[.,]\d+)?|\d+(?:[.,]\d+)*)(?:[.,][-–—])?`;

/** "Voucher NT$300", "Voucher 300 zł". */
const SIGNED = [
  new RegExp(String.raw`(?:^|\P{L}|(?=\p{Sc}))(${SIGN}\s?)${AMOUNT}()$`, 'u'),
  new RegExp(String.raw`()${AMOUNT}(\s?${SIGN})$`, 'u'),
];
/** What stands alone with its amount is a currency, too: "Dhs 300", "300 points". Otherwise it is a name: "Voucher 300". */
const VALUES = [
  ...SIGNED,
  new RegExp(String.raw`^([^\s\d]{0,3}\s?)${AMOUNT}(\s?[^\s\d]*)$`, 'u'),
  new RegExp(`()${AMOUNT}()$`, 'u'),
];

type Worth = { value?: string | number | null };

function read({ value }: Worth, patterns: RegExp[]) {
  const text = String(value ?? '').trim();
  const [, before = '', amount = '0', after = ''] = patterns.map((pattern) => text.match(pattern)).find(Boolean) ?? [];
  return { amount, currency: before || after ? { before, after } : undefined };
}

/** What the prize is worth: 1200 for "$1,200". */
export function getNumericValue(prize: Worth): string {
  const [, whole = '', cents] = read(prize, VALUES).amount.match(/^(.*?)(?:[.,](\d\d?))?$/) ?? [];
  return whole.replace(/\D/g, '') + (cents ? `.${cents}` : '');
}

/** The currency of the learner's language, where that puts it. */
function usualCurrency(): Currency {
  const parts = priceParts(1, { maximumFractionDigits: 0 });
  const written = parts.map(({ type, text }) => (type === 'currency' ? __l10n.t('currency') : text)).join('');
  const [before = '', after = ''] = written.split('1');
  return { before, after };
}

/** A prize without a currency of its own costs the same money as the others of its star bar. */
const findCurrency = (prize: Worth = {}): Currency =>
  read(prize, VALUES).currency ??
  __store
    .getState()
    .game.prizes.map((other) => read(other, SIGNED).currency)
    .find(Boolean) ??
  usualCurrency();

export const priceFormat = (value: number, currency = findCurrency()): PriceOptions =>
  Number.isInteger(value) ? { decimals: 0, currency } : { decimals: 2, currency, wrap: 'sup' };

export function getFormattedValue(prize: Worth): string {
  const value = Number(getNumericValue(prize));
  return prettyPrice(value, priceFormat(value, findCurrency(prize)));
}

/** What is worth nothing has no label. */
export const getPriceLabel = (prize: Worth) =>
  Number(getNumericValue(prize)) > 0 ? getFormattedValue(prize) : undefined;

export const getWinnerPriceLabel = ({ prize }: PrizeWinner['round']) => getPriceLabel({ ...prize?.fields?.value });

/** What a reminder for this time says; nothing without prizes. */
export function getNotification({ nextTime }: { nextTime: Date }): { title: string; text: string } | undefined {
  const { prizes } = __store.getState().game;
  const next = prizes.find(({ end }) => !end || Date.parse(end) > nextTime.getTime()) ?? prizes.at(-1);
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
