import { LockIcon } from '../icons/icons';

type KitIconProps = { size?: number; color?: string; 'aria-label'?: string };

export const WebUiIcons = {
  /** Over the picture of a locked card: its white stays white in the dark schemes. */
  Lock: ({ size = 24, color, ...props }: KitIconProps) => (
    <LockIcon width={size} height={size} color={color === 'white' ? 'fixedWhite' : color} {...props} />
  ),
};
