import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { navigationActions } from '@/core/router/actions';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import type { Playlist as PlaylistRecord } from '@/courseware/playlists/state';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Button } from '@/design/controls/Button';
import { Loading } from '@/design/feedback/Loading';
import { Typography } from '@/design/primitives/Typography';
import { group } from '../course/Course.css';
import { CourseCardsTab, CourseGroupType } from '../course/CourseCardsTab';
import { CoursewareAbout } from '../course/CoursewareAbout';
import * as styles from './Playlist.css';

function Completed({ playlist: { completionImage, completionText } }: { playlist: PlaylistRecord }) {
  const { t } = useTexts();
  return (
    <footer className={styles.completed} data-testid="playlist-completed">
      {completionImage && <img src={appConfig.imageUrl(completionImage)} alt="" className={styles.picture} />}
      <Typography variant="small" as="p">
        {completionText || t('playlists.congratulations')}
      </Typography>
    </footer>
  );
}

/** The lesson to go on with. One that was completed since the playlist was loaded, or with its course, is no longer it. */
function useNextLesson(lessonId = '') {
  const courseId = useSelector(lessonSelectors.getLessonCourseId(lessonId));
  const isDone = useSelector(
    (state: RootState) =>
      lessonSelectors.getLessonProgress(lessonId, state)?.completed ||
      courseSelectors.getCourseProgress(courseId ?? '', state)?.completed,
  );
  return courseId && !isDone ? { lessonId, courseId } : undefined;
}

/** In milliseconds. Whoever has waited longer for the next lesson may have turned to something else. */
const PATIENCE = 10_000;

/** The next lesson may be on its way as the button is pressed, or change under the finger: then the press waits for it. */
function StartButton({ playlist: { id, nextItem }, isNew }: { playlist: PlaylistRecord; isNew: boolean }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const [isPressed, setIsPressed] = useState(false);
  const { lessonId = '', courseId = '' } = useNextLesson(nextItem?.id ?? undefined) ?? {};
  useEffect(() => {
    if (!isPressed) return;
    if (!lessonId) {
      const giveUp = () => setIsPressed(false);
      const timer = setTimeout(giveUp, PATIENCE);
      // A learner who has chosen something beside the path meanwhile is not called away from it.
      window.addEventListener('click', giveUp, true);
      return () => {
        clearTimeout(timer);
        window.removeEventListener('click', giveUp, true);
      };
    }
    setIsPressed(false);
    dispatch(navigationActions.setCourseId(courseId, { playlistId: id }));
    __router.navigate('lesson', { id: lessonId });
  }, [isPressed, lessonId, courseId, id, dispatch]);
  return (
    <footer className={styles.start}>
      <Button
        type="button"
        variant="primary"
        isFullWidth
        isLoading={isPressed && !lessonId}
        onClick={() => setIsPressed(true)}
      >
        {t(isNew ? 'playlists.start' : 'playlists.resume')}
      </Button>
    </footer>
  );
}

/** A path: courses to take one after the other, and the way on. */
function PlaylistScreen({ params: { id } }: { params: RouteParams<'playlist'> }) {
  const playlist = useSelector(playlistSelectors.getPlaylistItem(id));
  const status = useSelector(playlistSelectors.getPlaylistStatus(id));
  const isOnline = useSelector(configSelectors.isOnline);
  const isLoading = useSelector(playlistSelectors.getIsPlaylistItemLoading);
  if (!playlist) return isLoading && <Loading my={4} />;
  return (
    <div className={`${group} ${styles.aboveFooter}`}>
      <CoursewareAbout title={playlist.title} description={playlist.description} />
      <CourseCardsTab courseGroup={playlist} courseGroupType={CourseGroupType.playlist} />
      {status === 'completed' && <Completed playlist={playlist} />}
      {status !== 'completed' && isOnline && <StartButton playlist={playlist} isNew={status === 'new'} />}
    </div>
  );
}

export const Playlist = withCoursewareError<'playlist'>(PlaylistScreen, {
  errorSelector: (state, { id }) => playlistSelectors.getFetchErrorCode(state, id),
});
