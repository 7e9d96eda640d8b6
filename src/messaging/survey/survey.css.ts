import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space, sizes, transition } = appTheme;

export const overlay = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    overflowY: 'auto',
    background: colors.darkGreyGradient,
    color: colors.fixedWhite,
  },
  'LearnerDemographicSurvey',
);
export const background = componentStyle(
  { flex: 'none', display: 'grid', placeItems: 'end center', height: '15vh', background: colors.loginGradient },
  'SurveyBackground',
);
export const illustration = componentStyle({ height: '85%' }, 'SurveyIllustration');
export const panel = componentStyle(
  {
    flex: '1 0 auto',
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    gap: space(3),
    width: '100%',
    maxWidth: 560,
    margin: '0 auto',
    padding: space(3),
  },
  'LearnerDemographicSurvey__Panel',
);
export const form = componentStyle(
  {
    display: 'grid',
    gap: space(),
    alignContent: 'center',
    flex: '1 0 auto',
    margin: 0,
    padding: 0,
    border: 0,
    minWidth: 0,
  },
  'SurveyQuestionForm',
);
export const field = componentStyle(
  {
    padding: `${space()}px ${space(2)}px`,
    background: colors.white,
    color: colors.text,
    border: '2px solid transparent',
    borderRadius: sizes.borderRadius,
    transition: `opacity ${transition.fast}, border-color ${transition.fast}`,
    selectors: { '&[data-chosen="true"]': { borderColor: colors.blue }, '&[data-chosen="false"]': { opacity: 0.6 } },
  },
  'SurveyRadio',
);
export const counter = componentStyle({ textAlign: 'end' }, 'SurveyTextArea__Counter');
export const consent = componentStyle({ fontSize: rem(14) }, 'LearnerDemographicSurvey__Consent');
export const link = componentStyle({ color: 'inherit' }, 'LearnerDemographicSurvey__Link');
export const buttons = componentStyle(
  { display: 'flex', justifyContent: 'space-between', gap: space(2) },
  'LearnerDemographicSurvey__Buttons',
);
