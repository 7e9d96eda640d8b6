import { cssUrl } from '@slides/addresses';
import { type ComponentPropsWithRef, useEffect, useMemo, useRef, useState } from 'react';
import { useImageUrl } from '@/core/images/imageUrls';
import { useLastMatch } from '../utilities/MediaQuery';
import { mergeRefs } from '../utilities/mergeRefs';

type BackgroundImageProps = ComponentPropsWithRef<'div'> & {
  src?: string;
  /** A change that the media service makes, by its name there. */
  transformation?: string;
  /** Other pictures for other screens. */
  mediaQueries?: { query: string; src?: string; transformation?: string }[];
  /** "lazy" waits until the element is about to be seen. */
  loading?: 'lazy' | 'eager';
};

/** An element with a picture as its background. */
export function BackgroundImage({
  src,
  transformation,
  mediaQueries = [],
  loading = 'lazy',
  ...props
}: BackgroundImageProps) {
  const { ref, style, ...rest } = props;
  const element = useRef<HTMLDivElement>(null);
  const refs = useMemo(() => mergeRefs([element, ref]), [ref]);
  const [isNear, setIsNear] = useState(loading !== 'lazy' || !('IntersectionObserver' in globalThis));
  const match = mediaQueries[useLastMatch(mediaQueries.map(({ query }) => query))];
  const address = useImageUrl(match?.src ?? src, match?.transformation ?? transformation);

  useEffect(() => {
    if (isNear || !element.current) return;
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) setIsNear(true);
      },
      { rootMargin: '300px' },
    );
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [isNear]);

  const backgroundImage = address && (isNear || match) ? cssUrl(address) : undefined;
  return <div {...rest} ref={refs} style={{ backgroundImage, ...style }} />;
}
