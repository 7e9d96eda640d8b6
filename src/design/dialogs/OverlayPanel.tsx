import type { CSSProperties, ReactNode } from 'react';
import { classNames } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { Dialog } from './Dialog';
import * as styles from './OverlayPanel.css';

type OverlayPanelProps = {
  open: boolean;
  backgroundColor?: ColorName;
  textColor?: ColorName;
  /** The children fill the panel. Otherwise they stand in a column in its middle. */
  withoutBox?: boolean;
  /** Where in the page the panel stands; at its end unless given. */
  container?: Element | string;
  className?: string;
  /** Of the whole layer: the place for its `zIndex`. */
  style?: CSSProperties;
  testId?: string;
  'aria-label'?: string;
  children: ReactNode;
};

/** A layer over the whole screen. What is in it begins anew each time it opens. */
export function OverlayPanel({ open, backgroundColor = 'navy', textColor = 'white', ...props }: OverlayPanelProps) {
  const { withoutBox, container = true, className, style, testId = 'overlay-panel', children, ...rest } = props;
  const look = {
    '--panel-color': colors[backgroundColor],
    // The panels are dark in every scheme, `white` is not light in every scheme.
    '--panel-text': colors[textColor === 'white' ? 'fixedWhite' : textColor],
  };
  return (
    <Dialog
      isOpen={open}
      isFullScreen
      animationType="fadeIn"
      usePortal={container}
      dialogWrapperStyle={style}
      className={classNames(styles.panel, className)}
      style={look as CSSProperties}
      testId={testId}
      {...rest}
    >
      {withoutBox ? children : <div className={styles.box}>{children}</div>}
    </Dialog>
  );
}
