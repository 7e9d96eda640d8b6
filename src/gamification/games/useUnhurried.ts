import { useState } from 'react';

/** For what costs stars and takes its time: as long as it runs, further taps count for nothing. */
export function useUnhurried<Args extends unknown[]>(action: (...args: Args) => Promise<void>) {
  const [isRunning, setIsRunning] = useState(false);
  const run = async (...args: Args) => {
    if (isRunning) return;
    setIsRunning(true);
    try {
      await action(...args);
    } finally {
      setIsRunning(false);
    }
  };
  return [run, isRunning] as const;
}
