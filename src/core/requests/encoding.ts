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

/** Lists and texts that are always there, if only with nothing in them. */
const LISTS = new Set(['items', 'courses', 'courseIds', 'lessonSummaries', 'slides']);
const TEXTS = new Set(['title', 'name', 'description', 'content', 'text']);

/** What authors have put on slides, and what slides remember, is theirs: there a `null` may have a meaning. */
const KEPT = new Set(['slides', 'slideData', 'contentEngineState']);

type Fields = Record<string, unknown>;

/** Authors may have left a slide without anything on it. */
const withData = (slide: Fields) => (slide.data === null ? { ...slide, data: {} } : slide);

function withoutNull(name: string, value: unknown, isKept: boolean): unknown {
  if (value === null) {
    if (LISTS.has(name)) return [];
    if (isKept) return null;
    return TEXTS.has(name) ? '' : undefined;
  }
  if (typeof value !== 'object') return value;
  if (Array.isArray(value)) {
    const items = isKept && !LISTS.has(name) ? value : value.filter((item) => item !== null);
    const tidy = items.map((item) => withoutNull('', item, isKept));
    return name === 'slides' ? (tidy as Fields[]).map(withData) : tidy;
  }
  const fields = value as Fields;
  // A lesson may have no look of its own.
  if ('slides' in fields && fields.styleConfiguration === null) fields.styleConfiguration = {};
  for (const [key, field] of Object.entries(fields)) {
    const tidy = withoutNull(key, field, isKept || KEPT.has(key));
    // An absent field keeps its name: where a reply goes into an older record, it empties that.
    if (tidy !== field) fields[key] = tidy;
  }
  return fields;
}

/** The value of a reply. What comes as `null` is absent, so that nobody has to expect both. */
export function decodeReply(text: string): unknown {
  const reply: unknown = JSON.parse(text);
  // Looking at each value takes long in a large reply.
  return /[:[,]\s*null\b/.test(text) ? withoutNull('', reply, false) : reply;
}
