import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { ScrollContext } from './contexts';

/** Where the title is taken to be while no screen has shown one. */
const NO_TITLE_OFFSET = 100;

/**
 * Until it is measured, the title has not scrolled away. No measurement gives this number, so that each first one draws the
 * screen again at once: without that, the sign-in form of the start page is not taken over.
 */
const NOT_MEASURED = 10_000;

/** Follows the title of a screen as it scrolls away, so that a toolbar can take over from it. */
export function ScrollProvider({ children }: { children: ReactNode }) {
  const [title, titleRef] = useState<HTMLElement | null>(null);
  const [scrollTop, setScrollTop] = useState(0);
  const [titleOffset, setTitleOffset] = useState(NOT_MEASURED);

  useLayoutEffect(() => {
    // iOS reports negative positions while a pane bounces at its top.
    if (scrollTop < 0) return;
    setTitleOffset(title ? title.offsetTop - scrollTop : NO_TITLE_OFFSET);
  }, [scrollTop, title]);

  const scroll = useMemo(
    () => ({ scrollTop, setScrollTop, titleOffset, setTitleOffset, titleRef }),
    [scrollTop, titleOffset],
  );
  return <ScrollContext value={scroll}>{children}</ScrollContext>;
}
