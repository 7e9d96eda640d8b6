/*
 * Offers the survey's reducer under the name of its slice.
 */
import { learnerDemographicReducer } from './reducer';

export const reducers = { learnerDemographic: learnerDemographicReducer };
