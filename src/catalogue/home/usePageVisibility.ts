/*
 * Reports when the page or app is shown or hidden, through a callback and as state. On mount it
 * compares the state with the present and catches up if they differ; after that, document events
 * call `follow`, which runs the callback before it sets the state.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { platform } from '@/core/device/platform';
import { getVisibilityChangeEvent, isPageVisible } from '@/design/utilities/pageVisibility';

/** Follows whether the app can be seen. */
export function usePageVisibility(onChange: (isVisible: boolean) => void) {
  const [isVisible, setIsVisible] = useState(isPageVisible);
  const follow = useEffectEvent(() => {
    onChange(isPageVisible());
    setIsVisible(isPageVisible());
  });
  const catchUp = useEffectEvent(() => {
    if (isVisible !== isPageVisible()) follow();
  });
  useEffect(() => {
    const change = () => follow();
    // It may have changed while the learner was elsewhere in the app.
    catchUp();
    const events = platform.isWeb() ? [getVisibilityChangeEvent()] : ['pause', 'resume'];
    for (const event of events) document.addEventListener(event, change);
    return () => {
      for (const event of events) document.removeEventListener(event, change);
    };
  }, []);
  // `isVisible` renders anew on a change, while `getIsVisible` reads the present value when
  // called.
  return { isVisible, getIsVisible: isPageVisible };
}
