/*
 * Draws the heading of a course or list with its description, cut to five and three lines. An
 * empty or missing description leaves no block behind, so its margin goes too.
 */
import { useContext } from 'react';
import { ScrollContext } from '@/core/layout/contexts';
import { Typography } from '@/design/primitives/Typography';
import { TruncatedTypography } from '@/design/texts/TruncatedTypography';
import * as styles from './Course.css';

type CoursewareAboutProps = { title: string; description?: string; testId?: string };

/** What a course or a list of courses is about. */
export function CoursewareAbout({ title, description, testId }: CoursewareAboutProps) {
  // The ref belongs to the scroll context, so others reading that context can reach the heading's
  // element.
  const { titleRef } = useContext(ScrollContext);
  return (
    <div className={styles.about}>
      <Typography ref={titleRef} variant="title3" as="h1" wordBreak="break-word" testId={testId}>
        <TruncatedTypography maxLine={5}>{title}</TruncatedTypography>
      </Typography>
      {description && (
        <Typography variant="paragraph" as="div" mt={1} wordBreak="break-word">
          <TruncatedTypography maxLine={3}>{description}</TruncatedTypography>
        </Typography>
      )}
    </div>
  );
}
