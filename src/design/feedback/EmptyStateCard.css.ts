/*
 * Styles of the card: one class centres the content in at least the full height of the parent, the
 * other draws the round ground behind the icon.
 */
import { colors } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { space } = appTheme;

export const fullScreen = componentStyle(
  { display: 'flex', flexDirection: 'column', justifyContent: 'center', boxSizing: 'border-box', minHeight: '100%' },
  'EmptyStateCard__FullScreen',
);

export const iconBackground = componentStyle(
  { display: 'flex', marginBottom: space(2), padding: space(3), borderRadius: '50%', background: colors.lightGrey },
  'EmptyStateCard__IconBackground',
);
