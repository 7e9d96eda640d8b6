/*
 * Styles the group training screen: a band on top for the course picture, and a card below it. On
 * narrow screens the card's negative top margin pulls it over the band, and its relative position
 * keeps it painted above; on wide ones it stands clear of the band.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { screens, space } = appTheme;

/**
 * With border-box the bottom padding counts towards the 100%, so short content doesn't make the
 * screen scroll.
 */
export const screen = screenStyle(
  { boxSizing: 'border-box', minHeight: '100%', paddingBottom: space(3), background: colors.lightGrey },
  'GroupTraining',
);
/**
 * Positioned, so that the ::after shade is laid out against the band and not against an outer
 * element.
 */
export const band = screenStyle(
  {
    position: 'relative',
    height: 200,
    background: '#00122d',
    // The way back is white, and pictures may be pale.
    '::after': {
      content: '',
      position: 'absolute',
      inset: '0 0 auto',
      height: 96,
      background: 'linear-gradient(rgb(0 18 45 / .8), transparent)',
    },
  },
  'GroupTraining__Band',
);
export const picture = screenStyle(
  { display: 'block', width: '100%', height: '100%', objectFit: 'cover' },
  'GroupTraining__Picture',
);
/** The confirmation and the failure stand in the same place, so that nothing jumps after "Retry". */
export const card = screenStyle(
  {
    position: 'relative',
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    width: 'auto',
    maxWidth: screens.screenMdMin,
    margin: `${-space(4)}px ${space(2)}px 0`,
    padding: `${space(4)}px ${space(3)}px`,
    border: `1px solid ${colors.grey}`,
    borderRadius: 8,
    background: colors.white,
    textAlign: 'center',
    '@media': {
      [`(min-width: ${screens.screenMdMin + 4 * space(2)}px)`]: { margin: `${space(3)}px auto 0` },
    },
  },
  'GroupTraining__Card',
);
export const title = screenStyle({ maxWidth: '100%', margin: `${space()}px 0 ${space(2)}px` }, 'GroupTraining__Title');
export const note = screenStyle({ textWrap: 'balance' }, 'GroupTraining__Note');
