/*
 * Styles a number field with a label joined to its start or end, so that they look like one box.
 * The row stretches its children to one height, which is why the field's own height is `auto`.
 */
import { colors } from '../../theme/colors';
import { appTheme } from '../../theme/theme';
import { part } from './part';

const { sizes, space } = appTheme;
const round = sizes.borderRadius;
const roundEnd = { borderStartEndRadius: round, borderEndEndRadius: round };
const roundStart = { borderStartStartRadius: round, borderEndStartRadius: round };

export const BoxedNumberInput__InputGroup = part('div', 'BoxedNumberInput__InputGroup', {
  display: 'flex',
  alignItems: 'stretch',
});

/**
 * Shared by all the labels. The prefix and suffix spread it first and then drop the border on the
 * side facing the field, whose own border draws the line between them; in the other order the full
 * border would come back.
 */
const label = {
  display: 'inline-flex',
  margin: 0,
  padding: `${space()}px ${space(2)}px`,
  border: `1px solid ${colors.grey}`,
  background: colors.lightGrey,
} as const;
export const BoxedNumberInput__Label = part('Typography', 'BoxedNumberInput__Label', label);
export const BoxedNumberInput__PrefixLabel = part('Typography', 'BoxedNumberInput__PrefixLabel', {
  ...label,
  ...roundStart,
  borderInlineEnd: 0,
});
export const BoxedNumberInput__SuffixLabel = part('Typography', 'BoxedNumberInput__SuffixLabel', {
  ...label,
  ...roundEnd,
  borderInlineStart: 0,
});
/**
 * `roundEnd` must follow `borderRadius: 0`, since the shorthand would reset its corners.
 */
export const BoxedNumberInput__StyledNumberInput = part(
  'NumberInput',
  'BoxedNumberInput__StyledNumberInput',
  {
    flex: '1 1 0',
    width: '100%',
    minWidth: 80,
    height: 'auto',
    marginBottom: 0,
    padding: `${space()}px ${space(2)}px`,
    border: `1px solid ${colors.grey}`,
    borderRadius: 0,
    ...roundEnd,
    selectors: { '&:hover': { borderColor: colors.greyHover }, '&:focus': { borderColor: colors.blue } },
  },
  { states: { withSuffix: { borderRadius: round } } },
);
