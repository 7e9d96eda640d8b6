import type { ComponentType, ReactNode } from 'react';
import { Button, type ButtonProps } from '../controls/Button';
import { Input, type InputProps } from '../controls/Input';
import { CloseDialogButton } from '../dialogs/CloseDialogButton';
import type { IconProps } from '../icons/BaseIcon';
import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import * as styles from './dialogs.css';
import { DialogContent, type ResponsiveDialogProps, useIsNarrow } from './ResponsiveDialog';

type ActionDialogProps = Omit<ResponsiveDialogProps, 'children'> & {
  headerIcon?: ComponentType<IconProps>;
  headerIconColor?: ColorName;
  bodyContents?: ReactNode;
  footer?: ReactNode;
  hideCloseX?: boolean;
};

/** Asks for one decision: a sign, a few words and the buttons below them. */
export function ActionDialog({
  isOpen,
  useBackdrop,
  usePortal,
  isClosable = true,
  onClose,
  headerIcon: Icon,
  headerIconColor = 'text',
  bodyContents,
  footer,
  size = 'sm',
  hideCloseX = false,
  className,
  ...props
}: ActionDialogProps) {
  const isNarrow = useIsNarrow();
  return (
    <DialogContent
      {...props}
      // Also without a value: it stands over the page unless its user says otherwise.
      isOpen={isOpen}
      useBackdrop={useBackdrop}
      usePortal={usePortal}
      isClosable={isClosable}
      onClose={onClose}
      size={size}
      className={classNames(!isNarrow && styles.action, className)}
    >
      {isClosable && !isNarrow && !hideCloseX && <CloseDialogButton testId="dialog-header-exit" onClick={onClose} />}
      {Icon && (
        <div className={styles.bigIcon}>
          <Icon size="lg" color={headerIconColor} />
        </div>
      )}
      <div className={styles.body}>{bodyContents}</div>
      {footer && <div className={styles.footer}>{footer}</div>}
    </DialogContent>
  );
}

/** The buttons of a dialog, in a row; on a phone below each other. */
export const FooterContainer = ({ className, ...props }: BoxProps) => (
  <Box className={classNames(styles.footerContainer, className)} {...props} />
);

export const FooterButton = ({ className, ...props }: ButtonProps) => (
  <Button className={classNames(styles.footerButton, className)} {...props} />
);

/** For a few large letters that confirm what can't be undone. */
export const ConfirmationInput = ({ className, ...props }: InputProps) => (
  <Input className={classNames(styles.confirmation, className)} {...props} />
);

type SavingLabelProps = { visible: boolean; error?: boolean; children: ReactNode };

/** Comes down from the top while something is being saved, or could not be. */
export const SavingLabel = ({ visible, error = false, children }: SavingLabelProps) => (
  <div className={styles.savingPlace} data-visible={visible || undefined} data-error={error || undefined} role="status">
    <Typography color="fixedWhite" className={styles.saving}>
      {children}
    </Typography>
  </div>
);
