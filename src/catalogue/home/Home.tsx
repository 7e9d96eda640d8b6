import { memo, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { homeActions } from '@/courseware/home/actions';
import { homeSelectors } from '@/courseware/home/selectors';
import { searchSelectors } from '@/courseware/search/selectors';
import { Upcoming } from '@/design/feedback/Upcoming';
import { motionElements } from '@/design/motion/motionElements';
import { slideTransitions } from '@/design/motion/slideTransitions';
import { SwipeableTabs } from '@/design/paging/SwipeableTabs';
import { useQdzContext } from '@/design/utilities/QdzContext';
import { userSelectors } from '@/session/user/selectors';
import { SearchPanel } from '../search/SearchPanel';
import { HomeEmptyState } from './HomeEmptyState';
import { HomeSearchBar } from './HomeSearchBar';
import { HomeWidgetList } from './HomeSections';
import { HomeWidgetsProvider } from './HomeWidgetsProvider';
import * as styles from './home.css';

function ForYouWidgets() {
  const widgets = useSelector(homeSelectors.getForYouWidgets);
  return (
    <HomeWidgetsProvider placeholder={<HomeEmptyState />}>
      <HomeWidgetList widgets={widgets} />
    </HomeWidgetsProvider>
  );
}

const ForYouTab = memo(function ForYouTab() {
  return (
    <div className={styles.column}>
      <ForYouWidgets />
    </div>
  );
});

/** For learners whom another system sends: one list, and the search above it. */
function ExternalProvisioningHome() {
  const isSearching = useSelector(searchSelectors.getIsOpen);
  return (
    <div className={styles.column}>
      <HomeSearchBar withSort={false} />
      {isSearching ? (
        <motionElements.div
          key="home-search-container"
          {...slideTransitions.slideFromRight}
          transition={slideTransitions.transition}
        >
          <SearchPanel />
        </motionElements.div>
      ) : (
        <ForYouWidgets />
      )}
    </div>
  );
}

function HomeTabs() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const selectedTab = useSelector(homeSelectors.getSelectedTabIndex);
  const options = useMemo(
    () => [
      { label: t('home.for-you'), content: <ForYouTab /> },
      { label: t('home.library'), content: <Upcoming /> },
    ],
    [t],
  );
  return (
    <SwipeableTabs
      options={options}
      selectedTab={selectedTab}
      disableSwipeableView
      className={styles.tabs}
      barClassName={styles.tabBar}
      onClick={(index) => dispatch(homeActions.selectTabIndex(index))}
    />
  );
}

/** What to learn next, a touch away. */
export function Home() {
  const { closeWebview } = useQdzContext();
  const isExternal = useSelector(userSelectors.getProvisioningType) === 'external';
  useEffect(() => {
    closeWebview();
  }, [closeWebview]);
  return <div className={styles.home}>{isExternal ? <ExternalProvisioningHome /> : <HomeTabs />}</div>;
}
