/*
 * Lists the credentials that the learner has earned and loads further pages as needed. The
 * container's element is kept in state and passed to the content, because the endless list needs
 * to know what scrolls. Pages are requested through the store, and the selected items, total and
 * next page come back from there. One share dialog serves all cards: a card hands over its
 * credential, and closing clears it.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import type { MicroCredential } from '@/courseware/courses/state';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { useScrollElement } from '@/design/lists/useScrollElement';
import { ContentContainer } from '@/design/primitives/containers';
import { microCredentialActions } from './actions';
import { MicroCredentialCard } from './MicroCredentialCard';
import { MicroCredentialShareDialog } from './MicroCredentialShareDialog';
import * as styles from './microCredentials.css';
import { microCredentialSelectors } from './selectors';

function Content({ scrollElement }: { scrollElement: HTMLElement | null }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // The credential in the share dialog; undefined means that the dialog is closed.
  const [shared, setShared] = useState<MicroCredential>();
  const earned = useSelector(microCredentialSelectors.getEarned);
  const { isLoading, error, totalCount, nextPage } = useSelector(
    ({ courseware }: RootState) => courseware.microCredentials.earnedList,
  );
  const loadPage = (page: number) => dispatch(microCredentialActions.fetchEarnedMicroCredentials(page));
  // Replaces the list only when nothing is there and nothing is on its way. A failure then offers
  // to start again from page 1; without one, the learner simply has no credentials yet.
  if (!isLoading && !earned.length) {
    return error ? <LoadFailure onRetry={() => loadPage(1)} /> : <InfoPanel text={t('micro-credentials.empty')} />;
  }
  // An error ends `hasMore`, so a failed page isn't requested over and over, and the items loaded
  // so far stay. With 20 of 45 loaded there is more to come; at 45 the list is complete.
  return (
    <div className={styles.list}>
      <EndlessList
        items={earned}
        pageSize={1}
        nextPage={nextPage}
        loadPage={loadPage}
        hasMore={!error && earned.length < totalCount}
        isLoading={isLoading}
        scrollElement={scrollElement}
      >
        {(credential) => <MicroCredentialCard data={credential} onWebShare={setShared} />}
      </EndlessList>
      {isLoading && <Loading className={styles.loading} />}
      <MicroCredentialShareDialog data={shared} onClose={() => setShared(undefined)} />
    </div>
  );
}

/** What a learner on their own has to show for their courses. */
export function MicroCredentials() {
  const [scrollElement, ref] = useScrollElement();
  return (
    <ContentContainer ref={ref} bgColor="lightGrey">
      <Content scrollElement={scrollElement} />
    </ContentContainer>
  );
}
