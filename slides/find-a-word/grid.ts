import { shuffled } from '../shuffled';

export interface Place {
  column: number;
  row: number;
}

export interface HiddenWord {
  word: string;
  from: Place;
  to: Place;
}

type Way = readonly [x: number, y: number];

/** Words run the way they are read: to the right, down, or both. */
const ways: Way[] = [
  [1, 0],
  [0, 1],
  [1, 1],
  [1, -1],
];

const least = 6;
const tries = 60;
/** Some words occur twice in every grid. After so many grids the best one is taken. */
const enoughGrids = 8;

/** Blanks and signs have no place in the grid. */
export const lettersOf = (word: string) => word.toLocaleUpperCase().match(/[\p{L}\p{N}]\p{M}*/gu) ?? [];

/** The letters from one place to another, or nothing where they aren't in one line. */
export function lettersBetween(grid: string[][], from: Place, to: Place): string[] {
  const [x, y] = [to.column - from.column, to.row - from.row];
  if (x && y && Math.abs(x) !== Math.abs(y)) return [];
  const length = Math.max(Math.abs(x), Math.abs(y)) + 1;
  return Array.from({ length }, (_, i) => grid[from.row + Math.sign(y) * i]?.[from.column + Math.sign(x) * i] ?? '');
}

function endOf({ column, row }: Place, [x, y]: Way, length: number): Place {
  return { column: column + x * (length - 1), row: row + y * (length - 1) };
}

function placesIn(size: number): Place[] {
  return Array.from({ length: size * size }, (_, i) => ({ column: i % size, row: Math.floor(i / size) }));
}

/** Whether a word can be read in the grid, from one place on; or, with what stands in `free` places, could be. */
const reads = (grid: string[][], { column, row }: Place, [x, y]: Way, letters: string[], free: string | null = null) =>
  letters.every((letter, i) => {
    const there = grid[row + y * i]?.[column + x * i];
    return there === letter || there === free;
  });

const allWays: Way[] = [...ways, ...ways.map(([x, y]): Way => [-x, -y])];

/** How often a word can be read in the grid, in any direction. */
const count = (grid: string[][], letters: string[]) =>
  placesIn(grid.length)
    .filter(({ column, row }) => grid[row]?.[column] === letters[0])
    .flatMap((place) => allWays.filter((way) => reads(grid, place, way, letters))).length;

function hide(words: string[], size: number): { grid: string[][]; hidden: HiddenWord[] } | undefined {
  const grid = Array.from({ length: size }, () => Array<string>(size).fill(''));
  const hidden: HiddenWord[] = [];
  const spots = shuffled(placesIn(size).flatMap((from) => ways.map((way) => ({ from, way }))));
  for (const word of words) {
    const letters = lettersOf(word);
    // Words that begin alike would lie on one another.
    const isFree = (place: Place) => hidden.every(({ from }) => from !== place);
    const spot = spots.find(({ from, way }) => isFree(from) && reads(grid, from, way, letters, ''));
    if (!spot) return undefined;
    const { from, way } = spot;
    for (const [i, letter] of letters.entries()) {
      const row = grid[from.row + way[1] * i] as string[];
      row[from.column + way[0] * i] = letter;
    }
    hidden.push({ word, from, to: endOf(from, way, letters.length) });
  }
  return { grid, hidden };
}

/**
 * A square of letters that hides each word once. The others come from the same words, without vowels: so they belong to
 * the language, and make no words of their own that nobody wants to read.
 */
export function hideWords(words: string[]): { grid: string[][]; hidden: HiddenWord[] } {
  const longest = [...words].sort((one, other) => lettersOf(other).length - lettersOf(one).length);
  const letters = longest.flatMap(lettersOf);
  const consonants = letters.filter((letter) => !/^[AEIOUYÄÖÜÀ-ÆÈ-ÏÒ-ØÙ-Ý]/.test(letter));
  const filling = consonants.length ? consonants : letters;
  const fill = () => filling[Math.floor(Math.random() * filling.length)] ?? '';
  const start = Math.max(least, lettersOf(longest[0] ?? '').length, Math.ceil(Math.sqrt(letters.length * 1.6)));
  let grids = 0;
  for (let attempt = 0; ; attempt++) {
    const found = hide(longest, start + Math.floor(attempt / tries));
    if (!found) continue;
    grids += 1;
    const grid = found.grid.map((row) => row.map((letter) => letter || fill()));
    // Words that read the same both ways are found twice, and words inside of others again.
    const isClear = longest.every((word) => {
      const own = lettersOf(word);
      return count(grid, own) === count(found.grid, own);
    });
    if (isClear || grids === enoughGrids) return { grid, hidden: found.hidden };
  }
}
