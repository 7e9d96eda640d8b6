/*
 * Shows a background picture, a looping animation and an element that slides in and out. Picture
 * and animation data are built in the code, so no media files are needed. The slide button flips
 * one flag, and the presence wrapper keeps the leaving element until its way out has been played.
 */
import { AnimatePresence } from 'motion/react';
import { useState } from 'react';
import { Button } from '../controls/Button';
import { BackgroundImage } from '../media/BackgroundImage';
import { Lottie } from '../media/Lottie';
import { motionElements } from '../motion/motionElements';
import { slideTransitions } from '../motion/slideTransitions';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import * as styles from './Media.css';

/**
 * Encoding the whole drawing turns its quotes, angle brackets and the `#` of the colours into
 * escapes; a bare `#` would cut the URL short.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 2"><path fill="#F2FCFF" d="M0 0h4v2H0z"/><path fill="#46B4E9" d="m0 2 1.2-1.2.8.7L3.2 0.4 4 1.2V2z"/></svg>',
)}`;

/**
 * Wraps a value that stays the same: `a: 0` says not animated, `k` is the value. The disc's scale
 * alone has `a: 1` with keyframes: 50, 100 and 50 per cent at frames 0, 30 and 60, so 80 units
 * wide shrinks to 40, and a round takes two seconds at 30 frames a second.
 */
const fixed = (k: number | number[]) => ({ a: 0, k });

/** A disc that grows and shrinks, in the animation player's format. */
const DISC = {
  ...{ v: '5.7.0', fr: 30, ip: 0, op: 60, w: 100, h: 100, nm: 'Disc', ddd: 0, assets: [] },
  layers: [
    {
      ...{ ddd: 0, ind: 1, ty: 4, nm: 'Disc', sr: 1, ao: 0, ip: 0, op: 60, st: 0, bm: 0 },
      ks: {
        o: fixed(100),
        r: fixed(0),
        p: fixed([50, 50, 0]),
        a: fixed([0, 0, 0]),
        s: {
          a: 1,
          k: [0, 30, 60].map((t, i) => ({
            t,
            s: i === 1 ? [100, 100, 100] : [50, 50, 100],
            i: { x: [0.5, 0.5, 0.5], y: [1, 1, 1] },
            o: { x: [0.5, 0.5, 0.5], y: [0, 0, 0] },
          })),
        },
      },
      shapes: [
        {
          ty: 'gr',
          nm: 'Disc',
          it: [
            { ty: 'el', d: 1, p: fixed([0, 0]), s: fixed([80, 80]), nm: 'Ellipse' },
            { ty: 'fl', c: fixed([0, 0.73, 1, 1]), o: fixed(100), r: 1, nm: 'Fill' },
            { ty: 'tr', p: fixed([0, 0]), a: fixed([0, 0]), s: fixed([100, 100]), r: fixed(0), o: fixed(100) },
          ],
        },
      ],
    },
  ],
};

export function Media() {
  // Starts as shown, and `initial={false}` below skips the entrance on the first render, so the
  // slide is first seen on a click.
  const [isShown, setIsShown] = useState(true);
  const { slideFromRight, transition } = slideTransitions;
  return (
    <Box flex flexWrap="wrap" alignItems="center" gap={3}>
      <BackgroundImage src={PICTURE} className={styles.picture} />
      <Lottie data={DISC} loop autoplay className={styles.animation} />
      <Button onClick={() => setIsShown(!isShown)}>Slide</Button>
      <AnimatePresence initial={false}>
        {isShown && (
          <motionElements.div {...slideFromRight} transition={transition}>
            <Typography>From the right, and back there</Typography>
          </motionElements.div>
        )}
      </AnimatePresence>
    </Box>
  );
}
