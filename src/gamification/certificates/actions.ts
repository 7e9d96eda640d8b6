/*
 * Defines the two requests of the certificates list: one page of it, and the download address of
 * one certificate. Each becomes an action with its success and failure, which the reducer follows.
 * The download is wrapped in steps because a workflow carries it out itself.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import type { AwardedCertificate } from './state';

type CertificatePage = { totalCount: number; items: AwardedCertificate[] };

declare module '@/core/requests/endpoints' {
  interface Replies {
    learnersAwardedCertificates: CertificatePage;
    /** Without an address while the certificate is still being made. */
    learnersAwardedCertificateDownloadUrl: { url?: string | null };
  }
}

/**
 * Goes out with the page request and also tells the reducer where a page belongs, so both must use
 * this one value.
 */
export const AWARDED_CERTIFICATES_PAGE_SIZE = 25;

/**
 * The last function of each request copies values from the request into the success, such as the
 * page number, which the reply does not hold.
 */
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
    (responseData, { courseId, courseTitle }) => ({ courseId, courseTitle, responseData }),
  ),
};
