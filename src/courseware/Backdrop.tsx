import { classNames } from '@/design/primitives/styleProps';
import * as styles from './Backdrop.css';
import type { StyleObject } from './styles';

/** What the words of a lesson stand on. It fills the element around it, which is isolated. */
export function Backdrop({ look, className }: { look: StyleObject; className?: string }) {
  const { color, image } = look.background;
  const veil = image && (look.isLight ? styles.lightened : styles.dimmed);
  return (
    <div
      className={classNames(styles.backdrop, veil, className)}
      style={{ backgroundColor: color, backgroundImage: image }}
    />
  );
}
