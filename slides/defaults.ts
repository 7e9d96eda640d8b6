import type { TemplateField, TemplateModel } from './model';
import { isRecord } from './utilities';

type Data = Record<string, unknown>;

function fillEntry(entry: TemplateField | TemplateModel, value: unknown, fillLists: boolean): unknown {
  if (!entry.type && !entry.types) {
    return value === undefined || isRecord(value) ? withDefaults(entry as TemplateModel, value, fillLists) : value;
  }
  if (entry.types || typeof entry.type === 'string') return value === undefined ? entry.default : value;
  if (!fillLists) return value;

  const [item] = entry.type;
  if (item.type) return value ?? [item.default ?? ''];
  const items = value ?? [{}];
  return Array.isArray(items) ? items.map((one) => (isRecord(one) ? withDefaults(item, one, true) : one)) : items;
}

/**
 * Data in which every field that is absent has its default, in groups and, with `fillLists`, in the items of lists too;
 * an absent list then gets one empty item. What is there stays as it is.
 */
export function withDefaults(model: TemplateModel, data: Data = {}, fillLists = false): Data {
  const filled = { ...data };
  for (const [name, entry] of Object.entries(model)) {
    if (name === 'help' || typeof entry !== 'object') continue;
    const value = fillEntry(entry, data[name], fillLists);
    if (value !== undefined) filled[name] = value;
  }
  return filled;
}
