import { type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { useSplitViewMain, ViewHeadContext } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import { LockedOverlay } from '@/design/access/LockedOverlay';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { ContentContainer } from '@/design/primitives/containers';
import * as styles from './detail.css';

type ActivityScreenProps = {
  id: string;
  type: 'Discussion' | 'Assessment';
  /** The activity has come. What is in it may follow. */
  isReady: boolean;
  /** Draws the part that scrolls. */
  children: (scrollParent: HTMLElement | null) => ReactNode;
};

/** The screen of a discussion or an assignment, which may be closed to the learner. */
export function ActivityScreen({ id, type, isReady, children }: ActivityScreenProps) {
  const { setIsViewHeadSubtle } = useContext(ViewHeadContext);
  const { mainParams } = useSplitViewMain();
  const isMain = 'id' in mainParams && mainParams.id === id;
  const [scrollParent, setScrollParent] = useState<HTMLElement | null>(null);
  // One scroll position is kept for each address. Beside its course, that is the position of the course.
  useLayoutEffect(() => (isMain && rememberScroll(scrollParent)) || undefined, [isMain, scrollParent]);
  const closure = useClosure(closureOf.activity(id, type));
  if (!isReady) return <LoadingIndicator isCentered isShowText />;
  return (
    <div className={styles.screen}>
      <ContentContainer
        ref={setScrollParent}
        className={styles.scroller}
        inert={Boolean(closure)}
        onScroll={({ currentTarget }) => setIsViewHeadSubtle(currentTarget.scrollTop === 0)}
      >
        {children(scrollParent)}
      </ContentContainer>
      <LockedOverlay {...closure} show={Boolean(closure)} textColor="text" />
    </div>
  );
}
