export type RequestData = Record<string, unknown> | unknown[];

const isGiven = (value: unknown) => value !== undefined && value !== null;

const givenEntries = (data: RequestData) => Object.entries(data).filter(([, value]) => isGiven(value));

const encodePair = (name: string, value: unknown) => `${name}=${encodeURIComponent(String(value))}`;

/** A list becomes repeated names: `ids=1&ids=2`. */
export const encodeQuery = (data: RequestData): string =>
  givenEntries(data)
    .flatMap(([name, value]) => [value].flat().map((item) => encodePair(encodeURIComponent(name), item)))
    .join('&');

export const encodeJson = (data: RequestData): string =>
  JSON.stringify(Array.isArray(data) ? data : Object.fromEntries(givenEntries(data)));

const encodeField = (name: string, value: unknown): string =>
  typeof value === 'object' ? encodeForm(value as RequestData, name) : encodePair(name, value);

/** Records inside are written as `owner.name=…`, lists as `tags[]=…`. */
export const encodeForm = (data: RequestData, prefix = ''): string =>
  givenEntries(data)
    .flatMap(([key, value]) => {
      const name = prefix ? `${prefix}.${key}` : key;
      return Array.isArray(value) ? value.map((item) => encodeField(`${name}[]`, item)) : encodeField(name, value);
    })
    .filter(Boolean)
    .join('&');

/** Lists and records that may be absent. Any other `null` has a meaning: it empties a field, or an author's slide holds it. */
const OPTIONAL = [
  'prerequisites',
  'planning',
  'mandatory',
  'lessons',
  'briefcaseDocuments',
  'briefcaseDocumentsProgress',
  'session',
  'socialMedia',
];

/** Lists that are always there, if only with nothing in them. */
const LISTS = ['items', 'courses', 'courseIds', 'lessonSummaries', 'slides'];

/** Authors may have left a slide without anything on it. */
const withData = (slide: unknown) =>
  typeof slide === 'object' && slide && 'data' in slide && slide.data === null ? { ...slide, data: {} } : slide;

/** One of these parts may be `null`, or a list may have a gap. */
const emptyPart = new RegExp(`"(?:${[...OPTIONAL, ...LISTS, 'data'].join('|')})"\\s*:\\s*null|[[,]\\s*null\\s*[,\\]]`);

const withoutGaps = (list: unknown[]) => (list.includes(null) ? list.filter((item) => item !== null) : list);

function withoutNull(name: string, value: unknown): unknown {
  const isList = LISTS.includes(name);
  if (name === 'slides' && Array.isArray(value)) return withoutGaps(value).map(withData);
  // A reply that is a list has no name.
  if (Array.isArray(value)) return isList || OPTIONAL.includes(name) || !name ? withoutGaps(value) : value;
  if (value !== null) return value;
  if (isList) return [];
  return OPTIONAL.includes(name) ? undefined : null;
}

/** The value of a reply. An optional part that comes as `null` is absent, so that nobody has to expect both. */
export const decodeReply = (text: string): unknown =>
  // Looking at each value takes long in a large reply.
  JSON.parse(text, emptyPart.test(text) ? withoutNull : undefined);
