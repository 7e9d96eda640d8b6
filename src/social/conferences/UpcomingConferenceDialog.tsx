/*
 * Tells the learner on the home screen about upcoming sessions of one course. The store supplies
 * the sessions and the course, and a copy in local state keeps the content in place while the
 * dialog fades out. Closing remembers the list that was shown, and once the dialog is no longer
 * shown, the sessions are cleared from the store.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useMainRoute } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { lessonActions } from '@/courseware/lessons/actions';
import { getBrandingStyleObject } from '@/courseware/styles';
import { Button } from '@/design/controls/Button';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { Divider } from '@/design/feedback/Divider';
import { Typography } from '@/design/primitives/Typography';
import { appTheme } from '@/design/theme/theme';
import { conferenceActions } from './actions';
import { banner, viewDetails } from './conferences.css';
import { conferenceSelectors } from './selectors';
import type { UpcomingConference } from './state';

/** Makes the course's name bold, wherever the sentence has it. */
function SeveralSessions({ courseTitle }: { courseTitle: string }) {
  const { t } = useTexts();
  const text = t('virtual-classrooms.multipleUpcoming', { course_title: courseTitle });
  // Translations put the name in different places, so it is searched for in the finished sentence.
  // In "Sessions in Biology soon" it is found at 12, and the rest starts at 12 + 7 = 19. If it
  // isn't found, the sentence shows without bold type.
  const at = text.indexOf(courseTitle);
  return (
    <Typography as="h2" variant="paragraph">
      {at < 0 ? (
        text
      ) : (
        <>
          {text.slice(0, at)}
          <strong>{courseTitle}</strong>
          {text.slice(at + courseTitle.length)}
        </>
      )}
    </Typography>
  );
}

function OneSession({ title, courseTitle }: UpcomingConference) {
  const { t } = useTexts();
  return (
    <>
      <Typography as="h2" variant="title3">
        {title}
      </Typography>
      <Divider margin="md" color="grey" />
      <Typography as="p" variant="subtext" color="textMuted">
        {t('types.course')}
      </Typography>
      <Typography as="p">{courseTitle}</Typography>
    </>
  );
}

/** Announces upcoming live sessions on the home screen, once for each reply of the back end. */
export function UpcomingConferenceDialog() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isHome = useMainRoute().routeName === 'home';
  const upcoming = useSelector(conferenceSelectors.getUpcoming);
  const openCourse = useSelector(conferenceSelectors.getUpcomingCourse);
  // This holds the closed list itself instead of a flag. Lists are compared by identity, so
  // another list opens the dialog again.
  const [closed, setClosed] = useState<UpcomingConference[]>();
  const isShown = isHome && Boolean(openCourse) && closed !== upcoming;
  // The sessions show until the dialog has faded out, also when they are over.
  const [{ items, course }, setNews] = useState({ items: upcoming, course: openCourse });
  // Setting state while rendering makes React render again at once, before anything is drawn. The
  // condition is false by then, which prevents a loop. Without an open course nothing is copied,
  // so the last sessions remain.
  if (openCourse && (items !== upcoming || course !== openCourse)) setNews({ items: upcoming, course: openCourse });

  useEffect(() => {
    if (!isShown) return;
    // The cleanup runs when isShown turns false or the component goes away, so leaving the home
    // screen clears the sessions as well. Sessions that were never shown are not cleared here.
    return () => void dispatch(conferenceActions.clearUpcomingConferences());
  }, [isShown, dispatch]);

  // Sessions of other courses are neither counted nor marked as seen. With three sessions, two of
  // them in this course, the dialog speaks of several.
  const group = items.filter(({ courseId }) => courseId === course?.id);
  const [first] = group;
  const isAlone = group.length === 1;
  const markAsSeen = () => {
    for (const { id, courseVersionNumber } of group) {
      dispatch(lessonActions.updateLessonOpened(id, courseVersionNumber));
    }
  };
  const dismiss = () => {
    markAsSeen();
    setClosed(items);
  };
  // A lone session is opened directly and isn't marked here. With several, the course opens
  // instead of any one session, so all of the group are marked first.
  const view = () => {
    setClosed(items);
    if (isAlone && first) {
      __router.navigate('conference', { id: first.id });
    } else if (course) {
      markAsSeen();
      __router.navigate('course', { id: course.id });
    }
  };

  // Without a branding image there is no background to read, and the banner is left out.
  const { image } = course?.brandingImage ? getBrandingStyleObject(course).background : {};
  return (
    <SmallDialog
      isOpen={isShown}
      isClosable={false}
      usePortal={false}
      dialogWrapperStyle={{ zIndex: appTheme.zIndex.CONFERENCE }}
      aria-label={t('virtual-classrooms.upcomingSession')}
      testId="upcoming-conference-dialog"
    >
      {image && <div className={banner} style={{ backgroundImage: image } as CSSProperties} />}
      <Typography as="p" variant="subtext" color="textMuted">
        {t('virtual-classrooms.upcomingSession')}
      </Typography>
      {isAlone && first ? <OneSession {...first} /> : <SeveralSessions courseTitle={course?.title ?? ''} />}
      <Button type="button" variant="light" size="lg" className={viewDetails} onClick={view}>
        {t('virtual-classrooms.viewDetails')}
      </Button>
      <DialogActionButton variant="transparent" onClick={dismiss}>
        {t('common.dismiss')}
      </DialogActionButton>
    </SmallDialog>
  );
}
