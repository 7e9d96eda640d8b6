/*
 * Lists the certificates of a learner and gives the address to download one. The list is sample
 * data, built once when the module loads and shared by all learners, except that those on their
 * own get an empty page.
 */
import type { AwardedCertificate } from '@/gamification/certificates/state';
import { isOnTheirOwn } from '../courseware';
import { daysFromNow } from '../organisation/days';
import { pageOf } from '../pageOf';
import { paths } from '../paths';
import { refusal } from '../refusal';

/**
 * The index runs from 0 to 24, from "First aid, year 25" in 2024 down to "year 1" in 2000.
 */
const YEARS = 25;

/** One for each year that the colleagues have been here, and one more. The newest come first. */
const certificates: AwardedCertificate[] = [
  {
    userCourseCertificateId: 'certificate-safety',
    courseId: 'safety',
    courseTitle: 'Working safely',
    completedAt: daysFromNow(-9),
  },
  ...Array.from({ length: YEARS }, (_, index) => ({
    userCourseCertificateId: `certificate-first-aid-${index + 1}`,
    courseId: 'first-aid',
    courseTitle: `First aid, year ${YEARS - index}`,
    completedAt: `${2024 - index}-03-01T23:30:00Z`,
  })),
];

export const routes = paths(({ get }) => {
  get('learnersAwardedCertificates', (c) => pageOf(c, isOnTheirOwn(c.get('learner')) ? [] : certificates));
  get('learnersAwardedCertificateDownloadUrl', (c, id) => {
    // Ids count against the years: `certificate-first-aid-1` is year 25, the newest.
    const certificate = certificates.find(({ userCourseCertificateId }) => userCourseCertificateId === id);
    if (!certificate) throw refusal(404, 'NotSpecified', 'There is no such certificate.');
    return { url: new URL(`/website/certificates/${certificate.courseId}`, c.req.url).href };
  });
});
