/*
 * Builds the tabs of a course: its lessons and, when there are any, its documents. The lessons tab
 * lists those outside modules first, then a folding section for each module, and all rows share
 * one handler that looks the lesson up in the course and navigates to it. The row marked as
 * selected is found from the parameters of the view beside the course. That view's route also
 * decides which tab is in front.
 */
import { memo, type ReactNode, useEffect, useState } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import type { Course } from '@/courseware/courses/state';
import { documentSelectors } from '@/courseware/documents/selectors';
import { lessonActivityActions } from '@/courseware/lessons/actions';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { modulesOf } from '@/courseware/lessons/modules';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { LessonSummary } from '@/courseware/lessons/state';
import { EducationIcon } from '@/design/icons/icons';
import { FoldingSection, FoldingSign } from '@/design/lists/FoldingSection';
import { RowList } from '@/design/lists/ListRow';
import { SwipeableTabs, type SwipeableTabsProps } from '@/design/paging/SwipeableTabs';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './Course.css';
import { AddRatingButton } from './CourseDetails';
import { CourseDialogs, CourseDialogsProvider } from './CourseDialogs';
import { CourseLessonCard, type CourseLessonCardData } from './CourseLessonCard';
import { LessonCard } from './LessonCard';

type Select = NonNullable<CourseLessonCardData['onClick']>;

/** The tabs of a course or of a list of courses. */
export const CourseListTabs = ({ className, ...props }: SwipeableTabsProps) => (
  <SwipeableTabs {...props} className={classNames(styles.courseTabs, className)} />
);

/** The id of what stands beside the course. */
export const useDetailId = (name: 'id' | 'documentId') =>
  useSelector((state: RootState) => {
    // Parameters differ from route to route, hence the loose type. With no view beside the course,
    // or one without this parameter, the result is an empty string rather than undefined.
    const detail = splitViewLayoutSelectors.getCurrentSplitViewDetail(state);
    return (detail?.params as Record<string, string> | undefined)?.[name] ?? '';
  });

type LessonRowsProps = { lessons: LessonSummary[]; courseId: string; onClick: Select };

function LessonRows({ lessons, courseId, onClick }: LessonRowsProps) {
  const selectedId = useDetailId('id');
  // Lets a course made up only of modules go without an empty list above them.
  if (!lessons.length) return null;
  return (
    <RowList className={styles.list}>
      {lessons.map((summary) => (
        <LessonCard
          key={summary.lessonId}
          lessonSummary={summary}
          courseId={courseId}
          isSelected={summary.lessonId === selectedId}
          onClick={onClick}
        />
      ))}
    </RowList>
  );
}

/**
 * `indicatingNum` is shown in brackets after the title; the lessons tab passes the number of
 * lessons in the module.
 */
type ModuleSectionProps = { title: string; indicatingNum: number; children: ReactNode };

/** A part of a long course. */
export const ModuleSection = ({ title, indicatingNum, children }: ModuleSectionProps) => (
  <FoldingSection
    headClassName={styles.moduleHeader}
    head={
      <>
        <FoldingSign />
        <Typography variant="subtitle2" as="span" lineClamp={1} className={styles.moduleTitle}>
          {title}
        </Typography>
        <Typography variant="small" as="span">
          ({indicatingNum})
        </Typography>
      </>
    }
  >
    {children}
  </FoldingSection>
);

/**
 * The icon appears on phones only. In the wider layout the placeholder beside the course has the
 * same icon.
 */
function EmptyCourse() {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  return (
    <div className={styles.empty}>
      {isMobile && <EducationIcon width={108} height={108} color="grey" />}
      <Typography variant="small" as="p" color="textMuted">
        {t('course.empty.title')}
      </Typography>
    </div>
  );
}

function CourseLessonsTab({ course }: { course: Course }) {
  const dispatch = useDispatch();
  // `shallowEqual` compares the summaries one by one, so a new array holding the same ones causes
  // no redraw.
  const lessons = useSelector(
    (state: RootState) => lessonSelectors.getLessonSummariesWithoutModules(state, course.id),
    shallowEqual,
  );
  const modules = [...modulesOf(course).values()];
  // Both must be missing: a course with modules but no loose lessons still gets its sections.
  if (!lessons.length && !modules.length) return <EmptyCourse />;

  // The type to navigate with is taken from the course's own summary, not from the row. An id that
  // the course does not contain is ignored.
  const open: Select = (lessonId, status, type) => {
    const summary = course.lessonSummaries.find((candidate) => candidate.lessonId === lessonId);
    if (!summary) return;
    // Its own page says why.
    if (type === 'Lesson' && status?.id === 'locked') {
      // Only a locked activity of type 'Lesson' is reported as opened at this point. Navigation
      // follows in any case, so a locked one is not held back here.
      dispatch(lessonActivityActions.didOpenLessonActivity(lessonId, 'Lesson'));
    }
    lessonHelpers.navigate(lessonId, summary.lessonType);
  };
  // One set of dialogs serves the rows of all sections, since they share the context of the
  // provider around this tab.
  return (
    <>
      <CourseDialogs />
      <LessonRows lessons={lessons} courseId={course.id} onClick={open} />
      {modules.map(({ module, lessons: own }) => (
        <ModuleSection key={module.id} title={module.title} indicatingNum={own.length}>
          <LessonRows lessons={own} courseId={course.id} onClick={open} />
        </ModuleSection>
      ))}
      <AddRatingButton course={course} />
    </>
  );
}

/**
 * Redraws from its parent only when id or selection changes, so the click handler made anew on
 * each render of the list does not count. A change of status gets through by another way: the list
 * puts the status id into the key, which mounts a new card.
 */
const DocumentCard = memo(
  CourseLessonCard,
  (before, after) => before.id === after.id && before.isSelected === after.isSelected,
);

function CourseDocumentsList({ courseId }: { courseId: string }) {
  // `sameCards` keeps the earlier array while ids and statuses match, so a list built anew with
  // equal content causes no redraw.
  const documents = useSelector(documentSelectors.getBriefcaseSummaryCardList(courseId), sameCards);
  const selectedId = useDetailId('documentId');
  const open: Select = (documentId) => __router.navigate('briefcaseDocument', { id: courseId, documentId });
  return (
    <RowList className={styles.list}>
      {documents.map((document) => (
        <DocumentCard
          key={`${document.id}-${document.status.id}`}
          {...document}
          isSelected={document.id === selectedId}
          onClick={open}
        />
      ))}
    </RowList>
  );
}

/**
 * The selector is made per course, hence two steps: the first `ReturnType` is the selector, the
 * second its list, and `[number]` one card.
 */
type BriefcaseCard = ReturnType<ReturnType<typeof documentSelectors.getBriefcaseSummaryCardList>>[number];

/**
 * Order counts: documents a, b against b, a are different. The length has to be compared as well,
 * since `every` walks only the first list and would find a alone equal to a, b.
 */
const sameCards = (a: BriefcaseCard[], b: BriefcaseCard[]) =>
  a.length === b.length && a.every(({ id, status }, index) => id === b[index]?.id && status.id === b[index]?.status.id);

export function CourseTabs({ course }: { course: Course }) {
  const { t } = useTexts();
  // Reduced to a yes or no inside the selector, so a third document added to two does not redraw
  // the tabs.
  const hasDocuments = useSelector(
    (state: RootState) => documentSelectors.getDocumentsForCourseId(course.id, state).length > 0,
  );
  const detailRoute = useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetailRouteName);
  const [selected, setSelected] = useState(0);
  // Opening a document beside the course brings tab 1 to the front, any other route tab 0. It runs
  // only when the route name changes, so a tab the learner picks stays until then.
  useEffect(() => setSelected(detailRoute === 'briefcaseDocument' ? 1 : 0), [detailRoute]);

  // The provider has to be outside `CourseLessonsTab`, which draws both the dialogs and the rows
  // whose buttons open them.
  const lessons = (
    <CourseDialogsProvider>
      <CourseLessonsTab course={course} />
    </CourseDialogsProvider>
  );
  // Order matters: lessons stay at 0 and documents are pushed to 1, the positions that the effect
  // above selects.
  const options = [{ label: t('stats.lessons'), content: lessons }];
  if (hasDocuments)
    options.push({ label: t('briefcase.title'), content: <CourseDocumentsList courseId={course.id} /> });
  return <CourseListTabs options={options} selectedTab={selected} onClick={setSelected} disableSwipeableView />;
}
