import type { MouseEvent, ReactNode } from 'react';
import { classNames, styleProps } from '@/design/primitives/styleProps';
import { colors } from '@/design/theme/colors';
import type { ColorName } from '@/design/theme/palettes';
import { type PostAuthor, postAuthor } from './authors';
import { LinkedText } from './links/LinkedText';
import { PostMediaPreview } from './media/PostMediaPreview';
import { PostAuthorHeader } from './PostAuthorHeader';
import * as styles from './PostCard.css';
import type { PostComment, PostMedia } from './records';

type PostCardProps = {
  id: string;
  author: PostAuthor;
  /** What the organisation says of the author. */
  fields?: string[];
  textContent?: string;
  /** Shows only the first two lines of the text. */
  textContentTruncated?: boolean;
  textContentBackgroundColor?: ColorName;
  /** Only the last one is shown. */
  media?: PostMedia[];
  /** On a dark ground, for comments of administrators and for feedback. */
  isBold?: boolean;
  /** Pressing the text calls this. Offer a button that does the same: the keyboard can't reach the text. */
  onClick?: (id: string) => void;
  headerComponent?: ReactNode;
  /** Stands at the end of the row with the author's name. */
  actionComponent?: ReactNode;
  footerComponent?: ReactNode;
};

/** What every card takes from the record that it shows. */
export const cardOf = (written: PostComment) => ({
  id: written.id,
  author: postAuthor(written),
  fields: written.userCustomFields ?? [],
  textContent: written.content,
});

/** Something that a person has written: a post, a submission, a reply, a comment or feedback. */
export function PostCard({ id, author, fields, textContent, media, isBold, onClick, ...props }: PostCardProps) {
  const { textContentTruncated, textContentBackgroundColor = 'grey' } = props;
  const { headerComponent, actionComponent, footerComponent } = props;
  const attached = media?.at(-1);
  const bubble = styleProps(
    { background: colors[textContentBackgroundColor] },
    classNames(styles.bubble, isBold && styles.strongBubble, onClick && styles.pressable),
  );
  return (
    <article className={styles.card} data-testid="post-card">
      {headerComponent}
      <div className={styles.authorRow}>
        <PostAuthorHeader author={author} fields={fields} isBold={isBold} />
        {actionComponent && <div className={styles.action}>{actionComponent}</div>}
      </div>
      <div className={styles.body}>
        {textContent && (
          // biome-ignore lint/a11y/noStaticElementInteractions: a button in the footer leads to the same place
          // biome-ignore lint/a11y/useKeyWithClickEvents: as above
          <div
            {...bubble}
            onClick={onClick && (({ defaultPrevented }: MouseEvent) => defaultPrevented || onClick(id))}
            data-testid="post-text"
          >
            <p className={classNames(styles.text, textContentTruncated && styles.twoLines)}>
              <LinkedText isBrief={textContentTruncated}>{textContent}</LinkedText>
            </p>
          </div>
        )}
        {attached && <PostMediaPreview media={attached} author={author} fields={fields} />}
      </div>
      {footerComponent}
    </article>
  );
}
