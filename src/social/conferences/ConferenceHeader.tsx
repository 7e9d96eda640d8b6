/*
 * Draws the top of a session's screen: title and description, and below them the button for what
 * can be done now. Its colours and picture don't come from the session but from the course in the
 * store, where the session is listed among the lessons. The text colour found there is also handed
 * to the button.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { getCourse } from '@/courseware/courses/records';
import { getCourseStyleObject, getLessonStyleObject } from '@/courseware/styles';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { ActivityHeader, unknownLook } from '../activities/ActivityHeader';
import * as styles from '../activities/header.css';
import { ConferenceHeaderAction } from './ConferenceHeaderAction';
import { lower } from './conferences.css';
import type { Conference } from './state';
import { toDate } from './toDate';

/** The colours and picture of the session, or those of its course if it is set to use them. */
function useLook(courseId: string, lessonId: string) {
  // The course may not be in the store yet. A neutral look fills in until the selector finds it.
  const course = useSelector((state: RootState) => getCourse(courseId, state));
  if (!course) return unknownLook;
  // A session that isn't listed gives undefined. It then counts as having no course branding, and
  // getLessonStyleObject has to cope with a missing summary.
  const summary = course.lessonSummaries.find((candidate) => candidate.lessonId === lessonId);
  return summary?.shouldUseCourseBranding ? getCourseStyleObject(course) : getLessonStyleObject(summary);
}

type ConferenceHeaderProps = Pick<
  Conference,
  'courseId' | 'title' | 'description' | 'startDate' | 'endDate' | 'link' | 'recordingLink'
> & { lessonId: string };

/**
 * The screen passes its route id as lessonId, so a session and its lesson share one id. The rest,
 * session, holds the dates and links.
 */
export function ConferenceHeader({ courseId, lessonId, title, description, ...session }: ConferenceHeaderProps) {
  const look = useLook(courseId, lessonId);
  // The button needs both dates to tell before, during and after apart. If one is missing it is
  // left out, but its row stays and keeps its minimum height.
  const [start, end] = [toDate(session.startDate), toDate(session.endDate)];
  return (
    <ActivityHeader look={look}>
      <div className={styles.upper}>
        <WebUiTypography variant="headlineSmall" component="h1" color="inherit" className={styles.title}>
          {title}
        </WebUiTypography>
        {description && (
          <Typography as="p" variant="paragraph" color="inherit" m={0} className={styles.description}>
            {description}
          </Typography>
        )}
      </div>
      <div className={lower}>
        {start && end && (
          <ConferenceHeaderAction
            color={look.text}
            title={title}
            description={description}
            start={start}
            end={end}
            link={session.link}
            recordingLink={session.recordingLink}
          />
        )}
      </div>
    </ActivityHeader>
  );
}
