/*
 * Lists the enrolment watchers, which load apart from the screens.
 */
import { enrolmentWatchers } from '@/courseware/contentLibrary/enrolment';

export const watchers = [enrolmentWatchers];
