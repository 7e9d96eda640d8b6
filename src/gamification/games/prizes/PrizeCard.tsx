import type { ReactNode } from 'react';
import { Image } from '@/design/media/Image';
import { SafeHtml } from '@/design/texts/SafeHtml';
import { anyPrize } from '../drawings/pictures';
import * as styles from './prizes.css';

/** The square picture of a prize, with what it is worth. `price` is markup. */
export const PrizeThumb = ({ src, alt = '', price }: { src?: string; alt?: string; price?: string }) => (
  <div className={`card-thumb-img ${styles.thumb}`}>
    {src ? <Image src={src} alt={alt} className={styles.picture} /> : <img src={anyPrize} alt={alt} />}
    {price && <SafeHtml html={price} className={`card-thumb-price-label ${styles.price}`} />}
  </div>
);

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
