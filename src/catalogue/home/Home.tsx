/*
 * Draws the home screen: banners on top, and below them either two tabs or, for externally
 * provisioned learners, one list with the search. It first settles whether the learner has access
 * and then whether the banners are known, and shows nothing of the page until both hold. Both
 * layouts draw the same "for you" widgets from the store. Choosing a tab first adjusts the scroll
 * position through a callback and then stores the index.
 */
import { memo, useEffect, useMemo, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { homeActions } from '@/courseware/home/actions';
import { homeSelectors } from '@/courseware/home/selectors';
import { NoAccessRestrictionMessage } from '@/design/access/NoAccessRestrictionMessage';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { SwipeableTabs } from '@/design/paging/SwipeableTabs';
import { useSettled } from '@/design/utilities/hooks';
import { useQdzContext } from '@/design/utilities/QdzContext';
import { userSelectors } from '@/session/user/selectors';
import { BannerCarousel } from './BannerCarousel';
import { HomeEmptyState } from './HomeEmptyState';
import { HomeSearchBar, SearchSlot } from './HomeSearchBar';
import { HomeWidgetList } from './HomeSections';
import { HomeWidgetsProvider } from './HomeWidgetsProvider';
import * as styles from './home.css';
import { LibraryTab } from './LibraryTab';

/**
 * The empty state is handed over as a placeholder, so the provider decides when it stands in for
 * the list.
 */
function ForYouWidgets() {
  const widgets = useSelector(homeSelectors.getForYouWidgets);
  return (
    <HomeWidgetsProvider placeholder={<HomeEmptyState />}>
      <HomeWidgetList widgets={widgets} />
    </HomeWidgetsProvider>
  );
}

/**
 * It has no props, so `memo` spares it the renders of its parent. The widgets inside still follow
 * the store through their own selector.
 */
const ForYouTab = memo(function ForYouTab() {
  return (
    <div className={styles.column}>
      <ForYouWidgets />
    </div>
  );
});

/** For learners whom another system sends: one list, and the search above it. */
const ExternalProvisioningHome = () => (
  <div className={styles.column}>
    <HomeSearchBar withSort={false} />
    <SearchSlot>
      <ForYouWidgets />
    </SearchSlot>
  </div>
);

function HomeTabs({ onChange }: { /** Before another tab shows. */ onChange: () => void }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // The chosen tab lives in the store and not in this component, so it outlasts an unmount of the
  // tabs.
  const selectedTab = useSelector(homeSelectors.getSelectedTabIndex);
  // The array and its elements stay the same until `t` changes, so choosing a tab doesn't hand new
  // content to `SwipeableTabs`.
  const options = useMemo(
    () => [
      { label: t('home.for-you'), content: <ForYouTab /> },
      { label: t('home.library'), content: <LibraryTab /> },
    ],
    [t],
  );
  const chooseTab = (index: number) => {
    // Comes before the dispatch, so the scroll position is read and corrected while the old tab
    // still gives the page its height.
    onChange();
    dispatch(homeActions.selectTabIndex(index));
  };
  return (
    <SwipeableTabs
      options={options}
      selectedTab={selectedTab}
      disableSwipeableView
      className={styles.tabs}
      barClassName={styles.tabBar}
      onClick={chooseTab}
    />
  );
}

/** What to learn next, a touch away. */
export function Home() {
  const { closeWebview } = useQdzContext();
  const carousel = useRef<HTMLDivElement>(null);
  const isExternal = useSelector(userSelectors.getProvisioningType) === 'external';
  const hasAccess = useSelector(userSelectors.hasAccess);
  // Coming later, they would push the tabs and the cards from under the finger.
  const areBannersKnown = useSettled(useSelector(({ banners }: RootState) => banners.isKnown));
  // Runs after mounting even if the screen shows only the loading indicator or the access message,
  // since the effect stands above both returns.
  useEffect(() => {
    closeWebview();
  }, [closeWebview]);

  /** Where the banners have scrolled away, the next tab begins at its first row. */
  const showFirstRow = () => {
    // With no banners the ref is null. The height is then 0 and `view` undefined, so nothing
    // scrolls.
    const height = carousel.current?.offsetHeight ?? 0;
    const view = carousel.current?.parentElement;
    // With banners 200px high, a position of 350 goes back to 200, where the tabs begin, while 120
    // stays as it is because part of the banners still shows. This needs the carousel's direct
    // parent to be the element that scrolls, so a wrapper between them would break it.
    if (view && view.scrollTop >= height) view.scrollTo(0, height);
  };
  // Access is checked first, so a learner without it isn't kept waiting for banners.
  if (!hasAccess) return <NoAccessRestrictionMessage />;
  if (!areBannersKnown) return <LoadingIndicator />;
  return (
    <>
      <BannerCarousel ref={carousel} />
      <div className={styles.home}>
        {isExternal ? <ExternalProvisioningHome /> : <HomeTabs onChange={showFirstRow} />}
      </div>
    </>
  );
}
