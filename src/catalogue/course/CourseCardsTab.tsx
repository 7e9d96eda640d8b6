/*
 * Turns the courses of a collection or a playlist into cards and opens the one that is chosen.
 * Statuses and completion are read from the store as arrays in the order of the courses, and
 * toCard joins them with the summaries by index. One current time is used for the whole list, so
 * the due dates of its cards are judged against the same moment.
 */
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import type { CourseCollection } from '@/courseware/collections/state';
import { courseActions } from '@/courseware/courses/actions';
import { isSameCourse } from '@/courseware/courses/records';
import { courseSelectors } from '@/courseware/courses/selectors';
import type { Playlist } from '@/courseware/playlists/state';
import { type CourseSummary, type CoursewareStatus, DueDateType } from '@/courseware/records';
import { getBrandingStyleObject } from '@/courseware/styles';
import { colors } from '@/design/theme/colors';
import { useNow } from '@/design/utilities/useNow';
import { isDueSoon, isOverdue } from '../cards/dueDate';
import * as styles from './Course.css';
import { CourseLessonList, type MandatoryLabelData } from './CourseLessonCard';
import { CourseListTabs, useDetailId } from './CourseTabs';

/** A kind of list, named like its route. */
export enum CourseGroupType {
  collection = 'courseCollection',
  playlist = 'playlist',
}

/**
 * A completed course keeps its date on the label, but is neither due soon nor overdue.
 */
function getMandatoryLabel(
  mandatory: CourseSummary['mandatory'],
  isComplete: boolean,
  now: number,
): MandatoryLabelData {
  const { enabled = false, type, date } = mandatory ?? {};
  // Without mandatory data this gives isMandatory false. A course that is mandatory without a
  // DueBy date gives true and no date, so nothing is compared with the time.
  if (!enabled || type !== DueDateType.DueBy) return { isMandatory: enabled };
  return {
    isMandatory: true,
    date,
    isDueSoon: !isComplete && isDueSoon(date, now),
    isOverdue: !isComplete && isOverdue(date, now),
  };
}

/**
 * The thumbnail is either a background image or a plain colour, so whoever draws the card must
 * accept both.
 */
const toCard = (summary: CourseSummary, isCompleted: boolean, now: number, status?: CoursewareStatus) => ({
  id: summary.courseId,
  title: summary.title,
  description: summary.description,
  status,
  mandatory: getMandatoryLabel(summary.mandatory, isCompleted, now),
  thumbnail: getBrandingStyleObject(summary).background.image ?? colors.blue,
});

type CourseCardsTabProps = {
  courseGroup: Pick<CourseCollection | Playlist, 'id' | 'courses'>;
  courseGroupType: CourseGroupType;
};

/** The courses of a collection or a playlist, in its order. */
export function CourseCardsTab({ courseGroup: { id, courses }, courseGroupType }: CourseCardsTabProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isMobile = useIsMobile();
  const now = useNow();
  const detailId = useDetailId('id');
  // Returns the id as the list holds it, because the cards carry that one. It is undefined if no
  // course matches the detail route, and then no card is marked.
  const selectedId = useSelector(
    (state: RootState) => courses.find(({ courseId }) => isSameCourse(courseId, detailId, state))?.courseId,
  );
  const isPlaylist = courseGroupType === CourseGroupType.playlist;
  // The map makes a new array on each run. shallowEqual compares the entries instead, so the list
  // isn't redrawn after store changes that leave its statuses alone. In a playlist the status also
  // depends on the playlist's id.
  const statuses = useSelector(
    (state: RootState) =>
      courses.map(({ courseId, planning }) =>
        isPlaylist
          ? courseSelectors.getCourseStatusInPlaylist(courseId, id, planning, state)
          : courseSelectors.getCourseStatus(courseId, planning, state),
      ),
    shallowEqual,
  );
  // Must run over the same courses in the same order as the statuses, since the cards pick from
  // both by index.
  const completed = useSelector(
    (state: RootState) => courses.map(({ courseId }) => courseSelectors.isCourseCompleted(courseId, state)),
    shallowEqual,
  );
  const open = (courseId: string, status?: CoursewareStatus) => {
    // With room for both, the course says beside its list why it is locked.
    if (isMobile && status?.id === 'locked') {
      // On a phone a locked course isn't navigated to: the action is dispatched and the learner
      // stays on the list.
      dispatch(courseActions.didOpenCourse(courseId));
      return;
    }
    // The query records which list the course was opened from, under a different key for a
    // playlist than for a collection.
    __router.navigate('course', { id: courseId, query: isPlaylist ? { playlistId: id } : { collectionId: id } }, true);
  };
  const list = (
    <CourseLessonList
      className={styles.list}
      selectedId={selectedId}
      cards={courses.map((course, index) => toCard(course, completed[index] ?? false, now, statuses[index]))}
      onSelect={open}
    />
  );
  // With a single tab there is nothing to swipe to.
  return <CourseListTabs options={[{ label: t('menu.item.courses.title'), content: list }]} disableSwipeableView />;
}
