import { useEffect, useRef } from 'react';

/** Whoever is refused goes on where it went wrong, and only else at the button. */
export function useFocusAfterRefusal(error?: string | null) {
  const form = useRef<HTMLFormElement>(null);
  useEffect(() => {
    if (!error || !document.activeElement?.matches('body, form button')) return;
    form.current?.querySelector<HTMLElement>('[aria-invalid], [type="submit"]')?.focus();
  }, [error]);
  return form;
}
