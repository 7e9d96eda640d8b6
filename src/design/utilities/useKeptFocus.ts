import { useLayoutEffect, useRef } from 'react';

/** A button that is off, for instance while it waits, loses the focus. It takes it back, unless that is elsewhere. */
export function useKeptFocus(isOff: boolean) {
  const button = useRef<HTMLButtonElement>(null);
  const hadFocus = useRef(false);
  useLayoutEffect(() => {
    if (isOff) hadFocus.current = document.activeElement === button.current;
    else if (hadFocus.current && document.activeElement === document.body) button.current?.focus();
  }, [isOff]);
  return button;
}
