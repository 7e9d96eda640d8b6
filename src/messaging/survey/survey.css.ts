/*
 * Styles the survey from its overlay down to the fields and buttons. The components steer some of
 * the rules through attributes: data-small shrinks the illustration, data-chosen raises or fades a
 * field, and aria-disabled pales a button. The panel is a column whose front part takes the height
 * that the picture leaves.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { sizes, space, transition } = appTheme;

/**
 * Headings, consent and link inherit this white; the fields set a text colour of their own, as
 * their ground is white.
 */
export const overlay = componentStyle({ color: colors.fixedWhite }, 'LearnerDemographicSurvey');

/**
 * The same colour as GROUND in SurveyPictures, so both have to change together.
 */
export const background = componentStyle(
  { position: 'absolute', inset: 0, width: '100%', height: '100%', background: '#c5deed' },
  'SurveyBackground',
);

/**
 * The relative position paints the panel over the absolutely placed background, which would
 * otherwise cover it. With border-box, the padding that the component adds for the covered height
 * stays within the minimum height.
 */
export const panel = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: 560,
    minHeight: '100%',
    margin: '0 auto',
    background: colors.loginGradient,
  },
  'LearnerDemographicSurvey__Panel',
);

/** Makes room for what the learner writes. */
export const illustration = componentStyle(
  {
    flex: 'none',
    height: 148,
    marginTop: space(2),
    transition: `height ${transition.slow}`,
    selectors: { '&[data-small="true"]': { height: 72, marginTop: space() } },
  },
  'SurveyIllustration',
);

/** Of the shelf that the picture stands on: white words need a deeper ground than the gradient. */
export const front = componentStyle(
  {
    flex: 1,
    display: 'flex',
    flexDirection: 'column',
    padding: space(3),
    background: withAlpha(colors.navy, 0.6),
  },
  'LearnerDemographicSurvey__Front',
);

export const introduction = componentStyle(
  { textAlign: 'center', textWrap: 'balance' },
  'LearnerDemographicSurvey__Introduction',
);

/**
 * A fieldset does not shrink below its content unless its minimum width is zero. The automatic
 * margins centre the form in the height that is left.
 */
export const form = componentStyle(
  {
    display: 'grid',
    gap: space(),
    minWidth: 0,
    margin: 'auto 0',
    padding: `0 0 ${space(3)}px`,
    border: 0,
  },
  'SurveyQuestionForm',
);

/**
 * A legend is only as wide as its words by default, so centring needs the full width.
 */
export const title = componentStyle(
  {
    boxSizing: 'border-box',
    width: '100%',
    padding: `${space(3)}px 0 ${space(2)}px`,
    textAlign: 'center',
    textWrap: 'balance',
  },
  'SurveyQuestionForm__Title',
);

export const field = componentStyle(
  {
    padding: `${space(1.5)}px ${space(2)}px`,
    background: colors.white,
    color: colors.text,
    borderRadius: 2 * sizes.borderRadius,
    transition: `opacity ${transition.fast}, box-shadow ${transition.fast}`,
    selectors: {
      '&[data-chosen="true"]': { boxShadow: `0 8px 24px ${withAlpha(colors.navy, 0.48)}` },
      '&[data-chosen="false"]': { opacity: 0.6 },
    },
  },
  'SurveyRadio',
);

/** Below the answer that it belongs to. */
export const more = componentStyle({ paddingTop: space(1.5) }, 'SurveyRadioTextArea__More');

export const counter = componentStyle({ marginTop: space(0.5), textAlign: 'end' }, 'SurveyTextArea__Counter');
export const consent = componentStyle({ fontSize: rem(14) }, 'LearnerDemographicSurvey__Consent');
export const link = componentStyle({ color: 'inherit' }, 'LearnerDemographicSurvey__Link');

export const buttons = componentStyle(
  { display: 'flex', gap: space(2), marginTop: space(2) },
  'LearnerDemographicSurvey__Buttons',
);

/**
 * An equal share of the row for each button, however long its label is.
 */
export const button = componentStyle(
  { flex: 1, selectors: { '&[aria-disabled="true"]': { background: colors.white, opacity: 0.5 } } },
  'LearnerDemographicSurvey__Button',
);
