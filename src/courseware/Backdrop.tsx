import { classNames } from '@/design/primitives/styleProps';
import * as styles from './Backdrop.css';
import type { StyleObject } from './styles';

/**
 * What the words of a lesson stand on: its ground, and its picture under the veil that the player lays over it, too. It fills
 * the element around it, which is `isolated`.
 */
export function Backdrop({ look, className }: { look: StyleObject; className?: string }) {
  const { color, image } = look.background;
  return (
    <div
      className={classNames(styles.backdrop, className)}
      style={{ backgroundColor: color, backgroundImage: image }}
      data-veil={image ? (look.isLight ? 'light' : 'dark') : undefined}
    />
  );
}
