import { type ReactNode, Suspense, useContext, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useIsMobile, ViewHeadContext, type ViewHeadLook, type ViewHeadType } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { Typography } from '@/design/primitives/Typography';
import { userSelectors } from '@/session/user/selectors';
import { AppMobileContext } from './AppMobileContext';
import { MenuToggle } from './MenuToggle';
import * as styles from './ViewHead.css';

const ViewHeadIcons = lazyWithRetry(() => import('./navigation/ViewHeadIcons'), 'ViewHeadIcons');

const resolveViewHeadType = (type: ViewHeadType, isMobile: boolean): ViewHeadLook =>
  typeof type === 'string' ? type : type[isMobile ? 'mobile' : 'desktop'];

/** As wide as the back button, so that the title stands in the middle. */
const BACK_BUTTON_SPACE = 10.5;

type ViewHeadTitleProps = { isFull: boolean; setIsFull: (isFull: boolean) => void };

/** A title that is cut off shows in full when it is pressed. */
function ViewHeadTitle({ isFull, setIsFull }: ViewHeadTitleProps) {
  const isMobile = useIsMobile();
  const { title } = useContext(ViewHeadContext);
  const { hasBackButton } = useContext(AppMobileContext);
  const [element, setElement] = useState<HTMLElement | null>(null);
  const [isCut, setIsCut] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another title or layout may be cut off
  useLayoutEffect(() => {
    if (element && element.scrollHeight > element.clientHeight) setIsCut(true);
  }, [element, isMobile, title]);

  const isButton = isCut && isMobile;
  const lineClamp = isMobile && !isFull ? 1 : undefined;
  return (
    <Typography
      ref={setElement}
      as={title ? 'h1' : 'span'}
      variant="subtitle1"
      color="inherit"
      textTransform="none"
      className={styles.title}
      // A button counts as one line, however many it has: there its own words are cut.
      lineClamp={isButton ? undefined : lineClamp}
      textAlign={isMobile ? undefined : 'center'}
      ml={isMobile ? 2 : 0}
      mr={isMobile ? 2 : hasBackButton ? BACK_BUTTON_SPACE : 0}
    >
      {isButton ? (
        <button type="button" className={styles.titleButton} aria-expanded={isFull} onClick={() => setIsFull(!isFull)}>
          <Typography
            variant="subtitle1"
            as="span"
            color="inherit"
            lineClamp={lineClamp}
            className={isFull ? undefined : styles.cutTitle}
          >
            {title}
          </Typography>
        </button>
      ) : (
        title
      )}
    </Typography>
  );
}

/** The bar with the title of a screen and the way back. Without the new menus, a phone also opens its menu here. */
export function ViewHead() {
  const isMobile = useIsMobile();
  const { locked, hasBackButton, isAppMenuOpen } = useContext(AppMobileContext);
  const hasMenuHere = !useSelector(userSelectors.hasNewNavbarEnabled) && isMobile;
  const [isTitleFull, setIsTitleFull] = useState(false);
  const { viewHeadType, viewHeadTextColor, isViewHeadSubtle, setIsViewHeadSubtle } = useContext(ViewHeadContext);
  const type = resolveViewHeadType(viewHeadType, isMobile);
  const isSubtle = type === 'subtle' && isViewHeadSubtle;

  useLayoutEffect(() => setIsViewHeadSubtle(type === 'subtle'), [type, setIsViewHeadSubtle]);

  if (locked || type === 'none') return null;
  return (
    <header
      className={isSubtle ? `subtle-navbar ${styles.subtle}` : styles.fixed}
      data-plain={isViewHeadSubtle || undefined}
      style={isSubtle ? { color: viewHeadTextColor } : undefined}
      data-testid="view-head"
    >
      {(hasBackButton || hasMenuHere) && <MenuToggle />}
      <ViewHeadTitle isFull={isTitleFull} setIsFull={setIsTitleFull} />
      {hasMenuHere && (
        <ErrorBoundary fallback={null}>
          <Suspense>
            <ViewHeadIcons shouldShiftIcons={isAppMenuOpen || isTitleFull} />
          </Suspense>
        </ErrorBoundary>
      )}
    </header>
  );
}

/** The part of a view that scrolls: a screen's own elements stand directly in it. */
export function ViewBody({ children }: { children: ReactNode }) {
  return (
    <div ref={rememberScroll} className={styles.body} data-testid="view-body">
      {children}
    </div>
  );
}
