/*
 * Styles the header of a courseware page: a wrapper with a covering background, a raised sticky
 * layer, a centred column of limited width and its text.
 */
import { colors } from '../../theme/colors';
import { part } from './part';

export const CoursewareHeader__StyledWrapper = part('DecoratedBox', 'CoursewareHeader__StyledWrapper', {
  borderBottom: `1px solid ${colors.grey}`,
  backgroundColor: colors.blue,
  backgroundPosition: 'center',
  backgroundRepeat: 'no-repeat',
  backgroundSize: 'cover',
  color: colors.white,
});
export const CoursewareHeader__StickyHeader = part('Box', 'CoursewareHeader__StickyHeader', {
  position: 'relative',
  zIndex: 10,
  textAlign: 'center',
});
export const CoursewareHeader__MaxWidthWrapper = part('div', 'CoursewareHeader__MaxWidthWrapper', {
  marginInline: 'auto',
  overflow: 'hidden',
});
/**
 * Line breaks in the text are kept, long words may break anywhere, and beyond 200px the text
 * scrolls.
 */
export const CoursewareHeader__Text = part('Typography', 'CoursewareHeader__Text', {
  display: 'block',
  overflowY: 'auto',
  maxHeight: 200,
  textAlign: 'center',
  whiteSpace: 'pre-line',
  overflowWrap: 'anywhere',
});
