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
  /** Only the first two lines. */
  textContentTruncated?: boolean;
  textContentBackgroundColor?: ColorName;
  /** The last one shows. */
  media?: PostMedia[];
  /** For those who speak for the organisation. */
  isBold?: boolean;
  /** The text can be pressed. Keys need another way to the same place, since the text may hold links. */
  onClick?: (id: string) => void;
  headerComponent?: ReactNode;
  /** At the end of the author's row. */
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
