/*
 * Shows an author's avatar and name above a line of details. The name is trimmed first, so one
 * made only of spaces counts as unknown and a pulsing bar takes its place. Details are joined into
 * one text: "Sales" and "Oslo" become "Sales | Oslo".
 */
import { Avatar } from '@/design/feedback/Avatar';
import { classNames } from '@/design/primitives/styleProps';
import { authorDisplayName } from '@/session/user/authorDisplayName';
import { authorDisplayNameCapitalised, type PostAuthor } from './authors';
import * as styles from './PostCard.css';

/**
 * `isBold` changes the colours of the avatar and the details, not the name.
 */
type PostAuthorHeaderProps = { author: PostAuthor; fields?: string[]; isBold?: boolean };

/** Who has written something, and what their organisation says of them. */
export function PostAuthorHeader({ author, fields = [], isBold }: PostAuthorHeaderProps) {
  const name = authorDisplayNameCapitalised(author).trim();
  return (
    <div className={styles.author}>
      <Avatar size="sm" src={author.avatarUrl} alt={authorDisplayName(author)} color={isBold ? 'primary' : 'normal'} />
      <div className={styles.who}>
        {name ? <span className={styles.name}>{name}</span> : <span className={styles.unknownName} />}
        <span className={classNames(styles.fields, isBold && styles.strongFields)}>{fields.join(' | ')}</span>
      </div>
    </div>
  );
}
