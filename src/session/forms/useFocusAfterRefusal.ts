import { useEffect, useRef } from 'react';

/** A button that waits for the server loses the focus. Whoever is refused goes on where it went wrong. */
export function useFocusAfterRefusal(error?: string | null) {
  const form = useRef<HTMLFormElement>(null);
  useEffect(() => {
    if (!error || document.activeElement !== document.body) return;
    form.current?.querySelector<HTMLElement>('[aria-invalid], [type="submit"]')?.focus();
  }, [error]);
  return form;
}
