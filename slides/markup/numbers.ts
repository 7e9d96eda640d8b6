/** Making one takes a slow phone longer than anything that it writes, and lists write many numbers. */
const formats = new Map<string, Intl.NumberFormat>();

/** Numbers have the digits 0 to 9 in every language, as they have in its texts. */
export const withOurDigits = (language: string) => new Intl.Locale(language, { numberingSystem: 'latn' });

export function numberFormat(language: string, options?: Intl.NumberFormatOptions): Intl.NumberFormat {
  const key = language + JSON.stringify(options);
  const format = formats.get(key) ?? createFormat(language, options);
  formats.set(key, format);
  return format;
}

function createFormat(language: string, options?: Intl.NumberFormatOptions): Intl.NumberFormat {
  try {
    return new Intl.NumberFormat(withOurDigits(language), options);
  } catch {
    // A lesson may name its language in a way that browsers refuse.
    return new Intl.NumberFormat('en', options);
  }
}

/** "1,5" where people write a comma. With `decimals` it has so many, otherwise those that it needs. */
export const writeDecimal = (value: number, language: string, decimals?: number): string =>
  numberFormat(language, {
    useGrouping: false,
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals ?? 20,
  }).format(value);
