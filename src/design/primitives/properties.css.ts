/*
 * Builds the lookup that `styleProps` uses: `gap` gets a class with `gap: var(--gap)`, and the
 * element sets `--gap`.
 */
import { propertyStyle } from '../theme/layers.css';

/**
 * The order counts: in one layer the later class wins, so `flexGrow` must follow `flex`. A name
 * missing here gets no class, and its variable has no effect.
 */
const properties = [
  ...['boxSizing', 'display', 'flex', 'flexFlow', 'flexDirection', 'flexWrap', 'alignSelf', 'justifySelf'],
  ...['alignItems', 'justifyContent', 'flexGrow', 'flexShrink', 'flexBasis', 'gap', 'rowGap', 'columnGap'],
  ...['paddingTop', 'paddingInlineEnd', 'paddingBottom', 'paddingInlineStart'],
  ...['marginTop', 'marginInlineEnd', 'marginBottom', 'marginInlineStart'],
  ...['textAlign', 'boxShadow', 'background', 'borderRadius', 'border', 'width', 'color', 'cursor'],
  ...['fontWeight', 'textTransform', 'textDecoration', 'wordBreak', 'whiteSpace'],
] as const;

/** One class for each property: it takes the value from a variable that the element sets. */
export const propertyClasses: Record<string, string> = Object.fromEntries(
  properties.map((property) => [property, propertyStyle({ [property]: `var(--${property})` }, `With__${property}`)]),
);
