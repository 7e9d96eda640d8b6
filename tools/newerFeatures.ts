import data from '@mdn/browser-compat-data/forLegacyNode';
import { type Declaration, type Node, parse } from 'postcss';

type Support = { version_added?: string | boolean | null; flags?: unknown; alternative_name?: string };
/** A feature in the tables of what browsers know. Its parts stand beside that, by their names. */
type Feature = { __compat?: { support: Record<string, Support | Support[] | undefined> } };

type Tables = { [name: string]: unknown } | undefined;

const partsOf = (feature: Feature = {}) =>
  Object.entries(feature).filter(([name]) => name !== '__compat') as [string, Feature][];

/** The feature at "javascript.builtins". */
const find = (path: string) =>
  path.split('.').reduce((feature, name) => feature?.[name] as Tables, data as unknown as Tables) as
    | Feature
    | undefined;

/** What every program has at hand: a new name of theirs is seldom anybody else's. */
const COMMON = ['Array', 'Map', 'Set', 'String'];

/** Asked for before it is used, or a method of a library's own */
const KNOWN = ['Intl.Segmenter', 'new OffscreenCanvas(', '.getOrInsert('];

/** What the tables name in words of their own. A pattern that looks back stops a whole file. */
const OTHERS = [
  String.raw`\(\?<[=!]`,
  // Iterators have the methods of lists only since lately.
  String.raw`\.(?:entries|keys|values)\(\)\.(?:drop|every|filter|find|flatMap|forEach|map|reduce|some|take|toArray)\(`,
];
const CONTAINER_UNITS = ['cqw', 'cqh', 'cqi', 'cqb', 'cqmin', 'cqmax'];

/**
 * Where these are missing, everything can still be read and done: lines break elsewhere, things appear at once, or stand at
 * the start of their room.
 */
const DISPENSABLE = [
  /^@?container|^@starting-style|^field-sizing|^content-visibility|^contain-intrinsic|^:?-/,
  /^text-(?:wrap|size-adjust)|^hyphen|^speak|^overscroll|^scrollbar|^align-content: start|: safe$/,
];

const toPattern = (name: string) =>
  `${/^\w/.test(name) ? '\\b' : ''}${name.replace(/[.(]/g, '\\$&')}${/\w$/.test(name) ? '\\b' : ''}`;

/** A browser that doesn't know a declaration keeps the one before, unless the value has to wait for a variable. */
function hasFallback(declaration: Declaration): boolean {
  const before = declaration.prev();
  const isSame = before?.type === 'decl' && before.prop.replace('-webkit-', '') === declaration.prop;
  return isSame && !declaration.value.includes('var(');
}

const isAskedFor = (node?: Node): boolean =>
  Boolean(node) && ((node as { name?: string }).name === 'supports' || isAskedFor(node?.parent as Node | undefined));

/** Finds in built files what one of these browsers lacks, which the build could not write otherwise. */
export function newerFeatures(browsers: Record<string, number>) {
  const isIn = ({ version_added: since, flags, alternative_name: other }: Support, version: number) =>
    !flags && !other && Number.parseFloat(String(since).replace('≤', '')) <= version;
  const isNew = ({ __compat }: Feature = {}) =>
    Boolean(__compat) &&
    Object.entries(browsers).some(
      ([name, version]) => ![__compat?.support[name] ?? []].flat().some((support) => isIn(support, version)),
    );
  const newParts = (path: string) => partsOf(find(path)).flatMap(([name, part]) => (isNew(part) ? [name] : []));

  const ofLanguage = partsOf(find('javascript.builtins')).flatMap(([owner]) =>
    newParts(`javascript.builtins.${owner}`)
      .filter((name) => /^\w+$/.test(name))
      .flatMap((name) => [`${owner}.${name}`, ...(COMMON.includes(owner) ? [`.${name}(`] : [])]),
  );
  const ofPages = partsOf(find('api')).flatMap(([owner]) =>
    newParts(`api.${owner}`).flatMap((name) => {
      if (name === owner) return [`new ${owner}(`];
      return name.endsWith('_static') ? [`${owner}.${name.replace('_static', '')}`] : [];
    }),
  );
  const names = [...ofLanguage, ...ofPages].filter((name) => !KNOWN.includes(name));
  const missing = new RegExp([...OTHERS, ...names.map(toPattern)].join('|'), 'g');

  const newTypes = (type?: Feature): string[] =>
    partsOf(type).flatMap(([name, part]) => [...(isNew(part) ? [name] : []), ...newTypes(part)]);
  const functions = new Set(newTypes(find('css.types')));
  const units = new Set(newParts('css.types.length'));
  if (units.has('container_query_length_units')) for (const unit of CONTAINER_UNITS) units.add(unit);
  const atRules = new Set(newParts('css.at-rules'));
  const selectors = new Set(newParts('css.selectors'));
  const properties = new Set(newParts('css.properties'));

  function newIn({ prop, value }: Declaration): string[] {
    if (properties.has(prop)) return [prop];
    const words = value.split(/[\s,()]+/);
    const keywords = newParts(`css.properties.${prop}`).filter((name) => words.includes(name.replaceAll('_', '-')));
    const called = [...value.matchAll(/([a-z][\w-]*)\(/g)].flatMap(([, name = '']) =>
      functions.has(name) ? name : [],
    );
    const measured = [...value.matchAll(/\d([a-z]+)\b/g)].flatMap(([, unit = '']) => (units.has(unit) ? unit : []));
    return [...keywords.map((name) => `${prop}: ${name}`), ...called.map((name) => `${name}()`), ...measured];
  }

  return {
    inScript: (code: string) => [...new Set(code.match(missing))],
    inStyles(styles: string) {
      const found = new Set<string>();
      parse(styles).walk((node) => {
        if (isAskedFor(node)) return;
        if (node.type === 'decl' && !hasFallback(node)) for (const name of newIn(node)) found.add(name);
        if (node.type === 'atrule' && atRules.has(node.name)) found.add(`@${node.name}`);
        if (node.type === 'rule')
          for (const [, name = ''] of node.selector.matchAll(/:([a-z-]+)/g))
            if (selectors.has(name)) found.add(`:${name}`);
      });
      return [...found].filter((name) => !DISPENSABLE.some((pattern) => pattern.test(name)));
    },
  };
}
