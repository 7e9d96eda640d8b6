/*
 * Describes the certificates list in the store, adds it to the courseware state by declaration
 * merging and gives its empty start, with both requests idle.
 */
import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';

export type AwardedCertificate = {
  /**
   * Identifies the certificate in the list and in the download request; the course id serves for
   * tracking.
   */
  userCourseCertificateId: string;
  courseId: string;
  courseTitle: string;
  completedAt?: string | null;
};

export type AwardedCertificatesState = {
  allAwardedCertificatesData: { totalCount: number; items: AwardedCertificate[] };
} & RequestStatus<'fetchAllAwardedCertificate' | 'fetchAwardedCertificateDownloadUrl'>;

export const initialAwardedCertificatesState: AwardedCertificatesState = {
  allAwardedCertificatesData: { totalCount: 0, items: [] },
  ...idleRequests('fetchAllAwardedCertificate', 'fetchAwardedCertificateDownloadUrl'),
};

declare module '@/courseware/state' {
  interface CoursewareState {
    awardedCertificates: AwardedCertificatesState;
  }
}
