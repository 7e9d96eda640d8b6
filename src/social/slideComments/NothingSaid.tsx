/*
 * Stands in for an empty list, of comments in a panel or of slides in a lesson, with one
 * translated line under an `EmptyShelf`.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '@/design/primitives/Typography';
import { EmptyShelf } from '../posts/detail/EmptyShelf';
import * as styles from './slideComments.css';

export function NothingSaid() {
  const { t } = useTexts();
  return (
    <div className={styles.nothing}>
      <EmptyShelf with="talk" />
      <Typography variant="subtitle1" as="p">
        {t('social.be-first')}
      </Typography>
    </div>
  );
}
