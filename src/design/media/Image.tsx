import type { ComponentPropsWithRef } from 'react';
import { type SizedImage, useImageSrcSet, useImageUrl } from '@/core/images/imageUrls';

type ImageProps = Omit<ComponentPropsWithRef<'img'>, 'srcSet'> & {
  srcSet?: SizedImage[];
  /** A change that the media service makes, by its name there. */
  transformation?: string;
};

export const Image = ({ src, srcSet, transformation, loading = 'lazy', alt = '', ...props }: ImageProps) => (
  <img
    alt={alt}
    loading={loading}
    src={useImageUrl(src, transformation)}
    srcSet={useImageSrcSet(src, srcSet, transformation)}
    {...props}
  />
);
