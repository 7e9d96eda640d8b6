/** Nothing for a time that isn't set, or is none. */
export function toDate(text?: string | null): Date | undefined {
  const date = new Date(text || Number.NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
