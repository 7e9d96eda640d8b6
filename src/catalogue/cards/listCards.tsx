/*
 * Draws the cards for collections, playlists and Rapid Refreshes. They share one pattern: the
 * place fields are gathered from the props and given to useOpenCard, and the function it returns
 * tracks the press and then opens the route named in it. Collections and playlists are words on a
 * wide picture and open directly. A Rapid Refresh is a tall card that can be locked, and then a
 * press dispatches an action instead of navigating.
 */
import { memo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import type { CourseCollection } from '@/courseware/collections/state';
import type { PlaylistSummary } from '@/courseware/playlists/state';
import { colors } from '@/design/theme/colors';
import { useNow } from '@/design/utilities/useNow';
import { CoursewareCardLayout, PlaylistLayout, RapidRefreshLayout } from '@/design/webUi/cards';
import { rapidRefreshActions } from '@/gamification/rapidRefresh/actions';
import { rapidRefreshSelectors } from '@/gamification/rapidRefresh/selectors';
import type { RapidRefreshItem } from '@/gamification/rapidRefresh/state';
import { LockedCover, MediaCardBackground, TallCardShell, WideCardShell } from './CardShell';
import * as styles from './cards.css';
import { dueDateChip } from './dueDate';
import { type CardPlace, useOpenCard } from './useOpenCard';

/**
 * The id serves both as the element's id and as the route's parameter.
 */
export const CourseCollectionCard = memo(function CourseCollectionCard({
  collection: { id, title, brandingImage, numberOfCourse },
  ...place
}: CardPlace & { collection: CourseCollection }) {
  const open = useOpenCard(place);
  return (
    <WideCardShell
      isMobile={useIsMobile()}
      id={id}
      className={place.className}
      testId={`CourseCollectionCard-${id}`}
      onClick={() => open('Course Collection', { routeName: 'courseCollection', params: { id } })}
    >
      <MediaCardBackground media={brandingImage} testId="branding-image">
        <PlaylistLayout title={title} numberOfCourses={numberOfCourse} />
      </MediaCardBackground>
    </WideCardShell>
  );
});

/**
 * Takes the same shell and layout as a collection, but adds a status once the playlist is
 * completed. Until then the status is undefined, so the layout gets none.
 */
export const PlaylistCard = memo(function PlaylistCard({
  playlist: { id, title, coverImage, courseCount, isCompleted },
  ...place
}: CardPlace & { playlist: PlaylistSummary }) {
  const { t } = useTexts();
  const open = useOpenCard(place);
  return (
    <WideCardShell
      isMobile={useIsMobile()}
      id={id}
      className={place.className}
      onClick={() => open('Playlist', { routeName: 'playlist', params: { id } })}
    >
      <MediaCardBackground media={coverImage}>
        <PlaylistLayout
          title={title}
          numberOfCourses={courseCount}
          status={isCompleted ? { variant: 'positive', children: t('common.completed') } : undefined}
        />
      </MediaCardBackground>
    </WideCardShell>
  );
});

/**
 * The card is identified by its course, not by the session: courseId is the element's id, the key
 * to the lock and the route's id.
 */
export const RapidRefreshCard = memo(function RapidRefreshCard({
  rapidRefresh,
  showDescription = false,
  ...place
}: CardPlace & { rapidRefresh: RapidRefreshItem; showDescription?: boolean }) {
  const { courseId, title, description, sessionQuestions, currentSession, totalSessions, sessionDueDate } =
    rapidRefresh;
  const dispatch = useDispatch();
  const isMobile = useIsMobile();
  const now = useNow();
  const open = useOpenCard(place);
  // The call with courseId returns the selector that useSelector then runs on the state.
  const isLocked = useSelector(rapidRefreshSelectors.isRapidRefreshLocked(courseId));
  // Undefined unless locked, since useOpenCard navigates only when it gets no such function. The
  // current session goes along, as one course has several.
  const explainLock = isLocked
    ? () => dispatch(rapidRefreshActions.didOpenRapidRefresh(courseId, currentSession))
    : undefined;
  // Route parameters are text, so session 3 becomes "3". The constant type keeps routeName as the
  // exact name the router's type asks for, not just any string.
  const match = { routeName: 'rapidRefresh', params: { id: courseId, session: String(currentSession) } } as const;
  return (
    <TallCardShell
      isMobile={isMobile}
      id={courseId}
      className={place.className}
      onClick={() => open('Rapid Refresh', match, explainLock)}
    >
      <CoursewareCardLayout className={styles.card}>
        <RapidRefreshLayout
          isMobile={isMobile}
          src={rapidRefreshSelectors.getRapidRefreshBackground(rapidRefresh)}
          bgColor={colors.lightGrey}
          title={title}
          numberOfQuestions={sessionQuestions}
          description={showDescription ? description : undefined}
          currentSession={currentSession}
          totalSessions={totalSessions}
          aspectRatio={2}
          dueDate={sessionDueDate ? dueDateChip(sessionDueDate, now) : undefined}
          overlay={isLocked && <LockedCover />}
        />
      </CoursewareCardLayout>
    </TallCardShell>
  );
});
