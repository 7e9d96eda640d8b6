import { useContext, useLayoutEffect, useRef } from 'react';
import { RouteContext } from '@/core/router/hooks';
import { isSameItem, type RouteMatch } from '@/core/router/routes';

/** A view that moves out is there together with the one that moves in: each route plays in an element of its own. */
const stages = new Map<Element, RouteMatch>();

/** `<div ref={usePlayerStage()} />` holds the frame of what the route of this screen plays. */
export function usePlayerStage() {
  const match = useContext(RouteContext);
  const stage = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = stage.current;
    if (!element) return;
    stages.set(element, match);
    return () => void stages.delete(element);
  }, [match]);
  return stage;
}

export const findStage = (match: RouteMatch): Element | undefined =>
  [...stages].find(([, shown]) => isSameItem(shown, match))?.[0];
