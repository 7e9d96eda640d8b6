import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import * as styles from './Loading.css';

type LoadingProps = BoxProps & {
  /** Pixels from the first dot to the last. */
  size?: number;
  /** Any colour, not the name of a token. */
  color?: string;
};

/** Three dots in a row. */
export function Loading({ size = 40, color = colors.blue, testId = 'loading', className, ...props }: LoadingProps) {
  const dot = { width: size / 3, height: size / 3, background: color };
  return (
    <Box testId={testId} className={classNames(styles.container, className)} {...props}>
      {[1, 2, 3].map((i) => (
        <span key={i} className={styles.dot} style={dot} />
      ))}
    </Box>
  );
}
