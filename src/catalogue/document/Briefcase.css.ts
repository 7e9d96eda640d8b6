/*
 * Centres one column in both directions over at least the full height of its parent, and styles
 * the pieces stacked in it. Title, text and button cap their width at 100%, so a narrow screen
 * shrinks them instead of letting them run past the padding.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { mixins, space } = appTheme;

export const page = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    boxSizing: 'border-box',
    minHeight: '100%',
    padding: space(3),
    background: colors.lightGrey,
    textAlign: 'center',
  },
  'Briefcase',
);
/** A lock before the sun, on its shelf. */
export const lock = screenStyle(
  {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: 240,
    height: 124,
    borderBottom: `16px solid ${colors.grey}`,
    background: `radial-gradient(circle, ${colors.white} 62px, transparent 62.5px)`,
  },
  'Briefcase__Lock',
);
/**
 * `space` gives a bare number, so a shorthand string has to add the px itself, while `padding`
 * takes the number as it is.
 */
export const title = screenStyle(
  { ...mixins.wordBreak, maxWidth: '100%', margin: `${space(3)}px 0 0` },
  'Briefcase__Title',
);
export const text = screenStyle(
  { ...mixins.wordBreak, maxWidth: 'min(500px, 100%)', margin: `${space()}px 0 0`, textWrap: 'balance' },
  'Briefcase__Text',
);
export const button = screenStyle(
  { flex: 'none', width: 328, maxWidth: '100%', marginTop: space(4) },
  'Briefcase__Button',
);
