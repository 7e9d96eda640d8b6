/*
 * Shows the screen of one live session, found by the id in the route. Until the store has the
 * session, the activity frame is told that it isn't ready and its content is empty. The wrapper
 * around the screen looks up a loading error by the same id.
 */
import { useSelector } from 'react-redux';
import { useRouteParams } from '@/core/router/hooks';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { ActivityScreen } from '../activities/ActivityScreen';
import { ConferenceDetails } from './ConferenceDetails';
import { ConferenceHeader } from './ConferenceHeader';
import { conferenceSelectors } from './selectors';

/** A live session: before it the learner notes it down, during it they join, and after it they watch the recording. */
function ConferenceScreen() {
  const { id } = useRouteParams<'conference'>();
  const conference = useSelector(conferenceSelectors.makeGetConference(id));
  return (
    <ActivityScreen id={id} type="Conference" isReady={Boolean(conference)} isGrounded>
      {() =>
        conference && (
          <>
            <ConferenceHeader {...conference} lessonId={id} />
            <ConferenceDetails {...conference} />
          </>
        )
      }
    </ActivityScreen>
  );
}

/**
 * The type argument ties the id read here to the parameters of the conference route.
 */
export const Conference = withCoursewareError<'conference'>(ConferenceScreen, {
  errorSelector: (state, { id }) => conferenceSelectors.getConferenceLoadingErrorCode(state, id),
});
