/*
 * Serves the observations of one course, singly or through a search for assessed ones. Both build
 * on `findObservation`, which completes a sample with its lesson and course. The search filters
 * these complete objects and takes the page last, so a page holds matches only.
 */
import { type Observation, ObservationStatus } from '@/social/observations/state';
import { isBoolean, isNumber, readBody, withFields } from '../body';
import { findCourse, findLesson } from '../courseware';
import { observations } from '../organisation/observations';
import { partOf } from '../pageOf';
import { paths } from '../paths';
import { refusal } from '../refusal';

const COURSE = 'sharing';

function findObservation(id: string): Observation {
  const sample = observations[id];
  if (!sample) throw refusal(404, 'CoursewareIsNotPublished', 'There is no such observation.');
  const lesson = findLesson(id);
  // The sample comes first so that the fields after it win. Unlike the sample, the lesson may be
  // missing: then there is no style and no prerequisite.
  return {
    ...sample,
    id,
    courseId: COURSE,
    courseVersionNumber: 1,
    courseTitle: findCourse(COURSE)?.title ?? '',
    styleConfiguration: lesson?.configuration.styleConfiguration,
    prerequisitesWithTitle: lesson?.prerequisitesWithTitle ?? [],
    planning: {},
  };
}

const isSearch = withFields({
  page: isNumber,
  pageSize: isNumber,
  includePassedObservations: isBoolean,
  includeFailedObservations: isBoolean,
});

export const routes = paths(({ get, post }) => {
  get('observationItem', (_c, id) => findObservation(id));
  post('observationResults', async (c) => {
    const search = await readBody(c, isSearch);
    const { page, pageSize, includePassedObservations, includeFailedObservations } = search;
    // `isSearch` does not ask for a term, hence the test with `in`. An empty term matches every
    // name.
    const term = 'searchTerm' in search ? String(search.searchTerm).toLowerCase() : '';
    // One wanted submission is enough: with only passed ones included, an observation that failed
    // once and then passed is still found.
    const isWanted = {
      [ObservationStatus.Passed]: includePassedObservations,
      [ObservationStatus.Failed]: includeFailedObservations,
      [ObservationStatus.InProgress]: false,
      [ObservationStatus.Unattempted]: false,
    };
    const found = Object.keys(observations)
      .map(findObservation)
      .filter(({ name }) => name.toLowerCase().includes(term))
      .filter(({ submissions }) => submissions.some(({ status }) => isWanted[status]));
    return partOf(found, page, pageSize);
  });
});
