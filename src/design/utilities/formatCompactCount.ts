/** 1200 as "1.2k". How much, whatever the sign. */
export function formatCompactCount(count?: number | null): string {
  const size = Math.abs(count ?? 0);
  return size > 999 ? `${Number((size / 1000).toFixed(1))}k` : String(size);
}
