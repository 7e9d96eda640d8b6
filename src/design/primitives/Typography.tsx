import type { ComponentPropsWithRef, CSSProperties, ElementType } from 'react';
import { SafeHtml } from '../texts/SafeHtml';
import { colors, isColorName } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { marginStyles, paddingStyles, type SpacingProps, splitSpacing } from '../theme/spacing';
import type { TypographyVariant } from '../theme/theme';
import { classNames, styleProps } from './styleProps';
import { clamped, link, root, variants } from './Typography.css';

type TextRules = Pick<CSSProperties, 'textAlign' | 'textTransform' | 'textDecoration' | 'wordBreak' | 'whiteSpace'>;

export type TypographyProps = Omit<ComponentPropsWithRef<'a'>, 'color'> &
  SpacingProps &
  TextRules & {
    variant?: TypographyVariant;
    /** The element. Without it the variant decides. */
    as?: ElementType;
    /** An anchor, in the colour of links. */
    isLink?: boolean;
    testId?: string;
    /** "inherit" takes the colour of what is around. */
    color?: ColorName | 'inherit';
    weight?: CSSProperties['fontWeight'];
    /** Cuts the text after so many lines. */
    lineClamp?: number;
    width?: number | string;
    htmlFor?: string;
    /** Markup from outside, in place of children. It is cleaned before it shows. */
    html?: string;
  };

/** A fill's colour as words. */
const WORDS: Partial<Record<ColorName, ColorName>> = { red: 'textRed', green: 'textGreen', purple: 'textPurple' };

const ELEMENTS: Partial<Record<TypographyVariant, ElementType>> = {
  title3: 'h3',
  subtitle1: 'h4',
  subtitle2: 'h5',
  paragraph: 'p',
  small: 'small',
};

/** A text in the type scale. */
export function Typography({ testId = 'typography', className, style, ...props }: TypographyProps) {
  const [spacing, others] = splitSpacing(props);
  const { variant = 'normal', as, isLink, lineClamp, width, weight, ...looks } = others;
  // `blue` itself can't be read on a light ground.
  const { color = isLink ? 'textBlue' : 'text', ...texts } = looks;
  const { textAlign, textTransform, textDecoration, wordBreak, whiteSpace, html, children, ...rest } = texts;
  const Element: ElementType = isLink ? 'a' : (as ?? ELEMENTS[variant] ?? 'span');
  const rules = {
    // A button would take the browser's own.
    color: isColorName(color) ? colors[WORDS[color] ?? color] : 'inherit',
    fontWeight: weight,
    textAlign,
    ...paddingStyles(spacing),
    ...marginStyles(spacing),
    textTransform,
    textDecoration,
    width: typeof width === 'number' ? `${width}px` : width,
    wordBreak,
    whiteSpace,
  };
  const classes = classNames(
    root,
    variants[variant],
    isLink && link,
    typeof lineClamp === 'number' && clamped,
    className,
  );
  return (
    <Element
      data-testid={testId}
      {...rest}
      {...styleProps(rules, classes, { '--lines': lineClamp, ...style } as CSSProperties)}
    >
      {html === undefined ? children : <SafeHtml html={html} />}
    </Element>
  );
}
