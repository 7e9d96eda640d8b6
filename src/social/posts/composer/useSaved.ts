import { useEffect, useEffectEvent } from 'react';
import { usePrevious } from '@/design/utilities/hooks';

/** Runs when something that was being saved is saved. */
export function useSaved(saving: boolean, savingError: string, onSaved: () => void): void {
  const wasSaving = usePrevious(saving);
  const finish = useEffectEvent(() => {
    if (wasSaving && !savingError) onSaved();
  });
  useEffect(() => {
    if (!saving) finish();
  }, [saving]);
}
