/*
 * Lays out the screen after a claim as one centred column that scrolls when it is too low. On
 * narrow windows the auto margins above the picture and above the button share the free height,
 * which puts the button at the bottom. With no height to spare they shrink to 0, so the top can
 * still be reached by scrolling. From `wide` on, fixed distances replace them.
 */
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { screens, space } = appTheme;
const wide = `(min-width: ${screens.screenMdMin}px)`;

export const screen = screenStyle({ height: '100%' }, 'Congratulations');
export const body = screenStyle({ height: '100%' }, 'Congratulations__Body');
export const content = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    boxSizing: 'border-box',
    // A small window and large words scroll.
    overflow: 'auto',
    padding: space(3),
    textAlign: 'center',
    '@media': { [wide]: { paddingTop: 0 } },
  },
  'Congratulations__Content',
);
export const picture = screenStyle(
  {
    flex: 'none',
    width: 280,
    maxWidth: '100%',
    height: 'auto',
    aspectRatio: '1',
    margin: `auto 0 ${space(5)}px`,
    borderRadius: '50%',
    '@media': { [wide]: { width: 400, margin: 60 } },
  },
  'Congratulations__Picture',
);
export const title = screenStyle({ fontSize: rem(28), lineHeight: rem(36) }, 'Congratulations__Title');
export const words = screenStyle(
  { maxWidth: rem(440), marginTop: space(1.5), textWrap: 'pretty' },
  'Congratulations__Words',
);
export const button = screenStyle(
  {
    flex: 'none',
    maxWidth: 374,
    marginTop: 'auto',
    color: 'inherit',
    '@media': { [wide]: { marginTop: space(4) } },
  },
  'Congratulations__Button',
);
