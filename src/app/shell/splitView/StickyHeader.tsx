/*
 * Scrolls the screen together with its cover and keeps the toolbar within the header. Each scroll
 * event reports the position to ScrollContext, from which the toolbar takes its title's place, and
 * checks whether the header has begun to stick. Once it has, the veil fades in over the picture.
 * Without a toolbarBackground there is neither picture nor veil, just the plain colour.
 */
import { lookOf } from '@slides/look';
import { type CSSProperties, type ReactNode, useContext, useRef, useState } from 'react';
import { ScrollContext, SplitViewMainContext } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { classNames } from '@/design/primitives/styleProps';
import { colors } from '@/design/theme/colors';
import { SplitViewToolbar } from './SplitViewToolbar';
import * as styles from './StickyHeader.css';

/** The cover of a course or the like. It scrolls away until only the toolbar is left of it. */
export function StickyHeader({ children }: { children: ReactNode }) {
  const { setScrollTop } = useContext(ScrollContext);
  const { toolbarBackground, toolbarBackgroundColor, toolbarTextColor } = useContext(SplitViewMainContext);
  const header = useRef<HTMLDivElement>(null);
  const [isCollapsed, setIsCollapsed] = useState(false);

  // The scroller is positioned, so offsetTop is measured from its content. With a header that
  // sticks at -144px, scrolling to 100 leaves the offset at 0, and scrolling to 150 makes it 6,
  // which counts as collapsed.
  const follow = ({ scrollTop }: HTMLElement) => {
    setScrollTop(scrollTop);
    // An offset means that it sticks and no longer scrolls with the page.
    setIsCollapsed((header.current?.offsetTop ?? 0) > 0);
  };
  return (
    <div
      ref={rememberScroll}
      className={styles.scroller}
      onScroll={({ currentTarget }) => follow(currentTarget)}
      data-testid="sticky-header-scroller"
    >
      <div
        ref={header}
        className={styles.header}
        style={{ background: toolbarBackgroundColor }}
        data-testid="sticky-header"
      >
        {toolbarBackground && (
          <img
            key={toolbarBackground}
            src={toolbarBackground}
            alt=""
            className={styles.cover}
            data-testid="cover-image"
          />
        )}
        {toolbarBackground && (
          <div
            className={classNames(styles.veil, isCollapsed && styles.collapsed)}
            style={{ '--ground': lookOf({ colors: { text: toolbarTextColor } }, colors.navy).ground } as CSSProperties}
          />
        )}
        <SplitViewToolbar />
      </div>
      {children}
    </div>
  );
}
