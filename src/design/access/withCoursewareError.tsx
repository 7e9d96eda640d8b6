/*
 * Wraps a screen so that an error code for the item of its route replaces it with a message. The
 * selector yields the code, the table turns it into texts and perhaps an action, and the screen
 * renders when there is nothing to say.
 */
import { type ComponentType, memo, type ReactNode, useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { ViewHeadContext } from '@/core/layout/contexts';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { Link } from '@/core/router/Link';
import { type RouteName, type RouteParams, routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { RichText } from '@/core/texts/RichText';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '../controls/Button';
import { InfoPanel } from '../feedback/InfoPanel';
import * as styles from './access.css';

/** What the learner looks at loads again. */
function RetryButton() {
  const { t } = useTexts();
  return (
    <Button type="button" mt={2} onClick={() => __router.loadAgain()}>
      {t('common.retry')}
    </Button>
  );
}

type Message = { title: ReactNode; subtitle?: ReactNode; action?: ReactNode };

/**
 * Keyed by error code. A code without an entry gives undefined, and the wrapped screen is then
 * shown as usual.
 */
const messages: Record<string, Message | undefined> = {
  [ServerErrorCode.NullResponse]: {
    title: <RichText text="network-error.null-response" />,
    action: <RetryButton />,
  },
  UserDoesNotHaveAccessToCourseware: {
    title: <RichText text="server-error.user-does-not-have-access-to-courseware-title" />,
    subtitle: <RichText text="server-error.user-does-not-have-access-to-courseware-subtitle" />,
  },
  CoursewareIsNotPublished: {
    title: <RichText text="server-error.draft-courseware-title" />,
    subtitle: <RichText text="server-error.draft-courseware-subtitle" />,
  },
  NotSpecified: {
    title: <RichText text="server-error.not-specified-title" />,
    subtitle: (
      <RichText text="server-error.not-specified-subtitle" tags={{ a: <Link to={routeUrls.home.create({})} /> }} />
    ),
  },
};

/**
 * Bound to one route name, so the selector and the screen receive the same typed parameters.
 */
type Options<Name extends RouteName> = {
  errorSelector: (state: RootState, params: RouteParams<Name>) => string | undefined;
  /** It stands beside the screen of the item, which says what went wrong. Then nothing shows here. */
  isBeside?: boolean;
};

/** Shows in place of a screen why the item of its route could not be loaded. */
export function withCoursewareError<Name extends RouteName>(
  Screen: ComponentType<{ params: RouteParams<Name> }>,
  { errorSelector, isBeside }: Options<Name>,
) {
  function CoursewareErrorBoundary({ params }: { params: RouteParams<Name> }) {
    const code = useSelector((state: RootState) => errorSelector(state, params));
    const { setIsViewHeadSubtle } = useContext(ViewHeadContext);
    // In an effect because it changes state outside this component, which must not happen during
    // render. It runs again when the code changes, and does nothing without one.
    useEffect(() => {
      if (code) setIsViewHeadSubtle(false);
    }, [code, setIsViewHeadSubtle]);
    const message = code ? messages[code] : undefined;
    // Comes before the `isBeside` check, so a screen at the side disappears only when there really
    // is a message.
    if (!message) return <Screen params={params} />;
    if (isBeside) return null;
    return (
      <div className={styles.errorPanel}>
        <InfoPanel text={message.title} subTitle={message.subtitle} testId="courseware-error">
          {message.action}
        </InfoPanel>
      </div>
    );
  }
  // Skips rendering while `params` stays the same object; a changed code still gets through, as
  // `useSelector` subscribes on its own.
  return memo(CoursewareErrorBoundary);
}
