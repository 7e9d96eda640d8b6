import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { withPage } from '@/core/requests/pages';
import { AWARDED_CERTIFICATES_PAGE_SIZE, awardedCertificateActions } from './actions';
import { initialAwardedCertificatesState } from './state';

export const awardedCertificatesReducer = createReducer(initialAwardedCertificatesState, (on) => {
  on.addCase(awardedCertificateActions.fetchAllAwardedCertificatesSuccess, (state, { payload }) => {
    const { page, responseData } = payload;
    const held = state.allAwardedCertificatesData.items;
    state.allAwardedCertificatesData = {
      totalCount: responseData.totalCount,
      items: withPage(held, page, AWARDED_CERTIFICATES_PAGE_SIZE, responseData.items ?? []),
    };
  });
  followLoads(on, {
    fetchAllAwardedCertificate: awardedCertificateActions.fetchAllAwardedCertificates,
    fetchAwardedCertificateDownloadUrl: awardedCertificateActions.fetchAwardedCertificateDownloadUrl,
  });
});
