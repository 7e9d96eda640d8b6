import type { CSSProperties } from 'react';
import { propertyClasses } from './properties.css';

export type StyleRules = Record<string, string | number | undefined>;

export const classNames = (...names: (string | false | undefined)[]) => names.filter(Boolean).join(' ') || undefined;

/**
 * Style properties as classes and variables. Unlike inline declarations they lose against the rules of a component that
 * is built on the primitive.
 */
export function styleProps(rules: StyleRules, className?: string, style?: CSSProperties) {
  const given = Object.entries(rules).filter(([, value]) => value !== undefined);
  return {
    className: classNames(...given.map(([name]) => propertyClasses[name]), className),
    style: { ...Object.fromEntries(given.map(([name, value]) => [`--${name}`, value])), ...style } as CSSProperties,
  };
}
