/*
 * Shows the learner's awarded certificates as a list of cards that loads page by page and asks for
 * a download when a card is pressed. The outer component hands the scrolling element to the
 * content, which reads the items and the state of both requests from the store. From these it
 * picks a loading row, a failure with a retry, an empty state or the cards. Presses and page
 * requests leave as actions, and the answers come back through the same piece of state.
 */
import { useDispatch, useSelector } from 'react-redux';
import { readDay } from '@/core/clock';
import type { RootState } from '@/core/store/state';
import { formatDate } from '@/core/texts/dates';
import { useTexts } from '@/core/texts/useTexts';
import { NeedsLine } from '@/design/access/NeedsLine';
import { ErrorBanner } from '@/design/feedback/ErrorBanner';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading } from '@/design/feedback/Loading';
import { DownloadIcon } from '@/design/icons/icons';
import { EndlessList } from '@/design/lists/EndlessList';
import { useScrollElement } from '@/design/lists/useScrollElement';
import { ContentContainer } from '@/design/primitives/containers';
import { Typography } from '@/design/primitives/Typography';
import { AWARDED_CERTIFICATES_PAGE_SIZE, awardedCertificateActions } from './actions';
import { CertificateIllustration } from './CertificateIllustration';
import * as styles from './certificates.css';

type AwardedCertificateCardProps = { title: string; completedDate: Date; onClick: () => void; testId?: string };

/**
 * A button and not a link, because the address is not known yet: the press sends a request, and a
 * workflow opens the certificate once the address has come.
 */
function AwardedCertificateCard({ title, completedDate, onClick, testId }: AwardedCertificateCardProps) {
  const { t } = useTexts();
  return (
    <button type="button" className={styles.card} onClick={onClick} data-testid={testId}>
      <span className={styles.words}>
        <Typography>{title}</Typography>
        <Typography variant="subtext" color="textMuted">
          {t('certificates.awarded-cert-card-date', { date: formatDate(completedDate, 'dd MMM yyyy') })}
        </Typography>
      </span>
      <DownloadIcon size="md" className={styles.icon} />
    </button>
  );
}

function AwardedCertificatesEmptyState() {
  const { t } = useTexts();
  return (
    <div className={styles.column}>
      <div className={styles.empty} data-testid="awarded-certificates-empty-state">
        <CertificateIllustration width={100} />
        <Typography variant="subtitle1" as="h2" textTransform="none" mt={4}>
          {t('certificates.empty-state-title')}
        </Typography>
        <Typography variant="paragraph" color="textMuted" mt={1}>
          {t('certificates.empty-state-description')}
        </Typography>
      </div>
    </div>
  );
}

const LoadingRow = () => <Loading className={styles.loading} testId="awarded-certificates-loading" />;

function Content({ scrollElement }: { scrollElement: HTMLElement | null }) {
  const dispatch = useDispatch();
  // The two errors are kept apart: a failed list can replace the whole content, while a failed
  // download adds a banner above the cards.
  const {
    allAwardedCertificatesData: { items, totalCount },
    fetchAllAwardedCertificateLoading: isLoading,
    fetchAllAwardedCertificateError: listError,
    fetchAwardedCertificateDownloadUrlError: linkError,
  } = useSelector(({ courseware }: RootState) => courseware.awardedCertificates);
  // Serves both the retry, which starts again at page 1, and the list, which names the page that
  // it needs.
  const loadPage = (page: number) => dispatch(awardedCertificateActions.fetchAllAwardedCertificates({ page }));

  // With nothing to show, the order of the checks matters. A retry that is under way shows the
  // loading row and not the failure, and the empty state remains for when there is neither a
  // running request nor an error.
  if (!items.length) {
    if (isLoading) return <LoadingRow />;
    return listError ? <LoadFailure onRetry={() => loadPage(1)} /> : <AwardedCertificatesEmptyState />;
  }
  // Once there are items, they stay on the screen when a later page fails, with a banner above
  // them. More pages are expected while the total exceeds what is held: 25 items of 26 leave a
  // page to load, 26 of 26 end the list. The id of the certificate and not of the course
  // identifies a card.
  return (
    <>
      {linkError && <ErrorBanner text={linkError} testId="awarded-certificates-error" />}
      {listError && <ErrorBanner text={listError} testId="awarded-certificates-error" />}
      <div className={styles.column} data-testid="awarded-certificates-cards-container">
        <EndlessList
          items={items.map((item) => ({ ...item, id: item.userCourseCertificateId }))}
          pageSize={AWARDED_CERTIFICATES_PAGE_SIZE}
          loadPage={loadPage}
          hasMore={totalCount > items.length}
          isLoading={isLoading}
          hasFailed={Boolean(listError)}
          scrollElement={scrollElement}
        >
          {({ id, courseId, courseTitle, completedAt }) => (
            <AwardedCertificateCard
              title={courseTitle}
              completedDate={readDay(completedAt ?? '')}
              onClick={() =>
                dispatch(awardedCertificateActions.fetchAwardedCertificateDownloadUrl(id, courseId, courseTitle))
              }
              testId="awarded-certificates-card"
            />
          )}
        </EndlessList>
      </div>
      {isLoading && <LoadingRow />}
    </>
  );
}

/** What the learner has to show for completed courses. Each certificate opens outside the app. */
export function AwardedCertificates() {
  // The ref sits on the container outside the content, so the list can follow an element that it
  // does not render itself.
  const [scrollElement, ref] = useScrollElement();
  return (
    <NeedsLine>
      <ContentContainer ref={ref} bgColor="lightGrey" testId="awarded-certificate-scroll-container">
        <Content scrollElement={scrollElement} />
      </ContentContainer>
    </NeedsLine>
  );
}
