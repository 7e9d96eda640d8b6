/*
 * A sticky footer with one wide button that leads to the `lessonPlay` route. Only the lesson's id
 * is passed on, not the slide whose comments are open.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { StickyFooter } from '@/design/primitives/containers';
import { classNames } from '@/design/primitives/styleProps';
import * as styles from './slideComments.css';

type OpenInLessonProps = { lessonId: string; isEnabled: boolean; className?: string };

/** The way to say something oneself. The lesson opens where the learner left it. */
export function OpenInLesson({ lessonId, isEnabled, className }: OpenInLessonProps) {
  const { t } = useTexts();
  // `isEnabled` is checked at the tap: while it is false the button is still drawn, but a tap does
  // nothing.
  const open = () => {
    if (isEnabled) __router.navigate('lessonPlay', { id: lessonId });
  };
  return (
    <StickyFooter className={classNames(styles.footer, className)}>
      <Button type="button" variant="primary" size="lg" isFullWidth onClick={open}>
        {t('social.open-in-lesson')}
      </Button>
    </StickyFooter>
  );
}
