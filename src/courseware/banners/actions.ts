/*
 * Defines the request that loads the learner's banners, course banners included; its success and
 * failure actions are what the banners reducer waits for.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import type { BannerItem } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    banners: BannerItem[];
  }
}

export const bannerActions = {
  ...load(
    'fetchBanners',
    'FETCH_BANNERS',
    () => ({}),
    () => ({ uri: endpoints.banners(), onlyNewest: true, data: { includeCourseBanners: true } }),
  ),
};
