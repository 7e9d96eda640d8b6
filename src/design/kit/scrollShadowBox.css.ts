/*
 * Shows a shadow at the edges of a scrolling box where more content waits, with backgrounds alone
 * and no script. The classes read --ground, --strength, --size and --room, which have to be set on
 * the box or around it.
 */
import { componentStyle } from '../theme/layers.css';
import { noScrollBar } from '../theme/noScrollBar';

const ground = 'var(--ground)';
const clear = 'transparent';
const fade = 'rgb(0 0 0 / var(--strength)), transparent var(--size)';

/** The covers scroll with the content, and hide the shadow where it ends. */
const layers = (images: string[], cover: string, edge: string, [start, end]: [string, string]) => ({
  position: 'relative' as const,
  backgroundColor: ground,
  backgroundImage: images.join(),
  backgroundRepeat: 'no-repeat',
  backgroundPosition: [start, end, start, end].join(),
  backgroundSize: [cover, cover, edge, edge].join(),
  backgroundAttachment: 'local, local, scroll, scroll',
});

/**
 * The first image lies on top, so the covers come before the shadows. A quarter turn points right,
 * which puts the solid end of the first cover at the left edge. Covers 60px wide hide shadows of
 * 20px.
 */
export const horizontal = componentStyle(
  {
    ...layers(
      [
        `linear-gradient(0.25turn, ${ground}, ${clear} 90%)`,
        `linear-gradient(0.75turn, ${ground}, ${clear} 90%)`,
        `radial-gradient(at left, ${fade})`,
        `radial-gradient(at right, ${fade})`,
      ],
      '60px 100%',
      '20px 150%',
      ['left center', 'right center'],
    ),
    maxWidth: 'var(--room)',
    overflowX: 'auto',
  },
  'ScrollShadowBox__HorizontalScrollShadowBox',
);

/**
 * The same from top to bottom, with covers of 40px over shadows of 14px.
 */
export const vertical = componentStyle(
  {
    ...layers(
      [
        `linear-gradient(${ground} 30%, ${clear})`,
        `linear-gradient(${clear}, ${ground} 70%)`,
        `radial-gradient(farthest-side at 50% 0, ${fade})`,
        `radial-gradient(farthest-side at 50% 100%, ${fade})`,
      ],
      '100% 40px',
      '100% 14px',
      ['center top', 'center bottom'],
    ),
    maxHeight: 'var(--room)',
    overflowY: 'auto',
  },
  'ScrollShadowBox__VerticalScrollShadowBox',
);

export const withoutScrollBar = componentStyle(noScrollBar, 'ScrollShadowBox--withoutScrollBar');
