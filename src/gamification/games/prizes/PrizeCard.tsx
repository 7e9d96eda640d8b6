/*
 * Draws a prize as a card, or as its picture alone with a price label, for the lists of winners
 * and of upcoming prizes. What a card doesn't use itself it hands on to the thumb.
 */
import type { ReactNode } from 'react';
import { appConfig } from '@/core/config/appConfig';
import { Image } from '@/design/media/Image';
import { useStandIn } from '@/design/media/missingPictures';
import { SafeHtml } from '@/design/texts/SafeHtml';
import { anyPrize } from '../drawings/pictures';
import * as styles from './prizes.css';

type PrizeThumbProps = { src?: string; alt?: string; price?: string };

/** The square picture of a prize, with what it is worth. `price` is markup. */
export function PrizeThumb({ src, alt = '', price }: PrizeThumbProps) {
  // Once the picture counts as missing, a drawing takes its place, without an `onError` of its
  // own.
  const [isMissing, onError] = useStandIn(src);
  return (
    <div className={`card-thumb-img ${styles.thumb}`}>
      {isMissing ? (
        <img src={anyPrize} alt={alt} />
      ) : (
        <Image src={appConfig.imageUrl(src)} alt={alt} className={styles.picture} onError={onError} />
      )}
      {price && <SafeHtml html={price} className={`card-thumb-price-label ${styles.price}`} />}
    </div>
  );
}

/**
 * `title` is shown as plain text, but `price` is passed on as markup, so any text in it must be
 * escaped beforehand.
 */
type PrizeCardProps = { src: string; alt?: string; price?: string; title: string; children?: ReactNode };

export const PrizeCard = ({ title, children, ...thumb }: PrizeCardProps) => (
  <article className={`card card-thumb ${styles.card}`}>
    <PrizeThumb {...thumb} />
    <div className={styles.words}>
      <h2 className={styles.name}>{title}</h2>
      {children}
    </div>
  </article>
);
