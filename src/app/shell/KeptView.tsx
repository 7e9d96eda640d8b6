import { askForMissingPictures } from '@slides/missingPictures';
import { Activity, type ReactNode, useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { ReasonsToGo } from '@/core/layout/newOnReturn';
import type { RouteName } from '@/core/router/routes';
import { keptScreens } from '../routes/keptScreens';

function createPlace() {
  const element = document.createElement('div');
  element.style.display = 'contents';
  const standIn = (anchor: HTMLElement | null) => {
    if (!anchor) return;
    anchor.append(element);
    // The line may have been gone, and come back meanwhile.
    askForMissingPictures(element);
  };
  return { element, standIn };
}

type Props = { routeName: RouteName; isAway: boolean; reasonsToGo: Set<object>; children: ReactNode };

/**
 * A view that stays built while the learner is elsewhere. Then it is no part of the page, where it could be found, read out
 * or in the way, and its effects have ended, as if it had gone.
 */
export function KeptView({ routeName, isAway, reasonsToGo, children }: Props) {
  const [place] = useState(createPlace);
  useEffect(() => {
    if (isAway) keptScreens.add(routeName);
  }, [isAway, routeName]);
  useEffect(() => () => void keptScreens.delete(routeName), [routeName]);
  return (
    <>
      {/* Stands before the view, so that this is in the page when its own refs and effects measure and scroll. */}
      {!isAway && <div ref={place.standIn} style={{ display: 'contents' }} />}
      <Activity mode={isAway ? 'hidden' : 'visible'}>
        {createPortal(<ReasonsToGo value={reasonsToGo}>{children}</ReasonsToGo>, place.element)}
      </Activity>
    </>
  );
}
