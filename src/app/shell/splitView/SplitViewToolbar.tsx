/*
 * Draws the main pane's toolbar from two contexts: the split view's says what to show, and the
 * scroll context says how far the screen's own title has moved. getLooks turns the behaviour and
 * that offset into the title's style and the choice of a filled ground. The back button appears
 * only where AppMobileContext asks for it, but its slot stays, so the title does not shift.
 */
import { type CSSProperties, useContext } from 'react';
import { useDispatch } from 'react-redux';
import { ScrollContext, SplitViewMainContext, type ToolbarBehaviour } from '@/core/layout/contexts';
import { navigationActions } from '@/core/router/actions';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { ChevronLeftIcon } from '@/design/icons/firstIcons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { colors, withAlpha } from '@/design/theme/colors';
import type { ColorName } from '@/design/theme/palettes';
import { AppMobileContext } from '../AppMobileContext';
import * as styles from './SplitViewToolbar.css';

/**
 * Goes back from the main pane's route and params, whatever the detail pane shows.
 */
function BackButton() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { mainRoute, mainParams, backButtonStyles } = useContext(SplitViewMainContext);
  // The two colours fall back as a pair: only a route without backButtonStyles gets white on
  // black.
  const { color, bgColor } = backButtonStyles ?? { color: 'fixedWhite', bgColor: 'fixedBlack' };
  return (
    <IconButton
      type="button"
      variant="transparent"
      icon={ChevronLeftIcon}
      iconSize="md"
      iconColor={color}
      className={styles.backButton}
      style={{ background: withAlpha(colors[bgColor as ColorName], 0.5) }}
      onClick={() => dispatch(navigationActions.goBack(mainRoute, mainParams))}
      aria-label={t('generic.back')}
      testId="go-back-button"
    />
  );
}

/** How far the screen's own title still is from the toolbar. */
const TITLE_MARGIN = 4;

/** The toolbar's title takes over when the screen's own has scrolled away. */
function getLooks(behaviour: ToolbarBehaviour, titleOffset: number): { title: CSSProperties; isFilled: boolean } {
  // Offsets of 4 or less, negative ones too, count as arrived and give 0.
  const distance = Math.max(titleOffset - TITLE_MARGIN, 0);
  if (behaviour === 'fixed') return { title: {}, isFilled: true };
  // Title and ground switch together: at offset 100 both are absent, at 0 both are there.
  if (behaviour === 'transparent') return { title: { opacity: distance ? 0 : 1 }, isFilled: !distance };
  // Fades in as the title nears: a distance of 75 or more gives 0, 25 gives 0.5 and 1 gives 0.74,
  // then arrival sets it to 1. The shift places the title that many pixels lower, where the sticky
  // toolbar's hidden overflow cuts it off. The ground stays unfilled, since the header around it
  // brings the colour and the cover.
  const opacity = distance ? Math.max(1 - (distance / 100 + 0.25), 0) : 1;
  return { title: { opacity, transform: `translateY(${distance}px)` }, isFilled: false };
}

/** Above the main pane: the way back, and the title. */
export function SplitViewToolbar() {
  const { hasBackButton } = useContext(AppMobileContext);
  const { titleOffset } = useContext(ScrollContext);
  const main = useContext(SplitViewMainContext);
  const looks = getLooks(main.toolbarBehaviour, titleOffset);
  return (
    <div
      className={classNames(
        styles.toolbar,
        styles.positions[main.toolbarBehaviour],
        main.hasFullPicture && styles.inCorner,
      )}
      // Its own ground is navy. Only a cover has words of another colour.
      style={{
        color: main.toolbarBackground ? main.toolbarTextColor : colors.fixedWhite,
        background: looks.isFilled ? main.toolbarBackgroundColor : undefined,
      }}
      data-testid="main-toolbar"
    >
      <div className={styles.slot}>{hasBackButton && <BackButton />}</div>
      <Typography
        variant="subtitle1"
        as="div"
        color="inherit"
        textTransform="none"
        textAlign="center"
        lineClamp={1}
        className={styles.title}
        style={looks.title}
        // Elsewhere the screen has a heading of its own, which says it.
        aria-hidden={main.toolbarBehaviour !== 'fixed'}
        testId="toolbar-title"
      >
        {main.title}
      </Typography>
      <div className={styles.slot} />
    </div>
  );
}
