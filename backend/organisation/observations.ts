/*
 * Supplies the sample observations with their submissions, as records whose keys are the ids.
 * `courseObservations` holds those that a course still uses, and `observations` adds twelve
 * generated shelf checks to them. `attempt` fills in a submission, with dates counted from the
 * moment the module loads.
 */
import { type Observation, ObservationStatus, type ObservationSubmission } from '@/social/observations/state';
import { daysFromNow } from './days';

type SampleObservation = Pick<Observation, 'name' | 'description' | 'submissions'>;

const { Failed, InProgress, Passed, Unattempted } = ObservationStatus;

/**
 * `days` is how long ago it was, for the start and the end alike. Any status but `InProgress`,
 * `Unattempted` included, also gets who completed it and when; for `InProgress` the spread of
 * `false` adds nothing. `more` comes last and wins, so `ladder-2` is completed by somebody other
 * than its creator.
 */
const attempt = (id: string, status: ObservationStatus, days: number, more: Partial<ObservationSubmission> = {}) => ({
  id,
  status,
  createdByName: 'Marek Dvořák',
  dateCreated: daysFromNow(-days),
  ...(status !== InProgress && { completedByName: 'Marek Dvořák', dateCompleted: daysFromNow(-days) }),
  ...more,
});

/** What assessors watch in the course "Among colleagues", by id, with what every sample learner has tried so far. */
export const courseObservations: Record<string, SampleObservation> = {
  'ladder-check': {
    name: 'Ladder check before the shift',
    description: 'Ten points, from the feet to the top step.',
    submissions: [
      attempt('ladder-3', InProgress, 0),
      attempt('ladder-2', Failed, 5, {
        completedByName: 'Aisha Karim',
        feedback:
          'Nine of ten. You checked the hinges from a distance: please go near and touch them, every time. The rest was calm and in the right order.',
        resultsUrl: 'https://results.example.com/ladder-2',
      }),
      attempt('ladder-1', Unattempted, 9),
    ],
  },
  'closing-alone': {
    name: 'Closing the shop alone, with alarm, till and lights',
    description: '',
    submissions: [attempt('closing-1', Passed, 30, { createdByName: 'Konstantina Papadopoulou-Whitfield' })],
  },
  'angry-customer': {
    name: 'First minute with an angry customer',
    description: 'Your assessor plays the customer. It may get loud.',
    submissions: [],
  },
};

/**
 * Runs from the newest to the oldest: week 12 was 40 days ago, and week 1 was 40 + 7 * 11 = 117
 * days ago. The tuple type lets `Object.fromEntries` read each pair as key and value.
 */
const earlier = Array.from({ length: 12 }, (_, i): [string, SampleObservation] => [
  `shelf-check-${12 - i}`,
  {
    name: `Shelf check, week ${12 - i}`,
    description: '',
    submissions: [attempt(`shelf-${12 - i}`, Passed, 40 + 7 * i)],
  },
]);

/** Also those that are no longer part of a course. */
export const observations: Record<string, SampleObservation> = {
  ...courseObservations,
  ...Object.fromEntries(earlier),
};
