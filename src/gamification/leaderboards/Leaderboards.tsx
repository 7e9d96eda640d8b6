/*
 * Lists the learner's rankings by type, each type in a section that folds. Content reads the
 * leaderboards slice and decides between loading, error, an empty note and the sections; a row
 * then links to its single ranking. Nothing is requested when it mounts: the route does that, and
 * only the button beside an error dispatches the load from here.
 */
import { useDispatch, useSelector } from 'react-redux';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { CentredLoading } from '@/design/feedback/Loading';
import { ChevronRightIcon } from '@/design/icons/icons';
import { FoldingSection, FoldingSign } from '@/design/lists/FoldingSection';
import { StyledLink } from '@/design/primitives/links';
import { Typography } from '@/design/primitives/Typography';
import { leaderboardActions } from './actions';
import { describeEnd, useLeaderboardTexts } from './Leaderboard';
import * as styles from './leaderboards.css';
import { type LeaderboardListItem, LeaderboardType } from './state';

/**
 * As a Record over the enum, this fails to compile when a new type has no title.
 */
const titles: Record<LeaderboardType, TextKey> = {
  [LeaderboardType.Group]: 'leaderboard.group_header',
  [LeaderboardType.Individual]: 'leaderboard.individual_header',
  [LeaderboardType.RapidRefresher]: 'rapid-refresh.title',
  [LeaderboardType.Course]: 'leaderboard.course_header',
};

/**
 * The link does the navigating, and onClick only reports the type. A ranking without an end date
 * shows its name alone.
 */
function LeaderboardRow({ id, type, name, endDate }: LeaderboardListItem) {
  const texts = useLeaderboardTexts();
  return (
    <li className={styles.item}>
      <StyledLink
        to={routeUrls.leaderboard.create({ id })}
        onClick={() => trackingPlan.leaderboardClicked({ type })}
        className={styles.row}
        data-testid={`leaderboard-item-${id}`}
      >
        <span className={styles.words}>
          <Typography variant="title3" as="span">
            {name}
          </Typography>
          {endDate && (
            <Typography variant="subtitle2" as="span" color="textMuted" weight={700}>
              {describeEnd(endDate, texts)}
            </Typography>
          )}
        </span>
        <ChevronRightIcon size="md" color="greyHover" className={styles.arrow} />
      </StyledLink>
    </li>
  );
}

type LeaderboardTypeGroupProps = { type: LeaderboardType; leaderboards: LeaderboardListItem[] };

/**
 * A type without a title keeps its section: the head then shows just the number of rankings, and
 * the rows work as usual.
 */
function LeaderboardTypeGroup({ type, leaderboards }: LeaderboardTypeGroupProps) {
  const { t } = useTexts();
  // The back end may know more types than this version.
  const title: TextKey | undefined = titles[type];
  // Head and list share this id, the list with "-list" at its end, so that each section can be
  // found by its type.
  const testId = `leaderboard-header-${type}`;
  return (
    <FoldingSection
      headerTestId={testId}
      listTestId={`${testId}-list`}
      headClassName={styles.head}
      head={
        <>
          <Typography variant="subtitle2" as="span" color="textMuted" lineClamp={1} className={styles.title}>
            {title && t(title)}
          </Typography>
          <Typography variant="subtitle2" as="span">
            {leaderboards.length}
          </Typography>
          <FoldingSign />
        </>
      }
    >
      <ul className={styles.card}>
        {leaderboards.map((leaderboard) => (
          <LeaderboardRow key={leaderboard.id} {...leaderboard} />
        ))}
      </ul>
    </FoldingSection>
  );
}

function Content() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { loading, error, leaderboardsMap, leaderboardListLength } = useSelector(
    ({ leaderboards }: RootState) => leaderboards,
  );
  // The order of these checks matters. Loading hides an earlier error, and an error comes before
  // the empty note, so that a failed load with a length of 0 does not tell the learner that there
  // are no rankings.
  if (loading) return <CentredLoading />;
  if (error) {
    return (
      <Typography role="alert" className={styles.note}>
        {t('dialog.loader.error')}{' '}
        <button type="button" className={styles.retry} onClick={() => dispatch(leaderboardActions.fetchLeaderboards())}>
          {t('common.postPill.tryAgain')}
        </button>
      </Typography>
    );
  }
  if (!leaderboardListLength) return <Typography className={styles.note}>{t('leaderboard.empty')}</Typography>;
  // The sections stand in the key order of leaderboardsMap; nothing sorts them here.
  // Object.entries gives plain strings as keys, and the cast checks nothing at run time, so a type
  // unknown to the enum gets through to LeaderboardTypeGroup.
  return (
    <div className={styles.groups}>
      {Object.entries(leaderboardsMap).map(([type, leaderboards]) => (
        <LeaderboardTypeGroup key={type} type={type as LeaderboardType} leaderboards={leaderboards} />
      ))}
    </div>
  );
}

/** Every ranking that the learner is part of. */
export const Leaderboards = () => (
  <div className={styles.screen}>
    <Content />
  </div>
);
