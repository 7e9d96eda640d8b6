import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile, useSplitViewMain } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { Backdrop } from '@/courseware/Backdrop';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { getLessonStyleObject } from '@/courseware/styles';
import { withLessonDialogs } from '../lessonDialogs/withLessonDialogs';
import { pellumActions } from '../player/actions';
import { playerRegistry } from '../player/playerRegistry';
import { pellumSelectors } from '../player/selectors';
import { usePlayerStage } from '../player/stages';
import * as styles from './lessonPlay.css';
import { SlideNavigationMenu } from './SlideNavigationMenu';

/** A lesson while it is played. */
function LessonPlayScreen({ params }: { params: RouteParams<'lessonPlay'> }) {
  const { id } = params;
  const dispatch = useDispatch();
  const { setTitle } = useSplitViewMain();
  const isMenuOpen = useSelector(pellumSelectors.getIsMenuOpen);
  // On a wide window the menu stands beside the player.
  const isCovered = useIsMobile() && isMenuOpen;
  const player = usePlayerStage();
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(id, state));

  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening waits for it, also one that calls the view back as it moves out
  useEffect(() => {
    const timer = setTimeout(() => dispatch(pellumActions.domIsReady()));
    return () => clearTimeout(timer);
  }, [params, dispatch]);

  useEffect(() => setTitle(lesson?.title ?? ''), [lesson?.title, setTitle]);

  // The menu covers the player. After it, the learner goes on where they were: the frame remembers that.
  useEffect(() => {
    if (isCovered) return () => player.current?.querySelector('iframe')?.focus();
  }, [isCovered, player]);

  useEffect(
    () => () => {
      if (playerRegistry.hasPlayer(id)) playerRegistry.getPlayer(id).close();
    },
    [id],
  );
  return (
    <div className={styles.screen}>
      <SlideNavigationMenu lessonId={id} player={player} />
      <div
        ref={player}
        id="lesson-player"
        className={styles.player}
        tabIndex={isCovered ? -1 : 0}
        aria-hidden={isCovered}
        inert={isCovered}
      >
        {/* Visible while the player opens and closes. */}
        <Backdrop look={getLessonStyleObject(lesson)} />
      </div>
    </div>
  );
}

export const LessonPlay = withLessonDialogs(LessonPlayScreen);
