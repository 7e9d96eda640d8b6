import { useEffect, useEffectEvent, useState } from 'react';
import { platform } from '@/core/device/platform';
import { recall, remember } from '@/core/texts/remembered';
import { usePrevious } from './hooks';

/** One draft is kept for each field, whichever screen it was typed on. */
type Drafts = Record<string, string | undefined>;

const STORAGE_KEY = 'text-storage';

function readDrafts(): Drafts {
  try {
    return JSON.parse(recall(STORAGE_KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
}

const keepDraft = (id: string, text?: string) => remember(STORAGE_KEY, JSON.stringify({ ...readDrafts(), [id]: text }));

/** Called at sign-out, so that the next learner on this device doesn't find them. */
export const removeTextDrafts = () => remember(STORAGE_KEY, '{}');

/**
 * Keeps a text while the app is in the background, where the device may end it. Gives what was kept, for the field to
 * begin with. The first one takes it: the same words must not turn up in the next thread, too. A field that has been
 * emptied has nothing to keep: its text was sent or given up.
 */
export function useTextDraft(id: string, text: string): string | undefined {
  const [draft] = useState(() => (platform.isDevice() ? readDrafts()[id] : undefined));
  const keep = useEffectEvent(() => keepDraft(id, text));
  const isEmpty = !text;

  useEffect(() => {
    if (draft) keepDraft(id);
  }, [id, draft]);

  useEffect(() => {
    if (isEmpty) return;
    const forget = () => keepDraft(id);
    document.addEventListener('pause', keep);
    document.addEventListener('resume', forget);
    return () => {
      document.removeEventListener('pause', keep);
      document.removeEventListener('resume', forget);
    };
  }, [id, isEmpty]);

  const wasEmpty = !usePrevious(text);
  useEffect(() => {
    if (isEmpty && !wasEmpty) keepDraft(id);
  }, [id, isEmpty, wasEmpty]);

  return draft;
}
