import { type ReactNode, useState } from 'react';
import { useScrollElement } from '@/design/lists/useScrollElement';
import { ContentContainer } from '@/design/primitives/containers';
import { ContentLibraryTopBar } from './ContentLibraryTopBar';
import { LibrarySearchPane } from './LibrarySearchPane';
import * as styles from './library.css';

type ContentLibraryLayoutProps = {
  title: string;
  action: 'close' | 'go-back';
  /** The page, for lists that load as the element that holds it scrolls. */
  children: (scrollElement: HTMLElement | null) => ReactNode;
};

/** A page of the library below its bar. While the learner searches, what is found lies over it. */
export function ContentLibraryLayout({ title, action, children }: ContentLibraryLayoutProps) {
  const [isSearchActive, setIsSearchActive] = useState(false);
  const [scrollElement, ref] = useScrollElement();
  return (
    <div className={styles.layout}>
      <ContentLibraryTopBar
        title={title}
        action={action}
        isSearchActive={isSearchActive}
        onChangeSearchActive={setIsSearchActive}
      />
      <div className={styles.panes}>
        <ContentContainer ref={ref} className={styles.page} inert={isSearchActive} testId="library-page">
          <div className={styles.column}>{children(scrollElement)}</div>
        </ContentContainer>
        <LibrarySearchPane isShown={isSearchActive} />
      </div>
    </div>
  );
}
