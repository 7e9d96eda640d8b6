import { type FeatureBundle, LazyMotion, MotionConfig } from 'motion/react';
import { div, img, label, span, svg } from 'motion/react-m';
import type { ComponentType } from 'react';
import { retryPromise } from '@/core/lazyWithRetry';

let features: FeatureBundle | undefined;

async function loadFeatures() {
  features = (await retryPromise(() => import('./motionFeatures'))).motionFeatures;
  return features;
}

/** The element shows at once; what moves it loads with the first of them. */
const lazily =
  <Props extends object>(Element: ComponentType<Props>) =>
  (props: Props) => (
    <LazyMotion features={features ?? loadFeatures}>
      <MotionConfig reducedMotion="user">
        <Element {...props} />
      </MotionConfig>
    </LazyMotion>
  );

/** Elements that move by description: `initial`, `animate`, `exit`. A plain entrance needs no more than CSS. */
export const motionElements = {
  div: lazily(div),
  img: lazily(img),
  label: lazily(label),
  span: lazily(span),
  svg: lazily(svg),
};
