/*
 * Opens a certificate in the browser after a press on its card. It reserves a page, carries out
 * the request, and then either sends that page to the address or closes it. Each way out must deal
 * with the reserved page, or an empty one stays open.
 */
import { externalLinks } from '@/core/device/externalLinks';
import { platform } from '@/core/device/platform';
import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { call, put, takeEvery } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { awardedCertificateActions } from './actions';

type Request = ReturnType<typeof awardedCertificateActions.fetchAwardedCertificateDownloadUrl>;

/** The address of a certificate comes after the press, when a browser may open no page any more. */
function* openAwardedCertificateWorkflow(action: Request) {
  // Must stay ahead of the first yield, while the press still counts as the reason for opening a
  // page.
  const page = platform.isWeb() ? externalLinks.reservePage() : undefined;
  const outcome = yield* call(carryOut, action);
  if (!hasSucceeded(outcome)) {
    page?.close();
    return;
  }
  const { courseId, courseTitle, responseData } = outcome.payload as ReturnType<
    typeof awardedCertificateActions.fetchAwardedCertificateDownloadUrlSuccess
  >['payload'];
  const { url } = responseData;
  if (!url) {
    page?.close();
    const notYet = { type: 'Error' as const, message: __l10n.t('certificates.not-ready') };
    // The request itself went well, so the failure is put by hand; its message reaches the banner
    // above the list.
    yield* put(awardedCertificateActions.fetchAwardedCertificateDownloadUrlFailure(action.payload, notYet));
    return;
  }
  if (page) page.open(url);
  else externalLinks.openExternalUrl(url);
  trackingPlan.courseCertificateDownloaded({ course_id: courseId, course_title: courseTitle, source: 'app' });
}

export function* awardedCertificateWatchers() {
  // Every press gets its own run with its own page, so a second download does not cancel the
  // first.
  yield* takeEvery(awardedCertificateActions.fetchAwardedCertificateDownloadUrl, openAwardedCertificateWorkflow);
}
