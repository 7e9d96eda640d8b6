/*
 * Styles a post in the list of a discussion and the row of comments below it.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { space } = appTheme;

/**
 * The line parts a post from the next, so the last one goes without.
 */
export const post = screenStyle(
  {
    paddingBottom: space(2),
    borderBottom: `1px solid ${colors.grey}`,
    selectors: { '&:last-of-type': { borderBottom: 0 } },
  },
  'DiscussionPostCard',
);

export const comments = screenStyle(
  { display: 'flex', flexWrap: 'wrap', alignItems: 'center', columnGap: space(2), minHeight: 40 },
  'PostCommentsRow',
);
export const avatars = screenStyle({ cursor: 'pointer' }, 'PostCommentsRow__Avatars');
/**
 * The automatic margin takes up the free space and pushes the button to the end of the row, even
 * when nothing stands before it.
 */
export const reply = screenStyle({ marginInlineStart: 'auto', fontWeight: 700 }, 'PostCommentsRow__Reply');
export const watching = screenStyle({ paddingBlock: 4 }, 'PostCommentsRow__Watching');
