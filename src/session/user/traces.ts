import { platform } from '@/core/device/platform';
import { Monitoring } from '@/core/monitoring/monitoring';
import { forget, recall, remember } from '@/core/texts/remembered';
import type { User } from './state';

/** The learner's id on the platform that sent them here. */
const TQ_USER_ID = 'tq_user_id';

export const getTqUserId = (): string | undefined => localStorage.getItem(TQ_USER_ID) ?? undefined;

export const setTqUserId = (id: string): void => localStorage.setItem(TQ_USER_ID, id);

export const removeTqUserId = (): void => localStorage.removeItem(TQ_USER_ID);

/** Tells the pages beside the web build who is signed in. It lasts as long as a learner may stay signed in. */
function setUserCookie(id: string): void {
  if (!platform.isWeb()) return;
  // biome-ignore lint/suspicious/noDocumentCookie: the asynchronous cookie store is not everywhere yet
  document.cookie = `user=${encodeURIComponent(id)}; path=/; max-age=${365 * 24 * 60 * 60}; samesite=lax`;
}

/** Tells the start page. Where another site frames the app, browsers refuse the cookie. */
const SIGNED_IN = 'ks:signed-in';

/** For reports, and for whoever reads the cookie. Both forget it: reports with the page, some browsers after a week. */
export function nameLearner({ applicationId, name, email, id, provisioningType }: User): void {
  remember(SIGNED_IN, 'true');
  Monitoring.setUserContext({ applicationId, name, email, id, provisioningType, tqUserId: getTqUserId() });
  setUserCookie(id);
}

/** Tells who was signed in before the saved state has been read. */
export const wasSignedIn = (): boolean => Boolean(recall(SIGNED_IN)) || /(^|; )user=[^;]/.test(document.cookie);

export function removeUserCookie(): void {
  forget(SIGNED_IN);
  // biome-ignore lint/suspicious/noDocumentCookie: the asynchronous cookie store is not everywhere yet
  document.cookie = 'user=; path=/; max-age=0';
}
