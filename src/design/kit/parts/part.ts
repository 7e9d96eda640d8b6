import { globalStyle, type StyleRule } from '@vanilla-extract/css';
import { addFunctionSerializer } from '@vanilla-extract/css/functionSerializer';
import { componentRules, componentStyle } from '../../theme/layers.css';
import type { BaseName } from './bases';
import type { Part, PropsOf, Values } from './createPart';

type Rules = Record<string, StyleRule>;

type Options<Base extends BaseName, States, Looks, Given> = {
  /** Boolean properties, each with rules of its own. */
  states?: States;
  /** Properties that choose among looks: `{ size: { sm: { … }, lg: { … } } }`. */
  looks?: Looks;
  /** Properties that the rules read as variables: `{ zIndex: 'text' }` is `var(--zIndex)`. */
  values?: Given;
  /** Rules for what stands inside and is no part of its own, by selector: `{ svg: { … } }`. */
  inside?: Rules;
  /** What the base is given unless its user says otherwise. */
  defaults?: Partial<PropsOf<Base>>;
};

/**
 * An element with a look of its own. It stands in a `*.css.ts` file, where style and component share a line:
 *
 *     export const PostPill__StyledPill = part('Pill', 'PostPill__StyledPill', { cursor: 'pointer' });
 */
export function part<
  Base extends BaseName,
  States extends Rules = Record<never, never>,
  Looks extends Record<string, Rules> = Record<never, never>,
  Given extends Values = Record<never, never>,
>(base: Base, name: string, rule: StyleRule, options: Options<Base, States, Looks, Given> = {}) {
  const { states = {}, looks = {}, values = {}, inside = {}, defaults = {} } = options;
  const classesOf = (rules: Rules) =>
    Object.fromEntries(Object.entries(rules).map(([key, look]) => [key, componentStyle(look, `${name}--${key}`)]));
  // The look comes first in the style sheet, so that what is chosen wins over it.
  const look = componentStyle(rule, name);
  for (const [selector, rules] of Object.entries(inside)) globalStyle(`${look} ${selector}`, componentRules(rules));
  const choices = Object.entries<Rules>(looks).map(([property, rules]) => [property, classesOf(rules)]);
  // The style sheet is gone when the page runs. What is left of a part is this call.
  return addFunctionSerializer((() => undefined) as unknown as Part<Base, States, Looks, Given>, {
    importPath: '@/design/kit/parts/createPart',
    importName: 'createPart',
    args: [
      base,
      name,
      { look, states: classesOf(states), looks: Object.fromEntries(choices) },
      values,
      defaults as never,
    ],
  });
}
