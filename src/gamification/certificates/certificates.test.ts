/*
 * Tests the certificate requests through a started learner's store: how the list grows by pages,
 * and what becomes of a reserved browser page when no certificate can be opened.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { externalLinks } from '@/core/device/externalLinks';
import { awardedCertificateActions as actions } from './actions';

// Otherwise the spy and the replaced fetch would carry over into the next test.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('certificates come page by page, and the first page begins anew', async () => {
  const { dispatch, getState, until, requests } = startLearner();
  const countAfter = async (page: number) => {
    dispatch(actions.fetchAllAwardedCertificates({ page }));
    await until('FETCH_ALL_AWARDED_CERTIFICATES_SUCCESS');
    return getState().courseware.awardedCertificates.allAwardedCertificatesData.items.length;
  };
  // The calls run one after another: page 1 gives 25, page 2 adds one more, and page 1 again cuts
  // the list back to 25.
  expect([await countAfter(1), await countAfter(2), await countAfter(1)]).toEqual([25, 26, 25]);
  expect(requests.at(-1)).toMatch(/\?page=1&pageSize=25$/);
});

test.each([
  ['there is none', 'nothing'],
  ['it is still being made', 'certificate-safety', { url: null }],
])('the page that waits for a certificate closes when %s', async (_, id, reply?: object) => {
  const page = { open: vi.fn(), close: vi.fn() };
  vi.spyOn(externalLinks, 'reservePage').mockReturnValue(page);
  const { dispatch, until } = startLearner();
  if (reply) vi.stubGlobal('fetch', async () => Response.json(reply));
  dispatch(actions.fetchAwardedCertificateDownloadUrl(id, 'safety', 'Working safely'));
  // Checked before anything is awaited, because the page has to be reserved during the press
  // itself.
  expect(externalLinks.reservePage).toHaveBeenCalledOnce();
  await until('FETCH_AWARDED_CERTIFICATE_DOWNLOAD_URL_FAILURE');
  expect(page.close).toHaveBeenCalledOnce();
  expect(page.open).not.toHaveBeenCalled();
});
