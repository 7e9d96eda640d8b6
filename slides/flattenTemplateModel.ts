/*
 * Turns the nested description of a slide's data into a tree that can be walked without knowing
 * how that description is written. One recursive function tells four shapes apart, in this order:
 * a type in an array is a list, any other type is a field, several types are a choice, and a
 * record without either is a group whose entries are flattened in turn. Each call passes its path
 * down, so a node's path is built from those above it.
 */
import { isRecord } from './utilities';

/** A model as editors walk it: a tree in which every node knows its name and its path. */
export interface TemplateModelElement {
  /**
   * Empty for the single element of a list of plain values. The alternatives of a "multi" bear the
   * name of the "multi" itself.
   */
  name: string;
  /** "model", "section" (a group), "repeater" (a list), "multi" (a choice of media), or a field's type. */
  type: string;
  /**
   * Names joined by dots, with "[]" after a list: the content of each answer is at
   * "model.answers[].content".
   */
  path: string;
  /**
   * Missing on plain fields. An entry is undefined where the nesting was cut off, so walkers have
   * to skip those.
   */
  elements?: (TemplateModelElement | undefined)[];
  min?: number;
  max?: number;
  help?: string;
  /**
   * A field keeps all the settings of its description, such as a default or a display name, under
   * their own names.
   */
  [setting: string]: unknown;
}

/**
 * What may stand in a description. With neither type nor types, the keys are the names of the
 * entries.
 */
interface Node {
  type?: string | [Node];
  types?: string[];
  min?: number;
  max?: number;
  help?: string;
}

export function flattenTemplateModel(
  model: object,
  name = 'model',
  parentPath = '',
  depth = 0,
): TemplateModelElement | undefined {
  // A description that contains itself would otherwise recurse until the stack is full.
  if (depth > 100) return undefined;
  // The filter drops the empty parent path of the root, which gives "model" and not ".model".
  const path = [parentPath, name].filter(Boolean).join('.');
  const node: Node = model;
  const { type, types, min, max, help } = node;
  // A group's help is a text about the group, not one of its entries, and so is left out of the
  // recursion.
  const entriesOf = (record: Node, parent: string) =>
    Object.entries(record)
      .filter(([key]) => key !== 'help')
      .map(([key, entry]) => flattenTemplateModel(entry, key, parent, depth + 1));

  // Has to be tested before the plain type, because an array is truthy as well.
  if (Array.isArray(type)) {
    const [item] = type;
    // A list of plain values gets one element without a name: "images" in the root gives the path
    // "model.images[]". A list of records gets one element for each entry, such as
    // "model.images[].caption". Just the first item of the array is read.
    const elements = item.type
      ? [{ name: '', type: String(item.type), path: `${path}[]` }]
      : entriesOf(item, `${path}[]`);
    return { name, type: 'repeater', path, min, max, help, elements };
  }
  // Type, name and path come after the spread, so a setting with one of these names can't replace
  // them.
  if (type) return { ...node, type, name, path };
  if (Array.isArray(types)) {
    // Each alternative is a copy of the node with a single type, so the next call returns it as a
    // field. The alternatives share the path of the "multi", and settings such as min, max and
    // help are found on them and not on the "multi".
    const elements = types.map((kind) =>
      flattenTemplateModel({ ...node, types: undefined, type: kind }, name, parentPath, depth + 1),
    );
    return { name, type: 'multi', path, elements };
  }
  const isRoot = name === 'model';
  // A group needs a record as its first entry; an empty group or a bare value stops the whole run
  // with an error. Just the first entry is looked at, so a group's help belongs after its fields.
  // The root is exempt and may be empty.
  if (!isRoot && !(isRecord(node) && isRecord(Object.values(node)[0]))) throw new Error('model-not-valid');
  return { name, type: isRoot ? 'model' : 'section', path, help, elements: entriesOf(node, path) };
}
