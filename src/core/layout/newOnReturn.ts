import { createContext, useContext, useEffect } from 'react';

/** What speaks against keeping a screen while the learner is elsewhere. A screen that never stays needs none. */
export const ReasonsToGo = createContext<Set<object> | undefined>(undefined);

/**
 * For what is open or under way in a screen: if the learner leaves meanwhile, the screen isn't kept, and whoever comes back
 * finds it new.
 */
export function useNewOnReturn(isOn: boolean): void {
  const reasons = useContext(ReasonsToGo);
  useEffect(() => {
    if (!isOn || !reasons) return;
    const reason = {};
    reasons.add(reason);
    return () => {
      reasons.delete(reason);
    };
  }, [isOn, reasons]);
}
