/*
 * Draws a course as a tall card that opens the course when pressed or, while the course is locked,
 * dispatches an action instead. useCourseCard reads the learner's state from the store and returns
 * the press handler, which CourseCard puts on the shell. Individual learners also get a menu on
 * cards that aren't locked. It sits inside the shell, so its clicks have to be stopped before they
 * reach that handler. Removing a course is dispatched at once, whereas reporting goes through a
 * dialog first.
 */
import { memo, type SyntheticEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import type { RootState } from '@/core/store/state';
import { wholePercent } from '@/core/texts/numbers';
import { RichText } from '@/core/texts/RichText';
import { useTexts } from '@/core/texts/useTexts';
import { contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { courseActions } from '@/courseware/courses/actions';
import { courseSelectors } from '@/courseware/courses/selectors';
import { type CourseSummary, DueDateType } from '@/courseware/records';
import { Button } from '@/design/controls/Button';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { FlagIcon, OptionsVIcon, TrashIcon } from '@/design/icons/icons';
import { Logo, LogoWrapper } from '@/design/kit/SummaryCard';
import { Typography } from '@/design/primitives/Typography';
import { colors } from '@/design/theme/colors';
import { useNow } from '@/design/utilities/useNow';
import { CourseLayout, CoursewareCardLayout } from '@/design/webUi/cards';
import { userSelectors } from '@/session/user/selectors';
import { LockedCover, TallCardShell } from './CardShell';
import * as styles from './cards.css';
import { dueDateChip } from './dueDate';
import { OptionsDropdown } from './OptionsDropdown';
import { type CardPlace, useOpenCard } from './useOpenCard';

/** Nothing that is pressed in the menu reaches the card, also not from a dialog that stands elsewhere in the page. */
const keepHere = (event: SyntheticEvent) => {
  event.preventDefault();
  // React bubbles events along the component tree, not the page's elements, so even a click in a
  // dialog drawn through a portal would arrive at the card without this.
  event.stopPropagation();
};

/** Learners without an organisation can remove a course from their library, or report it. */
function CourseCardOptionsMenu({ courseId, title }: Pick<CourseSummary, 'courseId' | 'title'>) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isIndividualLearner = useSelector(({ user }: RootState) => userSelectors.isIndividualLearner(user));
  // The menu and the dialog have separate states, because the dialog has to stay open after the
  // menu that led to it has closed.
  const [isOpen, setIsOpen] = useState(false);
  const [isReporting, setIsReporting] = useState(false);

  // The click is stopped at the item itself, and the menu is closed by hand, since isOpen is held
  // here. The action takes a list, so the single course goes in as an array of one.
  const remove = (event: SyntheticEvent) => {
    keepHere(event);
    setIsOpen(false);
    dispatch(contentLibraryActions.removeCoursesFromLibrary([courseId]));
  };
  // Nothing is sent yet: this only swaps the menu for the dialog, and the report waits for the
  // confirm button.
  const askToReport = (event: SyntheticEvent) => {
    keepHere(event);
    setIsReporting(true);
    setIsOpen(false);
  };
  // Takes no event and doesn't stop it: the click bubbles on to the div around menu and dialog,
  // where keepHere holds it back from the card.
  const report = () => {
    dispatch(contentLibraryActions.flagCourseFromLibrary(courseId, isIndividualLearner));
    setIsReporting(false);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps presses from the card below
    // biome-ignore lint/a11y/useKeyWithClickEvents: keys reach the card only where it has the focus itself
    <div className={styles.menu} onClick={keepHere} data-testid="TopRightComponentWrapper">
      <OptionsDropdown
        placement="bottom-end"
        isOpen={isOpen}
        onClick={(open) => setIsOpen(Boolean(open))}
        trigger={
          <button type="button" className={styles.menuTrigger} aria-label={title}>
            <OptionsVIcon size="md" color="fixedWhite" />
          </button>
        }
        items={[
          { title: t('common.remove'), icon: TrashIcon, onClick: remove },
          { title: t('common.report'), icon: FlagIcon, onClick: askToReport },
        ]}
      />
      <SmallDialog isOpen={isReporting} onClose={() => setIsReporting(false)} aria-label={t('common.report')}>
        <div className={styles.report}>
          <Typography variant="paragraph">
            <RichText text="content-library.report-course" values={{ title }} />
          </Typography>
          <Typography variant="paragraph">
            <RichText text="content-library.report-course-removed" />
          </Typography>
          <Button type="button" variant="primary" onClick={report}>
            {t('common.confirm')}
          </Button>
        </div>
        <DialogActionButton variant="transparent" onClick={() => setIsReporting(false)}>
          {t('common.dismiss')}
        </DialogActionButton>
      </SmallDialog>
    </div>
  );
}

/**
 * Each value has its own selector, so the card is drawn again when one of its own values changes,
 * not on every change in the store.
 */
function useCourseCard({ courseId, planning }: CourseSummary, place: CardPlace) {
  const dispatch = useDispatch();
  const open = useOpenCard(place);
  const isIndividualLearner = useSelector(({ user }: RootState) => userSelectors.isIndividualLearner(user));
  const progress = useSelector((state: RootState) => courseSelectors.getCoursePercentageCompleted(courseId, state));
  // Statuses are compared by id alone, so a newly built object with the same id doesn't redraw the
  // card. Whoever comes to use another field of the status here must widen the comparison, or the
  // card may show an old value.
  const status = useSelector(
    (state: RootState) => courseSelectors.getCourseStatus(courseId, planning, state),
    (a, b) => a.id === b.id,
  );
  const isCompleted = useSelector((state: RootState) => courseSelectors.isCourseCompleted(courseId, state));
  const isCourseLocked = status.id === 'locked';
  // Its mere presence decides what a press does: useOpenCard calls it instead of navigating. It
  // must therefore stay undefined for an open course, or the course could not be reached from its
  // card. The press is tracked in both cases.
  const explainLock = isCourseLocked ? () => dispatch(courseActions.didOpenCourse(courseId)) : undefined;
  return {
    isIndividualLearner,
    progress: wholePercent(progress),
    isCompleted,
    isCourseLocked,
    onClickCourse: () => open('Course', { routeName: 'course', params: { id: courseId } }, explainLock),
  };
}

type CourseCardProps = CardPlace & { course: CourseSummary; showDescription?: boolean };

/**
 * memo compares props one by one by identity, so a list that builds new course objects each time
 * it renders will redraw its cards. The place fields are passed singly, which is why gathering
 * them into a new object here does no harm.
 */
export const CourseCard = memo(function CourseCard({ course, showDescription = false, ...place }: CourseCardProps) {
  const { courseId, title, description, libraryImage, brandingImage, lessons, mandatory } = course;
  const isMobile = useIsMobile();
  const now = useNow();
  const { isIndividualLearner, progress, isCompleted, isCourseLocked, onClickCourse } = useCourseCard(course, place);
  // Only a DueBy course that isn't completed has a date to show. Finishing the course takes the
  // date away, even if it was overdue.
  const dueDate = mandatory?.type === DueDateType.DueBy && !isCompleted ? mandatory.date : undefined;
  const hasMenu = isIndividualLearner && !isCourseLocked;
  // Only published lessons are counted, and a course without a lesson list counts as 0. A progress
  // of 0 is passed as undefined, so 0 and "not started" look the same to the layout. The menu
  // comes after the card's layout, as its sibling, and is placed over the corner by its style.
  return (
    <TallCardShell
      isMobile={isMobile}
      className={place.className}
      testId={`CourseCard-${courseId}`}
      aria-haspopup={isCourseLocked ? 'dialog' : undefined}
      onClick={onClickCourse}
    >
      <CoursewareCardLayout className={styles.card}>
        <CourseLayout
          title={title}
          description={showDescription ? description : undefined}
          src={libraryImage || brandingImage || ''}
          bgColor={brandingImage ? colors.lightGrey : colors.blue}
          numberOfLessons={lessons?.filter(({ isPublished }) => isPublished).length ?? 0}
          progress={progress > 0 ? progress : undefined}
          overlay={isCourseLocked && <LockedCover />}
          thumbnail={
            course.isSponsored &&
            course.logo && (
              <LogoWrapper logoBackgroundColor={course.logoBackgroundColor ?? 'navy'}>
                <Logo src={course.logo} transformation="card_thumbnail" />
              </LogoWrapper>
            )
          }
          aspectRatio={2}
          isMobile={isMobile}
          dueDate={dueDate ? dueDateChip(dueDate, now) : undefined}
        />
      </CoursewareCardLayout>
      {hasMenu && <CourseCardOptionsMenu courseId={courseId} title={title} />}
    </TallCardShell>
  );
});
