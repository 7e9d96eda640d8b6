/*
 * Shows a warning with a title, a description and two buttons. It holds no open state of its own:
 * the caller controls it through isOpen and hears the choice from onConfirm or onCancel. Closing
 * the dialog itself counts as cancelling, because onClose gets the same handler.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button, type ButtonProps } from '@/design/controls/Button';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { WarningIcon } from '@/design/icons/firstIcons';
import { Typography, type TypographyProps } from '@/design/primitives/Typography';
import { colors } from '@/design/theme/colors';
import * as styles from './settings.css';

type AccountConfirmDialogProps = {
  isOpen: boolean;
  /**
   * Shown as the heading, and also the dialog's name for screen readers.
   */
  title: string;
  titleVariant?: TypographyProps['variant'];
  description: string;
  descriptionVariant?: TypographyProps['variant'];
  /**
   * Confirming doesn't close the dialog. The caller does that through isOpen, and can show
   * isLoading until the work is done.
   */
  onConfirm: () => void;
  onCancel: () => void;
  /**
   * Reaches the confirm button only; the cancel button stays as it is.
   */
  isLoading?: boolean;
  confirmVariant?: ButtonProps['variant'];
  /**
   * The common text stands in only when this is left out; an empty string is used as given.
   */
  confirmText?: string;
  cancelText?: string;
  /**
   * Applies to the wrapper around the dialog, not to the dialog's own box.
   */
  zIndex?: number;
  theme?: 'light' | 'dark';
};

/**
 * The title inherits color from the dialog, and so does the description in the dark theme; in the
 * light one it is muted. line colours the border above the cancel button.
 */
const looks = {
  light: { background: colors.white, color: colors.text, line: colors.lightGrey },
  dark: { background: colors.navyHover, color: colors.fixedWhite, line: colors.navy },
};

/** Asks before something that can't be taken back. */
export function AccountConfirmDialog({ theme = 'light', isOpen, onCancel, ...props }: AccountConfirmDialogProps) {
  const { t } = useTexts();
  const { background, color, line } = looks[theme];
  return (
    <SmallDialog
      isOpen={isOpen}
      onClose={onCancel}
      dialogWrapperStyle={{ zIndex: props.zIndex }}
      aria-label={props.title}
      style={{ background, color }}
    >
      <WarningIcon width={60} height={60} color="orange" />
      <Typography variant={props.titleVariant} as="h2" color="inherit" textTransform="none" mt={2}>
        {props.title}
      </Typography>
      <Typography
        variant={props.descriptionVariant ?? 'paragraph'}
        color={theme === 'light' ? 'textMuted' : 'inherit'}
        as="p"
        mt={1}
        mb={3}
      >
        {props.description}
      </Typography>
      <Button
        type="button"
        variant={props.confirmVariant}
        size="lg"
        isLoading={props.isLoading}
        onClick={props.onConfirm}
        className={styles.confirm}
      >
        {props.confirmText ?? t('common.confirm')}
      </Button>
      <DialogActionButton variant="transparent" size="lg" onClick={onCancel} style={{ color, borderTopColor: line }}>
        {props.cancelText ?? t('common.cancel')}
      </DialogActionButton>
    </SmallDialog>
  );
}
