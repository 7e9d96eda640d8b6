import { plainText } from './text';

/** Half of a pair as a lesson stores it: a text, or the address of a picture. */
export interface Half {
  content?: string;
  type?: string;
}

export type Pair = readonly [left: Half, right: Half];

function parse(richText: string): HTMLTemplateElement {
  const parsed = document.createElement('template');
  parsed.innerHTML = richText;
  return parsed;
}

/** The colour and the ground that a part of a text has of its own. */
function paintOf(part: HTMLElement): string {
  const { color, backgroundColor, backgroundImage } = part.style;
  return [part.getAttribute('color'), color, backgroundColor, backgroundImage].join(' ').trim();
}

/** Then it tells nothing: it came along when the text was pasted. */
function isOnAllWords(paint: string, richText: string): boolean {
  const { content } = parse(richText);
  if (paint.includes('url(') || !/[\p{L}\p{N}]/u.test(content.textContent)) return false;
  for (const part of content.querySelectorAll<HTMLElement>('*')) if (paintOf(part) === paint) part.remove();
  return !content.textContent.trim();
}

/** The words of a rich text, with the pictures, colours and grounds that stand among them. */
function looksOfText(richText: string): string {
  const parsed = parse(richText);
  for (const part of parsed.content.querySelectorAll<HTMLElement>('*')) {
    const paint = paintOf(part);
    const drawing = part.matches('svg') && part.outerHTML;
    const looks = [part.getAttribute('src'), drawing, !isOnAllWords(paint, richText) && paint];
    if (!looks.some(Boolean)) continue;
    part.before(JSON.stringify(looks));
    part.after('[]');
  }
  return plainText(parsed.innerHTML);
}

/** What the learner sees of a half. Pictures are told apart by their address. */
const lookOf = ({ content = '', type = 'text' }: Half): string => (type === 'text' && looksOfText(content)) || content;

export const looksSame = (one: Half, other: Half): boolean => lookOf(one) === lookOf(other);

/**
 * What the learner has joined to each left half, beside the pairs that are wanted. Halves that look the same may change
 * places, since nobody can tell them apart. `right` is what belongs there: the learner's own half where it is right.
 */
export function judgePairs(made: [left: Half, right: Half | undefined][], wanted: Pair[]) {
  const open = [...wanted];
  const take = (isWanted: (pair: Pair) => boolean) => {
    const pair = open.find(isWanted);
    if (pair) open.splice(open.indexOf(pair), 1);
    return pair;
  };
  const found = made.map(
    ([left, right]) => right && take((pair) => looksSame(pair[0], left) && looksSame(pair[1], right)),
  );
  return made.map(([left], i) => {
    const pair = found[i] ?? take((one) => looksSame(one[0], left));
    return { isRight: found[i] !== undefined, right: pair?.[1] };
  });
}

/**
 * The place where each part of a learner's order belongs, if it has one. Parts that look the same may change places, and
 * what stands right stays there.
 */
export function placesIn(wanted: Half[], made: Half[]): (number | undefined)[] {
  const withPlace = (half: Half, place: number): Pair => [half, { content: String(place) }];
  return judgePairs(
    made.map((half, i) => [...withPlace(half, i)]),
    wanted.map(withPlace),
  ).map(({ right }) => right && Number(right.content));
}
