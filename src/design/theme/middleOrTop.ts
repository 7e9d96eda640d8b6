/**
 * For a column that scrolls: what is in it stands in the middle, and begins at the top where it is higher. Not every browser
 * knows "safe center".
 */
export const middleOrTop = {
  '::before': { content: '', marginTop: 'auto' },
  '::after': { content: '', marginBottom: 'auto' },
} as const;
