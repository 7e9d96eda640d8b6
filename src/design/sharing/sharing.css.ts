/*
 * Styles the copy button, the link row around it and the list of networks. The rules sit in the
 * components layer, so they win over the primitives they are put on, such as the `Typography` with
 * `copied`.
 */
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { space, typography } = appTheme;

export const copyRow = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    borderRadius: 2 * appTheme.sizes.borderRadius,
    background: colors.lightGrey,
  },
  'CopyLink__Row',
);
/**
 * An input has a width of its own, below which a flex item doesn't shrink. `minWidth: 0` lifts
 * that limit, so a long link is cut with an ellipsis and the button keeps its place.
 */
export const link = componentStyle(
  {
    flex: 1,
    minWidth: 0,
    padding: `${space(1.5)}px 0 ${space(1.5)}px ${space(2)}px`,
    border: 0,
    background: 'none',
    color: colors.text,
    textOverflow: 'ellipsis',
    ...typography.small,
  },
  'CopyLink__Link',
);
/**
 * The positioned ancestor from which `copied` measures its place; `flex: 'none'` keeps the button
 * from being squeezed by the link.
 */
export const copyFrame = componentStyle({ position: 'relative', flex: 'none' }, 'CopyButton');
/**
 * The square has a fixed size and centres the icon, so both icon sizes leave the same area to
 * press.
 */
export const copy = componentStyle(
  {
    display: 'grid',
    placeItems: 'center',
    width: rem(48),
    height: rem(48),
    padding: 0,
    border: 0,
    background: 'none',
    cursor: 'pointer',
  },
  'CopyButton__Button',
);
/** Above the button that was pressed. */
export const copied = componentStyle(
  {
    position: 'absolute',
    top: -space(4),
    insetInlineEnd: 0,
    padding: '4px 12px',
    borderRadius: 15,
    background: colors.navy,
    color: colors.fixedWhite,
    whiteSpace: 'nowrap',
    opacity: 0,
    pointerEvents: 'none',
    transition: `opacity ${appTheme.transition.fast}`,
    selectors: { '&[data-shown]': { opacity: 1 } },
  },
  'CopyButton__Copied',
);

export const networks = componentStyle(
  { display: 'flex', flexWrap: 'wrap', justifyContent: 'space-around', gap: space() },
  'ShareNetworks',
);
/**
 * The minimum width keeps a network with a short name from getting a narrower column than 72 px.
 */
export const network = componentStyle(
  {
    display: 'grid',
    justifyItems: 'center',
    gap: space(),
    minWidth: 72,
    padding: space(0.5),
    border: 0,
    background: 'none',
    cursor: 'pointer',
  },
  'ShareNetworks__Network',
);
