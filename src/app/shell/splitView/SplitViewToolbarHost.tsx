/*
 * Chooses the frame around the main screen by toolbarBehaviour. A sticky toolbar lives inside
 * StickyHeader, which scrolls by itself; otherwise the toolbar, if there is one, stands before
 * Content. Either scroller reports its position to the ScrollProvider around both.
 */
import { type ReactNode, useContext } from 'react';
import { ScrollContext, SplitViewMainContext } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { ScrollProvider } from '@/core/layout/ScrollProvider';
import { classNames } from '@/design/primitives/styleProps';
import { SplitViewToolbar } from './SplitViewToolbar';
import * as styles from './SplitViewToolbar.css';
import { StickyHeader } from './StickyHeader';

/**
 * A component of its own because it reads the ScrollContext that the host provides, which the host
 * itself cannot read.
 */
function Content({ children }: { children: ReactNode }) {
  const { setScrollTop } = useContext(ScrollContext);
  const { toolbarBehaviour } = useContext(SplitViewMainContext);
  return (
    <div
      ref={rememberScroll}
      className={classNames(styles.content, toolbarBehaviour === 'transparent' && styles.belowToolbar)}
      onScroll={({ currentTarget }) => setScrollTop(currentTarget.scrollTop)}
    >
      {children}
    </div>
  );
}

/** The main pane's screen with the toolbar that its route asks for. */
export function SplitViewToolbarHost({ children }: { children: ReactNode }) {
  // Changing to or from sticky swaps the component around the children, so React mounts the screen
  // anew and its state is lost.
  const { toolbarBehaviour } = useContext(SplitViewMainContext);
  return (
    <ScrollProvider>
      {toolbarBehaviour === 'sticky' ? (
        <StickyHeader>{children}</StickyHeader>
      ) : (
        <>
          {toolbarBehaviour !== 'none' && <SplitViewToolbar />}
          <Content>{children}</Content>
        </>
      )}
    </ScrollProvider>
  );
}
