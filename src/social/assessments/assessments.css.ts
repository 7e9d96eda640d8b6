/*
 * Holds the styles of the assessment screens, each with a readable name as its second argument.
 * Spacing and colours come from the theme.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { space } = appTheme;

/** A button without a frame, for work that has been handed in. */
export const bareAction = screenStyle(
  { borderColor: 'transparent', background: 'none' },
  'AssessmentHeader__BareAction',
);

/**
 * The line separates a card from the next one, so the last sibling of its element type goes
 * without.
 */
export const submission = screenStyle(
  {
    paddingBottom: space(2),
    borderBottom: `1px solid ${colors.grey}`,
    selectors: { '&:last-of-type': { borderBottom: 0 } },
  },
  'SubmissionCard',
);
export const readMore = screenStyle({ display: 'flex', justifyContent: 'flex-end' }, 'SubmissionCard__ReadMore');

export const feedback = screenStyle({ paddingBlock: space(3) }, 'FeedbackPost');
export const feedbackNote = screenStyle({ display: 'flex', alignItems: 'center', gap: space() }, 'FeedbackPost__Note');

/**
 * The comments are scrolled into view when they open. This margin makes the browser stop short by
 * the toolbar's height, or at the very top where the variable is not set.
 */
export const comments = screenStyle({ scrollMarginTop: 'var(--toolbar-room, 0px)' }, 'SubmissionComments');

/**
 * Strips a native button down to a plain row. Border-box keeps the padding inside the full width,
 * and the automatic side margins centre the row once the window is wider than maxWidth.
 */
export const commentPreview = screenStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(),
    width: '100%',
    maxWidth: appTheme.screenMaxWidth,
    margin: '0 auto',
    padding: space(2),
    border: 0,
    background: 'none',
    color: colors.text,
    textAlign: 'left',
    cursor: 'pointer',
  },
  'SubmissionCommentPreview',
);
export const commentCount = screenStyle(
  { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: space() },
  'SubmissionCommentPreview__Count',
);
/**
 * The automatic margin pushes this to the end of the row, and still does so when the row wraps and
 * it stands on a line of its own.
 */
export const openComments = screenStyle(
  { display: 'flex', alignItems: 'center', gap: space(), marginInlineStart: 'auto' },
  'SubmissionCommentPreview__Open',
);
/**
 * Goes on the sticky container around the button, so the shadow spans the panel and not just the
 * centred row.
 */
export const raised = screenStyle({ boxShadow: appTheme.shadows.middle }, 'SubmissionCommentPreview__Panel');
