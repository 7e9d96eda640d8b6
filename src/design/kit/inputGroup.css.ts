/*
 * Joins fields and buttons into one control by squaring every child's corners and then rounding
 * only the outer ones.
 */
import { globalStyle } from '@vanilla-extract/css';
import { button } from '../controls/Button.css';
import { field } from '../controls/Input.css';
import { componentRules, componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { sizes, space } = appTheme;
const round = sizes.borderRadius;

export const group = componentStyle({ display: 'flex' }, 'InputGroup');

const control = `:is(.${field}, .${button})`;

globalStyle(`${group} > *`, componentRules({ borderRadius: 0 }));
// Without `minWidth: 0` a field would not shrink below its natural width and could push the
// buttons out.
globalStyle(`${group} > ${field}`, componentRules({ flex: 1, minWidth: 0 }));
// As much as a field has below it.
globalStyle(`${group} > ${button}`, componentRules({ marginBottom: space(2) }));
// More specific than the `> *` rule, so it wins over the squared corners. A lone field or button
// is both first and last child and gets all four corners round.
globalStyle(
  `${group} > ${control}:first-child`,
  componentRules({ borderStartStartRadius: round, borderEndStartRadius: round }),
);
globalStyle(
  `${group} > ${control}:last-child`,
  componentRules({ borderStartEndRadius: round, borderEndEndRadius: round }),
);
