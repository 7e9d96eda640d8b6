/*
 * Styles a row of tabs with a sliding indicator, and a dialog with a header and a feedback
 * message. The parts hold the resting looks and the transitions; positions and opacity that change
 * at run time come from whoever uses them.
 */
import { colors, withAlpha } from '../../theme/colors';
import { appTheme } from '../../theme/theme';
import { part } from './part';

const { space } = appTheme;

export const styled__TabList = part('div', 'styled__TabList', {
  position: 'relative',
  display: 'inline-flex',
  paddingInline: space(6),
  borderBottom: `1px solid ${colors.greyHover}`,
  background: colors.white,
});
/**
 * Lies on the bottom edge of the tab list, its positioned parent. Its start and width have to be
 * set from outside, and a change of either slides it for 0.2s.
 */
export const styled__TabIndicator = part('div', 'styled__TabIndicator', {
  position: 'absolute',
  bottom: 0,
  height: 3,
  background: colors.blue,
  transition: 'inset-inline-start 0.2s, width 0.2s',
});
export const styled__Tab = part(
  'button',
  'styled__Tab',
  {
    border: 0,
    background: colors.white,
    color: colors.text,
    cursor: 'pointer',
    transition: 'background-color 0.2s, color 0.2s',
    selectors: {
      '&:hover': {
        borderRadius: '4px 4px 0 0',
        background: withAlpha(colors.blue, 0.1),
        color: colors.textBlue,
      },
    },
  },
  { states: { isActive: { color: colors.textBlue } } },
);

export const styled__StyledDialog = part('Dialog', 'styled__StyledDialog', {
  display: 'flex',
  flexDirection: 'column',
  width: 900,
});
export const styled__Header = part('Box', 'styled__Header', { borderBottom: `1px solid ${colors.greyHover}` });
/**
 * Both inline edges at 0, a width that fits the text and automatic margins centre the message.
 * Clicks pass through it.
 */
export const styled__Feedback = part(
  'div',
  'styled__Feedback',
  {
    position: 'absolute',
    insetInline: 0,
    width: 'fit-content',
    marginInline: 'auto',
    borderRadius: '0 0 4px 4px',
    background: colors.blue,
    color: colors.white,
    pointerEvents: 'none',
    transition: 'opacity 0.2s',
  },
  { states: { error: { background: colors.red } } },
);
