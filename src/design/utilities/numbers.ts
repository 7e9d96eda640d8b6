/** 1200 is "1.2k". */
export function formatCompactCount(count?: number | null): string {
  const size = Math.abs(count ?? 0);
  // Rounds to tenths of a thousand: 1250 gives 12.5, then 13, so "1.3k".
  return size < 1000 ? String(size) : `${Math.round(size / 100) / 10}k`;
}
