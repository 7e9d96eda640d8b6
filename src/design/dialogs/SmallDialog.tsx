import { Button, type ButtonProps } from '../controls/Button';
import { classNames } from '../primitives/styleProps';
import { Dialog, type DialogProps } from './Dialog';
import { actionButton, small } from './Dialog.css';

/** Asks a short question, or tells something in short. */
export const SmallDialog = ({ className, ...props }: DialogProps) => (
  <Dialog {...props} className={classNames(small, className)} />
);

/** Below the content of a small dialog, set off by a line. */
export const DialogActionButton = ({ className, ...props }: ButtonProps) => (
  <Button type="button" {...props} className={classNames(actionButton, className)} />
);
