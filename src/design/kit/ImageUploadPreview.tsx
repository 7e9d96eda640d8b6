import { cssUrl } from '@slides/addresses';
import type { ComponentPropsWithRef, CSSProperties } from 'react';
import { classNames } from '../primitives/styleProps';
import * as styles from './imageUploadPreview.css';

type ImageUploadPreviewProps = ComponentPropsWithRef<'div'> & {
  src?: string;
  /** In pixels, as the height. */
  width: number;
  height: number;
  /** Shows where a picture is transparent. */
  hasCheckeredBackground?: boolean;
};

/** A picture at a size that doesn't depend on it. */
export function ImageUploadPreview({
  src,
  width,
  height,
  hasCheckeredBackground = true,
  className,
  style,
  ...props
}: ImageUploadPreviewProps) {
  const square = { '--square': `${Math.max(width, height) / 20}px` } as CSSProperties;
  return (
    <div className={classNames(styles.preview, className)} style={{ width, height, ...style }} {...props}>
      {hasCheckeredBackground && <div className={styles.checkered} style={square} />}
      {src && <div className={styles.image} style={{ backgroundImage: cssUrl(src) }} />}
    </div>
  );
}
