/*
 * Builds the header from the look of the lesson, found through its course in the store, and fills
 * an upper part with title and description and a lower part with status and action. A hook
 * measures the lower part and hands the results to the styles as CSS variables, so scrolling
 * itself needs no code here.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { courseSelectors } from '@/courseware/courses/selectors';
import { getLessonStyleObject, type StyleObject } from '@/courseware/styles';
import { Badge } from '@/design/feedback/Badge';
import { Typography } from '@/design/primitives/Typography';
import { ActivityHeader, unknownLook } from '../../activities/ActivityHeader';
import * as styles from '../../activities/header.css';
import type { SubmissionStatus } from '../../assessments/state';
import { LinkedText } from '../links/LinkedText';
import { PostStatusPill } from './PostStatusPill';
import type { PostStatus } from './status';

/** When the screen scrolls, the upper part of the header moves out and the lower part stays at the top. */
function useStickyPart() {
  const header = useRef<HTMLElement>(null);
  const lower = useRef<HTMLDivElement>(null);
  // Runs once, after the refs are filled, so the header must stay the same element for as long as
  // the component is mounted.
  useLayoutEffect(() => {
    const measure = () => {
      if (!header.current || !lower.current) return;
      // The height of what may move out: with a lower part that begins 120 pixels down, `--above`
      // is 120px.
      header.current.style.setProperty('--above', `${lower.current.offsetTop}px`);
      // Set on the parent, because custom properties are inherited: what stands beside the header
      // can read how much of the top stays covered.
      header.current.parentElement?.style.setProperty('--covered-top', `${lower.current.offsetHeight}px`);
    };
    // The observer also reports once when it starts to observe, so no separate first measurement
    // is needed. Later it runs when the header changes its size, such as when the description
    // wraps differently.
    const observer = new ResizeObserver(measure);
    if (header.current) observer.observe(header.current);
    return () => observer.disconnect();
  }, []);
  return { header, lower };
}

type PostDetailHeaderProps = {
  courseId: string;
  /** The id of the discussion or the assessment. */
  lessonId: string;
  title: string;
  description: string;
  status?: PostStatus | SubmissionStatus;
  statusOnClick?: () => void;
  incompleteTaskCount: number;
  /** The one thing to do. It stands on the colours of the header. */
  action: ReactNode | ((look: StyleObject) => ReactNode);
};

/** What a discussion or an assignment is about, in the colours of its course, and how far the learner is. */
export function PostDetailHeader({ courseId, lessonId, title, description, ...props }: PostDetailHeaderProps) {
  const { status, statusOnClick, incompleteTaskCount, action } = props;
  const course = useSelector((state: RootState) => courseSelectors.getCourse(courseId, state));
  const summary = course?.lessonSummaries.find((candidate) => candidate.lessonId === lessonId);
  // Until the course is in the store, `unknownLook` stands in. A course that doesn't list the
  // lesson passes on an undefined summary.
  const look = course ? getLessonStyleObject(summary) : unknownLook;
  const { header, lower } = useStickyPart();
  // Without a status there is no pill, and then no badge either, even if tasks are left.
  const pill = status && <PostStatusPill status={status} onClick={statusOnClick} />;
  return (
    <ActivityHeader ref={header} look={look}>
      <div className={styles.upper} data-testid="detail-header">
        {title && (
          <Typography
            as="h1"
            variant="title3"
            color="inherit"
            textAlign="center"
            className={styles.title}
            testId="post-title"
          >
            {title}
          </Typography>
        )}
        {description && (
          <Typography as="div" variant="paragraph" color="inherit" textAlign="center" className={styles.description}>
            <LinkedText>{description}</LinkedText>
          </Typography>
        )}
      </div>
      <div ref={lower} className={styles.lower} data-testid="sticky-header">
        {incompleteTaskCount > 0 && pill ? <Badge value={incompleteTaskCount}>{pill}</Badge> : pill}
        {typeof action === 'function' ? action(look) : action}
      </div>
    </ActivityHeader>
  );
}
