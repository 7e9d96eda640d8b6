/*
 * Hands over the import as a function, so the claim's code can load apart.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';

export const ClaimScreen = lazyWithRetry(() => import('./Claim'), 'Claim');
