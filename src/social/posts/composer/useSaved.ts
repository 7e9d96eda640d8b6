import { useEffect, useEffectEvent } from 'react';
import { usePrevious } from '@/design/utilities/hooks';

/** Calls `onSaved` when a request to save has succeeded. */
export function useSaved(saving: boolean, savingError: string, onSaved: () => void): void {
  const wasSaving = usePrevious(saving);
  const finish = useEffectEvent(() => {
    if (wasSaving && !savingError) onSaved();
  });
  useEffect(() => {
    if (!saving) finish();
  }, [saving]);
}
