import type { MouseEvent } from 'react';
import { addressOf } from '@/core/addresses';
import { externalLinks } from '@/core/device/externalLinks';

/** For words with links in them, such as a label: the learner reads on outside of the app. */
export function openOutside(event: MouseEvent) {
  const link = (event.target as Element).closest('a');
  if (!link) return;
  event.preventDefault();
  externalLinks.openExternalUrl(addressOf(link));
}
