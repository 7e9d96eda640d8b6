import type { StyleRule } from '@vanilla-extract/css';

/**
 * However small a control looks, a finger finds 44 px, which `--finger` says where there is one. The room lies under the
 * control's own content, such as a link.
 */
export const fingerRoom: StyleRule = {
  position: 'relative',
  isolation: 'isolate',
  '::before': { content: '', position: 'absolute', zIndex: -1, inset: 'min(0px, (100% - var(--finger, 0px)) / 2)' },
};
