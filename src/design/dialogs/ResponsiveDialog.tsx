import { appTheme } from '../theme/theme';
import { useMediaQueryMatch } from '../utilities/MediaQuery';
import { Dialog, type DialogProps } from './Dialog';

type ResponsiveDialogProps = Pick<
  DialogProps,
  'isOpen' | 'useBackdrop' | 'usePortal' | 'dialogWrapperStyle' | 'testId' | 'aria-label' | 'children'
> & { handleClose?: () => void };

/** A panel in the middle of a wide window; on a narrow one it takes the whole screen. */
export function ResponsiveDialog({ handleClose, useBackdrop, ...props }: ResponsiveDialogProps) {
  const isWide = useMediaQueryMatch(`only screen and (min-width: ${appTheme.screens.screenLgMin}px)`);
  return (
    <Dialog
      {...props}
      animationType="fadeIn"
      onClose={handleClose}
      useBackdrop={isWide && useBackdrop}
      isFullScreen={!isWide}
    />
  );
}
