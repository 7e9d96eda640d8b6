import { classNames } from '@/design/primitives/styleProps';
import * as styles from './Backdrop.css';
import { DEFAULT_BACKGROUND_COLOR, type StyleObject } from './styles';

/** What the words of a lesson stand on. It fills the element around it, which is isolated. */
export function Backdrop({ look, className }: { look: StyleObject; className?: string }) {
  const { color, image } = look.background;
  // White words can't be read on the usual colour either.
  const isVeiled = image || (color === DEFAULT_BACKGROUND_COLOR && look.text === 'white');
  const veil = isVeiled && (look.isLight ? styles.lightened : styles.dimmed);
  return (
    <div
      className={classNames(styles.backdrop, veil, className)}
      style={{ backgroundColor: color, backgroundImage: image }}
    />
  );
}
