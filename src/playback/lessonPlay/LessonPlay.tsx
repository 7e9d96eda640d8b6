import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { getLessonStyleObject } from '@/courseware/styles';
import { withLessonDialogs } from '../lessonDialogs/withLessonDialogs';
import { pellumActions } from '../player/actions';
import { LESSON_PLAYER_CONTAINER_ID } from '../player/LessonPlayer';
import { playerRegistry } from '../player/PellumPlayer';
import { pellumSelectors } from '../player/selectors';
import * as styles from './lessonPlay.css';
import { SlideNavigationMenu } from './SlideNavigationMenu';

/** A lesson while it is played. */
function LessonPlayScreen({ params: { id } }: { params: RouteParams<'lessonPlay'> }) {
  const dispatch = useDispatch();
  const isMenuOpen = useSelector(pellumSelectors.getIsMenuOpen);
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(id, state));
  const { color: backgroundColor, image: backgroundImage } = getLessonStyleObject(lesson).background;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each lesson gets a player of its own
  useEffect(() => {
    const timer = setTimeout(() => dispatch(pellumActions.domIsReady()));
    return () => clearTimeout(timer);
  }, [id, dispatch]);

  useEffect(
    () => () => {
      if (playerRegistry.hasPlayer(id)) playerRegistry.getPlayer(id).close();
    },
    [id],
  );
  return (
    <div className={styles.screen}>
      <SlideNavigationMenu lessonId={id} />
      <div
        id={LESSON_PLAYER_CONTAINER_ID}
        className={styles.player}
        // It shows before the player has opened, and after it has closed.
        style={{ backgroundColor, backgroundImage }}
        tabIndex={isMenuOpen ? -1 : 0}
        aria-hidden={isMenuOpen}
      />
    </div>
  );
}

export const LessonPlay = withLessonDialogs(LessonPlayScreen);
