/*
 * Lists the recorded results page by page, with search and filters. The store holds the term, the
 * filters and the results; a change of search goes out as a fetch action, and the screen renders
 * what the selectors then return. A new term or new filters start at page 1, while the list asks
 * for further pages with the search in force.
 */
import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { hasNextPage } from '@/core/requests/pages';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { Loading } from '@/design/feedback/Loading';
import { ChatIcon } from '@/design/icons/icons';
import { EndlessList } from '@/design/lists/EndlessList';
import { ContentContainer } from '@/design/primitives/containers';
import { observationActions, RESULTS_PER_PAGE } from './actions';
import { ObservationFilterDialog } from './ObservationFilterDialog';
import { ObservationSearchBar } from './ObservationSearchBar';
import * as styles from './observations.css';
import { SubmissionCardHeader, SubmissionCardItem, SubmissionCardWrapper } from './SubmissionCard';
import { observationSelectors } from './selectors';
import type { Observation } from './state';

/**
 * One card for an observation with all its submissions, each of which opens its own feedback.
 */
const ResultCard = ({ id, name, courseTitle, styleConfiguration, submissions }: Observation) => (
  <SubmissionCardWrapper>
    <SubmissionCardHeader name={name} courseName={courseTitle} styleConfiguration={styleConfiguration} />
    {submissions.map((submission) => (
      <SubmissionCardItem
        key={submission.id}
        {...submission}
        onClick={() => __router.navigate('observationFeedback', { observationId: id, submissionId: submission.id })}
      />
    ))}
  </SubmissionCardWrapper>
);

type ObservationResultsListProps = {
  observations: Observation[];
  hasMore: boolean;
  nextPage: number;
  onLoadMore: (page: number) => void;
  /**
   * Is null until the container has been mounted.
   */
  scrollElement: HTMLElement | null;
};

function ObservationResultsList({ observations, hasMore, onLoadMore, ...paging }: ObservationResultsListProps) {
  const { t } = useTexts();
  // Tells the list that a further page has failed while the results so far stay on screen; the
  // loading sign below them goes away too, as nothing is on its way.
  const hasFailed = Boolean(useSelector(observationSelectors.getObservationSubmissionsError));
  if (!observations.length) {
    return (
      <EmptyStateCard
        showBackground={false}
        icon={ChatIcon}
        title={t('observations.emptyResultList.text')}
        description={t('observations.emptyResultList.subtext')}
      />
    );
  }
  return (
    <>
      <EndlessList
        items={observations}
        pageSize={RESULTS_PER_PAGE}
        loadPage={onLoadMore}
        hasMore={hasMore}
        isLoading={false}
        hasFailed={hasFailed}
        {...paging}
      >
        {(observation) => <ResultCard {...observation} />}
      </EndlessList>
      {hasMore && !hasFailed && <Loading my={2} />}
    </>
  );
}

/** Everything that assessors have recorded about the learner. */
export function ObservationResults() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const [areFiltersOpen, setAreFiltersOpen] = useState(false);
  const { searchTerm, filters } = useSelector(observationSelectors.getResultsSearch);
  const [scrollParent, setScrollParent] = useState<HTMLElement | null>(null);
  // Runs again once the element exists: the ref callback puts it into state, which causes another
  // render. An effect may return only a function or undefined, so any other falsy result is turned
  // into undefined.
  useLayoutEffect(() => rememberScroll(scrollParent) || undefined, [scrollParent]);
  const observations = useSelector(observationSelectors.getAllObservationsList);
  const reading = useSelector(observationSelectors.getObservationsReading);
  const isFetching = useSelector(observationSelectors.getIsFetchingObservationSubmissions);
  const error = useSelector(observationSelectors.getObservationSubmissionsError);

  // The defaults are the term and filters in force, so load(2) asks for the second page of the
  // same search. Whoever changes one must pass it in, since searchTerm and filters still hold the
  // old values in this render: applying filters calls load(1, searchTerm, wanted).
  const load = (page: number, term = searchTerm, wanted = filters) =>
    dispatch(observationActions.fetchAllObservationSubmissions({ page, searchTerm: term }, wanted));
  // An unchanged term starts no fetch, so the list isn't taken back to page 1 for nothing.
  const search = (term: string) => {
    if (term !== searchTerm) load(1, term);
  };
  // A fetch flagged by isFetching replaces the list, which is why the list can be given isLoading
  // as a plain false. After an error the retry panel appears only if there is nothing to show;
  // results already loaded stay, and the list deals with the failure. No results and no error lead
  // to the empty-state card.
  return (
    <div className={styles.results}>
      <ObservationFilterDialog
        isOpen={areFiltersOpen}
        onClose={() => setAreFiltersOpen(false)}
        filters={filters}
        onApplyFilters={(wanted) => load(1, searchTerm, wanted)}
      />
      <ObservationSearchBar
        openFilters={() => setAreFiltersOpen(true)}
        filtersCount={Object.values(filters).filter(Boolean).length}
        searchTerm={searchTerm}
        onSearchChange={search}
      />
      <ContentContainer ref={setScrollParent} className={styles.resultsList}>
        {isFetching ? (
          <Loading my={4} />
        ) : (
          <div className={styles.column}>
            {error && !observations.length ? (
              <InfoPanel text={t('network-error.null-response')}>
                <Button type="button" mt={2} onClick={() => load(1)}>
                  {t('common.retry')}
                </Button>
              </InfoPanel>
            ) : (
              <ObservationResultsList
                observations={observations}
                hasMore={hasNextPage(reading, RESULTS_PER_PAGE)}
                nextPage={reading.nextPage}
                onLoadMore={load}
                scrollElement={scrollParent}
              />
            )}
          </div>
        )}
      </ContentContainer>
    </div>
  );
}
