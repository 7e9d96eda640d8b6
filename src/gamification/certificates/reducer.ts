/*
 * Keeps the list of certificates and the state of its two requests. A page that arrives is merged
 * into the items already held, by its number and the page size.
 */
import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { withPage } from '@/core/requests/pages';
import { AWARDED_CERTIFICATES_PAGE_SIZE, awardedCertificateActions } from './actions';
import { initialAwardedCertificatesState } from './state';

export const awardedCertificatesReducer = createReducer(initialAwardedCertificatesState, (on) => {
  on.addCase(awardedCertificateActions.fetchAllAwardedCertificatesSuccess, (state, { payload }) => {
    // A reply without items counts as an empty page.
    const { items = [], totalCount } = payload.responseData;
    const held = state.allAwardedCertificatesData.items;
    state.allAwardedCertificatesData = {
      totalCount,
      items: withPage(held, payload.page, AWARDED_CERTIFICATES_PAGE_SIZE, { items, totalCount }),
    };
  });
  // The keys name the fields in the state and lack the plural s of the action; they must match
  // those in the initial state.
  followLoads(on, {
    fetchAllAwardedCertificate: awardedCertificateActions.fetchAllAwardedCertificates,
    fetchAwardedCertificateDownloadUrl: awardedCertificateActions.fetchAwardedCertificateDownloadUrl,
  });
});
