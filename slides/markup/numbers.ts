/** Numbers have the digits 0 to 9 in every language, as they have in its texts. */
export function numberFormat(language: string, options?: Intl.NumberFormatOptions): Intl.NumberFormat {
  try {
    return new Intl.NumberFormat(new Intl.Locale(language, { numberingSystem: 'latn' }), options);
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
