import { useState } from 'react';

/** On or off: as the owner says, else as the learner left it. */
export function useChecked(checked?: boolean, defaultChecked?: boolean) {
  const given = Boolean(checked || defaultChecked);
  const [isOn, setIsOn] = useState(given);
  const [last, setLast] = useState({ checked, defaultChecked });
  if (last.checked !== checked || last.defaultChecked !== defaultChecked) {
    setLast({ checked, defaultChecked });
    setIsOn(given);
  }
  const follow = (next: boolean) => {
    if (checked === undefined) setIsOn(next);
  };
  return [isOn, follow] as const;
}
