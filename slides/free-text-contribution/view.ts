/** Written like any free text; only what becomes of it differs. */
export { FreeTextSurveyView as FreeTextContributionView } from '../free-text-survey/view';
