/*
 * Styles the header of an activity: an upper block with title and description, a lower block, and
 * the place for a failed load. The header is sticky with a negative offset, so its upper part can
 * scroll out of view while the rest stays.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { getNavbarHeight, mixins, screenMaxWidth, space, zIndex } = appTheme;

/**
 * The header sticks once the height given in --above has scrolled past the top, less --sat and
 * plus one space. Where --above is not set, 10000px let a header of ordinary height scroll away
 * entirely.
 */
export const header = componentStyle(
  {
    position: 'sticky',
    top: `calc(var(--sat) - var(--above, 10000px) - ${space()}px)`,
    zIndex: zIndex.POST_HEADER,
    borderBottom: `1px solid ${colors.grey}`,
  },
  'ActivityHeader',
);

export const upper = componentStyle(
  {
    maxWidth: screenMaxWidth,
    margin: '0 auto',
    // Leaves room for the toolbar with the back button.
    padding: `calc(var(--sat) + ${getNavbarHeight() + space(2)}px) ${space(4)}px 0`,
  },
  'ActivityHeader__Upper',
);

export const title = componentStyle(
  { ...mixins.wordBreak, margin: `0 0 ${space(2)}px`, textAlign: 'center' },
  'ActivityHeader__Title',
);

/**
 * The pre-line value keeps the line breaks of the text but collapses runs of spaces.
 */
export const description = componentStyle(
  { ...mixins.wordBreak, whiteSpace: 'pre-line', textAlign: 'center', textWrap: 'pretty' },
  'ActivityHeader__Description',
);

export const lower = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    gap: space(2),
    padding: `${space(3)}px ${space(4)}px`,
  },
  'ActivityHeader__Lower',
);

/** Below the way back. */
export const headerFailure = componentStyle(
  { padding: `calc(var(--toolbar-room, 0px) + ${space(2)}px) ${space(2)}px ${space(2)}px` },
  'ActivityHeader__Failure',
);
