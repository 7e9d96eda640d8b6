import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import type { AwardedCertificate } from './state';

type CertificatePage = { totalCount: number; items: AwardedCertificate[] };

declare module '@/core/requests/endpoints' {
  interface Replies {
    learnersAwardedCertificates: CertificatePage;
    learnersAwardedCertificateDownloadUrl: { url: string };
  }
}

export const AWARDED_CERTIFICATES_PAGE_SIZE = 25;

export const awardedCertificateActions = {
  ...load(
    'fetchAllAwardedCertificates',
    'FETCH_ALL_AWARDED_CERTIFICATES',
    (requestData: { page: number }) => ({ requestData }),
    ({ requestData: { page } }) => ({
      uri: endpoints.learnersAwardedCertificates(),
      data: { page, pageSize: AWARDED_CERTIFICATES_PAGE_SIZE },
      onlyNewest: true,
    }),
    (responseData: CertificatePage, { requestData: { page } }) => ({ page, responseData }),
  ),
  ...load(
    'fetchAwardedCertificateDownloadUrl',
    'FETCH_AWARDED_CERTIFICATE_DOWNLOAD_URL',
    (certificateId: string, courseId: string, courseTitle: string) => ({ certificateId, courseId, courseTitle }),
    inSteps(({ certificateId }: { certificateId: string; courseId: string; courseTitle: string }) => ({
      uri: endpoints.learnersAwardedCertificateDownloadUrl(certificateId),
    })),
    (responseData: { url: string }, { courseId, courseTitle }) => {
      // There is nothing to open while the certificate is still being made.
      if (!responseData.url) throw new Error('No link yet');
      return { courseId, courseTitle, responseData };
    },
  ),
};
