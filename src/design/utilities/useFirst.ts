import { useEffect, useEffectEvent } from 'react';

/**
 * Hears of an event before the page does: elements often keep their clicks to themselves, and only areas inside the page
 * scroll.
 */
export function useFirst<Type extends keyof WindowEventMap>(
  type: Type,
  isOn: boolean,
  act: (event: WindowEventMap[Type]) => void,
) {
  const follow = useEffectEvent(act);
  useEffect(() => {
    if (!isOn) return;
    window.addEventListener(type, follow, true);
    return () => window.removeEventListener(type, follow, true);
  }, [type, isOn]);
}
