/*
 * Draws the three dots at a chosen size and colour, and wraps them twice: once centred in the full
 * height of the parent, and once as a page's status area with optional words. Both wrappers pass
 * through `Loading`, so a change to the dots reaches them too.
 */
import { platform } from '@/core/device/platform';
import { useTexts } from '@/core/texts/useTexts';
import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import { colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import * as styles from './Loading.css';

type LoadingProps = BoxProps & {
  /** Pixels from the first dot to the last. */
  size?: number;
  /** Any colour, not the name of a token. */
  color?: string;
};

/** Three dots in a row. */
export function Loading({ size = 40, color = colors.blue, testId = 'loading', className, ...props }: LoadingProps) {
  // The row is as wide as its three dots together: a `size` of 48 gives dots of 16px, with no gap
  // between them.
  const dot = { width: size / 3, height: size / 3, background: color };
  return (
    <Box testId={testId} className={classNames(styles.container, className)} {...props}>
      {[1, 2, 3].map((i) => (
        <span key={i} className={styles.dot} style={dot} />
      ))}
    </Box>
  );
}

/**
 * `style` comes after the spread and merges the caller's own. In the other order a caller's
 * `style` would replace the whole object and lose the height.
 */
export const CentredLoading = (props: LoadingProps) => (
  <Loading flex alignItems="center" {...props} style={{ height: '100%', ...props.style }} />
);

/**
 * Worked out once, when the module loads. The check for `window` comes first so that the platform
 * is not asked where there is no browser window; the size is then 48.
 */
const PAGE_SIZE = globalThis.window && platform.isMobile() ? 40 : 48;

type LoadingIndicatorProps = { isShowText?: boolean; isCentered?: boolean };

/** Holds the place of a page's content, below its navigation bar. */
export function LoadingIndicator({ isShowText, isCentered }: LoadingIndicatorProps) {
  // The padding for the navigation bar is inline, while the centred form takes its height from
  // `styles.page`. That class sets `border-box`, so the padding stays inside the 100% and does not
  // make the box taller than its parent.
  const { t } = useTexts();
  return (
    <Box
      role="status"
      flex
      flexDirection="column"
      alignItems="center"
      justifyContent={isCentered ? 'center' : undefined}
      className={isCentered ? styles.page : undefined}
      style={{ paddingTop: appTheme.getNavbarHeight() }}
    >
      <Loading size={PAGE_SIZE} testId="loading-icon" />
      {isShowText && (
        <Typography variant="paragraph" color="textMuted" mt={1}>
          {t('common.loading')}
        </Typography>
      )}
    </Box>
  );
}
