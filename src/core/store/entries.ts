/** Slices by their names. */
export type SavedState = Record<string, unknown>;

/** Where a value stands in the state, from its slice down. */
export type Path = readonly (string | number)[];

/** A part of the state that is written by itself; without a value it is removed. */
export type Entry = readonly [path: Path, value: unknown];

/**
 * How state is cut into entries. A record has one for each field, and those that are named are cut further; a long list
 * is cut into groups. What is not named is one entry.
 */
export type Cuts = { readonly [field: string]: Cuts | 'groups' };

/** So many items take a slow phone about 3 ms to write; single ones take it seconds to read back. */
const GROUP_SIZE = 100;

type Fields = Record<string | number, unknown>;

const isSameList = (list: unknown[], other: unknown[]) =>
  list.length === other.length && list.every((item, index) => item === other[index]);

function addChangedGroups(now: unknown[], before: unknown[], path: Path, changes: Entry[]) {
  for (let start = 0; start < Math.max(now.length, before.length); start += GROUP_SIZE) {
    const group = now.slice(start, start + GROUP_SIZE);
    if (isSameList(group, before.slice(start, start + GROUP_SIZE))) continue;
    changes.push([[...path, start], group.length ? group : undefined]);
  }
}

function addChanges(now: unknown, before: unknown, cuts: Cuts[string] | undefined, path: Path, changes: Entry[]) {
  if (now === before) return;
  if (!cuts) changes.push([path, now]);
  else if (cuts === 'groups') addChangedGroups((now ?? []) as unknown[], (before ?? []) as unknown[], path, changes);
  else {
    const [fields, old] = [(now ?? {}) as Fields, (before ?? {}) as Fields];
    for (const name of Object.keys({ ...old, ...fields })) {
      if (fields[name] !== old[name]) addChanges(fields[name], old[name], cuts[name], [...path, name], changes);
    }
  }
}

/** What has to be written where `before` is saved. Whatever is the same object has not changed. */
export function changedEntries(now: SavedState, before: SavedState, cuts: Cuts): Entry[] {
  const changes: Entry[] = [];
  addChanges(now, before, cuts, [], changes);
  return changes;
}

/** Empty records and lists have no entries of their own. */
function complete(value: unknown, cuts: Cuts[string]): unknown {
  if (typeof (value ?? {}) !== 'object') return value;
  if (cuts === 'groups') return Array.isArray(value) ? value : Object.values(value ?? {}).flat();
  const fields = { ...(value as Fields) };
  for (const [name, cut] of Object.entries(cuts)) fields[name] = complete(fields[name], cut);
  return fields;
}

export const valueAt = (state: unknown, path: Path): unknown =>
  path.reduce((value, name) => (value as Fields | undefined)?.[name], state);

/** Writes entries into a state that may be changed. */
export function setEntries(state: object, entries: Iterable<Entry>): void {
  for (const [path, value] of entries) {
    let fields = state as Fields;
    for (const name of path.slice(0, -1)) {
      fields[name] ??= {};
      fields = fields[name] as Fields;
    }
    const name = path[path.length - 1] as string;
    if (value === undefined) delete fields[name];
    else fields[name] = value;
  }
}

/** The state that was cut into these entries. A slice of which nothing is there stays away. */
export function joinEntries(entries: Iterable<Entry>, cuts: Cuts): SavedState {
  const state: SavedState = {};
  setEntries(state, entries);
  return Object.fromEntries(
    Object.entries(state).map(([name, slice]) => [name, cuts[name] ? complete(slice, cuts[name]) : slice]),
  );
}
