import { Dialog, type DialogProps } from '../dialogs/Dialog';
import { classNames } from '../primitives/styleProps';
import { useBreakpointQuery } from '../utilities/MediaQuery';
import * as styles from './dialogs.css';

export type ResponsiveDialogProps = Partial<DialogProps> & {
  /** Stands over the page, with a backdrop. Otherwise it stands in place. */
  withOverlay?: boolean;
  /** A sheet without rounded corners. */
  bottomSheetFlatTop?: boolean;
};

export const useIsNarrow = () => useBreakpointQuery('sm', 'max-width');

/** A sheet from below on a narrow window, and a floating panel on a wide one, where `position` counts. */
export function ResponsiveDialog({
  withOverlay = false,
  bottomSheetFlatTop,
  dialogWrapperStyle,
  className,
  ...props
}: ResponsiveDialogProps) {
  const isNarrow = useIsNarrow();
  // What is given without a value counts too: then the dialog's own defaults hold.
  const given = { isOpen: true, useBackdrop: withOverlay, usePortal: withOverlay, ...props };
  // A sheet in place takes no more room than it needs. A backdrop covers all.
  const inPlace = isNarrow && given.useBackdrop === false && ({ top: 'unset', overflow: 'visible' } as const);
  return (
    <Dialog
      key={String(isNarrow)}
      {...given}
      isOpen={Boolean(given.isOpen)}
      dialogWrapperStyle={{ ...inPlace, ...dialogWrapperStyle }}
      position={isNarrow ? 'bottom' : props.position}
      className={classNames(
        styles.dialog,
        isNarrow && styles.sheet,
        isNarrow && bottomSheetFlatTop && styles.flatTop,
        className,
      )}
    />
  );
}

/** Its content stands in the middle, one below the other. */
export function DialogContent({ className, ...props }: ResponsiveDialogProps) {
  const place = styles.places[useIsNarrow() ? 'center' : (props.position ?? 'center')];
  return <ResponsiveDialog {...props} className={classNames(styles.content, place, className)} />;
}
