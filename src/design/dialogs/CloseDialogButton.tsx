/*
 * Draws a small, transparent icon button that only calls `onClick`; whether anything closes is up
 * to the caller. The `close` style positions it absolutely, so it needs a positioned ancestor,
 * such as the dialog's panel, to sit in the right corner.
 */
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '../controls/Button';
import { CrossIcon } from '../icons/icons';
import { classNames } from '../primitives/styleProps';
import type { ColorName } from '../theme/palettes';
import { close } from './Dialog.css';

type CloseDialogButtonProps = { onClick?: () => void; color?: ColorName; className?: string; testId?: string };

/** The cross in the corner of a dialog. */
export function CloseDialogButton({
  color = 'text',
  className,
  testId = 'close-dialog-button',
  onClick,
}: CloseDialogButtonProps) {
  // The button holds only an icon, so this text is its accessible name.
  const { t } = useTexts();
  return (
    <IconButton
      type="button"
      variant="transparent"
      size="sm"
      icon={CrossIcon}
      iconColor={color}
      aria-label={t('common.dismiss')}
      onClick={onClick}
      className={classNames(close, className)}
      testId={testId}
    />
  );
}
