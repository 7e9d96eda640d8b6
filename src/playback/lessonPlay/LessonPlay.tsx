import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/router/routes';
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
        tabIndex={isMenuOpen ? -1 : 0}
        aria-hidden={isMenuOpen}
      />
    </div>
  );
}

export const LessonPlay = withLessonDialogs(LessonPlayScreen);
