/*
 * Shows one document of a course, either as a drawing with a button that opens it outside the app,
 * or as a lock with the reason why it is closed. The screen reads the document and its closure
 * from the store, and the closure alone decides between the two views. Until the document has
 * progress, neither view is drawn. The error wrapper around the screen looks up a fetch error by
 * the same course and document ids.
 */
import { useDispatch, useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { useIsMobile } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { documentActions } from '@/courseware/documents/actions';
import { type DocumentWithProgress, documentSelectors } from '@/courseware/documents/selectors';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import type { Closure } from '@/design/access/LockedOverlay';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Button, type ButtonProps } from '@/design/controls/Button';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { LockIcon } from '@/design/icons/icons';
import { colors } from '@/design/theme/colors';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import * as styles from './Briefcase.css';

const DocumentDrawing = () => (
  <svg width={240} height={160} viewBox="0 0 240 160" aria-hidden="true">
    <circle cx="150" cy="66" r="62" fill={colors.white} />
    <path d="M76 144V40a4 4 0 0 1 4-4h48l24 24v84z" fill="#0D75B5" />
    <path d="M128 36l24 24h-24z" fill="#6DABD1" />
    <path d="M90 76h46v8h-46zM90 94h46v8h-46zM90 112h28v8h-28z" fill="#C2DDED" />
    <circle cx="178" cy="126" r="18" fill="#ffb100" />
    <path d="M178 108a18 18 0 0 1 0 36z" fill="#FFCB59" />
    <path d="M0 144h240v16h-240z" fill={colors.grey} />
  </svg>
);

/**
 * The props are spread last, so a caller can override each default here. A `className` passed in
 * would replace the width and margin from the styles, not add to them.
 */
const WideButton = (props: ButtonProps) => (
  <Button type="button" variant="primary" isFullWidth={useIsMobile()} className={styles.button} {...props} />
);

/**
 * The id of the course is needed beside the document's own, because the action that marks it as
 * opened takes both.
 */
function OpenDocument({ document: { id, courseId, title, file, progress } }: { document: DocumentWithProgress }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const view = () => {
    // The address is built from `file` at the moment of the click, and the document is opened
    // before the store and the trackers hear of it.
    externalLinks.openExternalUrl(appConfig.documentUrl(file));
    // Only a document not yet marked as opened is reported to the store. The two tracking calls
    // below run on every click, so a second view is tracked but not marked again.
    if (!progress?.opened) dispatch(documentActions.openDocument(courseId, id));
    appTracker.trackEvent({ type: 'event', name: 'document-viewed', value: title, id });
    trackingPlan.documentViewed({ value: title, id });
  };
  return (
    <>
      <DocumentDrawing />
      <WebUiTypography variant="titleLarge" component="h2" className={styles.title} html={title} />
      <WideButton onClick={view}>{t('briefcase.view-document')}</WideButton>
    </>
  );
}

/**
 * The title and the button are optional and the text is not. `wayOn` carries both the words of the
 * button and the route it leads to, so the button appears only where there is somewhere to go.
 */
function LockedDocument({ closure: { title, contentText, wayOn } }: { closure: Closure }) {
  return (
    <>
      <div className={styles.lock}>
        <LockIcon size="xl" />
      </div>
      {title && <WebUiTypography variant="titleLarge" component="h2" className={styles.title} html={title} />}
      <WebUiTypography variant="bodyMedium" className={styles.text} html={contentText} />
      {wayOn && (
        <WideButton onClick={() => __router.navigate(wayOn.match.routeName, wayOn.match.params)}>
          {wayOn.text}
        </WideButton>
      )}
    </>
  );
}

function BriefcaseScreen({ params: { id, documentId } }: { params: RouteParams<'briefcaseDocument'> }) {
  // Two results count as the same if the id and the `progress` reference match, so a new object
  // around the same progress causes no render. Two missing documents are equal as well, since
  // undefined matches undefined.
  const document = useSelector(
    (state: RootState) => documentSelectors.getCourseDocumentWithProgress(documentId, state),
    (a, b) => a?.id === b?.id && a?.progress === b?.progress,
  );
  const closure = useClosure(closureOf.document(documentId));
  const isOnItsWay = useSelector(({ courseware }: RootState) => courseware.courses.awaitedCourses.includes(id));
  // Covers a missing document as well as one without progress. While the course is awaited this
  // gives the indicator, otherwise `false`, which React draws as nothing. It has to stay below the
  // hooks, which must run in the same order on every render.
  if (!document?.progress) return isOnItsWay && <LoadingIndicator isCentered />;
  return (
    <div className={styles.page}>
      {closure ? <LockedDocument closure={closure} /> : <OpenDocument document={document} />}
    </div>
  );
}

/** A document of a course, which opens outside the app. */
export const Briefcase = withCoursewareError<'briefcaseDocument'>(BriefcaseScreen, {
  errorSelector: (state, { id, documentId }) => documentSelectors.getFetchErrorCode(state, id, documentId),
});
