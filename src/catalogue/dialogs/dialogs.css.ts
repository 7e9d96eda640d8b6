/*
 * Styles the contents of the locked dialog, the rating dialog and the character counter.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';

export const locked = screenStyle(
  { display: 'grid', justifyItems: 'center', gap: 8, textAlign: 'center' },
  'LockedContentDialog__Body',
);
/**
 * Long words may break anywhere, so a title without spaces does not widen the dialog.
 */
export const text = screenStyle({ margin: 0, overflowWrap: 'anywhere' }, 'LockedContentDialog__Text');

/**
 * The component sets colour and image inline, which override this grey. Size and position still
 * apply to the image.
 */
export const cover = screenStyle(
  { height: 120, backgroundColor: colors.darkGrey, backgroundSize: 'cover', backgroundPosition: 'center' },
  'CourseRatingDialog__Cover',
);
export const rating = screenStyle(
  { display: 'grid', justifyItems: 'center', gap: 16, padding: 24, textAlign: 'center' },
  'CourseRatingDialog__Body',
);
/**
 * The parent grid centres its items at their own width, so the full width is needed to stretch the
 * review field.
 */
export const review = screenStyle(
  { boxSizing: 'border-box', width: '100%', paddingBlock: 16, borderBlock: `1px solid ${colors.grey}` },
  'CourseRatingDialog__Review',
);
/**
 * No padding at the top, because the body above already ends with 24.
 */
export const footer = screenStyle(
  { display: 'flex', justifyContent: 'flex-end', gap: 8, padding: '0 24px 24px' },
  'CourseRatingDialog__Footer',
);
export const counter = screenStyle({ textAlign: 'end' }, 'CharacterCountTextArea__Counter');
