import { askForMissingPictures } from '@slides/missingPictures';
import { useState } from 'react';
import { AppEventBus } from '@/core/eventBus';
import { useLineReturns } from '@/core/requests/lineReturns';

/**
 * What only adorns leaves its place empty when it can't be loaded: browsers draw a torn page there. It comes when the line
 * is back.
 */
export function followMissingPictures(): void {
  const follow = ({ type, target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt) target.style.visibility = type === 'error' ? 'hidden' : '';
  };
  // They don't bubble.
  document.addEventListener('error', follow, true);
  document.addEventListener('load', follow, true);
  AppEventBus.on('line-back', () => askForMissingPictures());
}

/** Whether something else has to stand in for a picture, and what the picture calls when it can't be loaded. */
export function useStandIn(src?: string): [isMissing: boolean, onError: () => void] {
  const attempt = `${useLineReturns()} ${src}`;
  const [failed, setFailed] = useState<string>();
  return [!src || failed === attempt, () => setFailed(attempt)];
}
