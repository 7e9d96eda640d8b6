/*
 * Fills the screen after a claim with a picture, a title, a paragraph and one button, which leads
 * to the `home` route. It takes no props and keeps no state: the words come from `useTexts`, and
 * the picture is a ready data address made when its module loads. The picture's `alt` is empty
 * because it only decorates, so screen readers pass over it.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Typography } from '@/design/primitives/Typography';
import { party } from '../drawings/pictures';
import * as styles from './congratulations.css';

/** After a claim */
export function Congratulations() {
  const { t } = useTexts();
  return (
    <div id="congratulations-view" className={styles.screen}>
      <div className={`view-body ${styles.body}`}>
        <div className={`content ${styles.content}`}>
          <img src={party} alt="" className={styles.picture} />
          <Typography as="h1" variant="title3" color="fixedWhite" textTransform="lowercase" className={styles.title}>
            {t('congratulations.title')}
          </Typography>
          <Typography variant="paragraph" color="fixedWhite" className={styles.words}>
            {t('congratulations.main')}
          </Typography>
          <Button
            variant="pale"
            size="lg"
            isFullWidth
            className={styles.button}
            onClick={() => __router.navigate('home', {})}
          >
            {t('congratulations.continue')}
          </Button>
        </div>
      </div>
    </div>
  );
}
