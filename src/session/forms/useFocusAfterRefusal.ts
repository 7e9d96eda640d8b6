import { useEffect, useRef } from 'react';

/** After a refusal, the keys go on at the field that was refused, and only else at the button. */
export function useFocusAfterRefusal(error?: string | null) {
  const form = useRef<HTMLFormElement>(null);
  useEffect(() => {
    if (!error || !document.activeElement?.matches('body, form button')) return;
    form.current?.querySelector<HTMLElement>('[aria-invalid], [type="submit"]')?.focus();
  }, [error]);
  return form;
}
