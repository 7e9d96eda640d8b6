/*
 * Builds the component that a part becomes on the page. The style sheet is evaluated beforehand
 * and leaves a call of createPart with class names, variable kinds and defaults. At each render
 * the component sorts its properties: states and looks select classes, values become CSS variables
 * in the inline style, and the rest goes to the base.
 */
import type { ComponentProps, CSSProperties, ElementType, ReactElement } from 'react';
import { classNames } from '../../primitives/styleProps';
import { colorOf } from '../../theme/colors';
import { type BaseName, bases } from './bases';

type Place = { x: number; y: number; scaleX: number; scaleY: number };

/** How a property is written as a value of a style sheet. */
const writers = {
  pixels: (value: string | number) => (typeof value === 'number' ? `${value}px` : value),
  /** A token, or any other colour. */
  colour: (value: string) => colorOf(value),
  text: (value: string | number) => value,
  // Offsets are rounded to whole pixels, so x of 10.6 gives 11px, while scales keep their
  // fractions.
  place: ({ x, y, scaleX, scaleY }: Place) => ({
    '--translate-x': `${Math.round(x)}px`,
    '--translate-y': `${Math.round(y)}px`,
    '--scale-x': scaleX,
    '--scale-y': scaleY,
  }),
};

type Writers = typeof writers;

/** The properties that a part's style sheet reads as variables. */
export type Values = Record<string, keyof Writers>;

export type PropsOf<Base extends BaseName> = ComponentProps<
  Base extends keyof typeof bases ? (typeof bases)[Base] : Base
>;

/**
 * The base's own properties of the same name are taken out first, so that a part can give color or
 * size a type of its own.
 */
type PartProps<Base extends BaseName, States, Looks, Given extends Values> = Omit<
  PropsOf<Base>,
  keyof States | keyof Looks | keyof Given
> & { [Name in keyof States]?: boolean | number } & { [Name in keyof Looks]?: keyof Looks[Name] } & {
  [Name in keyof Given]?: Parameters<Writers[Given[Name]]>[0];
};

type Classes = {
  look: string;
  states: Record<string, string>;
  looks: Record<string, Record<string, string>>;
};

export type Part<Base extends BaseName = BaseName, States = unknown, Looks = unknown, Given extends Values = Values> = {
  (props: PartProps<Base, States, Looks, Given>): ReactElement;
  displayName: string;
  base: Base;
  classes: Classes;
  values: Values;
};

type AnyProps = { className?: string; style?: CSSProperties; [property: string]: unknown };

/** A part as its style sheet leaves it: classes for its look, its states and what can be chosen. */
export function createPart(base: BaseName, displayName: string, classes: Classes, values: Values, defaults: object) {
  const { look, states, looks } = classes;
  // These names are used up here and kept from the base, where a plain element would get them as
  // unknown attributes.
  const own = { ...states, ...looks, ...values };
  // A name that isn't in bases, such as div, is rendered as the HTML element.
  const Base = (base in bases ? bases[base as keyof typeof bases] : base) as ElementType;
  const draw = ({ className, style, ...props }: AnyProps) => {
    // Numbers work as switches too: 0 is off and 1 is on.
    const active = Object.entries(states).map(([name, state]) => Boolean(props[name]) && state);
    // Without a choice the lookup finds no class.
    const chosen = Object.entries(looks).map(([name, choices]) => choices[String(props[name])]);
    // An undefined value sets no variable, so the fallback in the style sheet applies, as in
    // var(--width, 100%).
    const variables = Object.entries(values)
      .filter(([name]) => props[name] !== undefined)
      .map(([name, writer]) => {
        const written = writers[writer](props[name] as never);
        // A place yields four variables at once. Other writers yield one, named after the
        // property: zIndex of 5 becomes --zIndex: 5.
        return typeof written === 'object' ? written : { [`--${name}`]: written };
      });
    // Later entries win: the user's properties over the defaults, and the user's style over the
    // variables.
    return (
      <Base
        {...defaults}
        {...Object.fromEntries(Object.entries(props).filter(([name]) => !(name in own)))}
        className={classNames(look, ...chosen, ...active, className)}
        style={Object.assign({}, ...variables, style)}
      />
    );
  };
  return Object.assign(draw, { displayName, base, classes, values });
}
