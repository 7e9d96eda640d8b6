import { type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { useSplitViewMain, ViewHeadContext } from '@/core/layout/contexts';
import { rememberScroll, stayScrolled } from '@/core/layout/rememberScroll';
import type { ActivityType } from '@/courseware/lessons/state';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import { LockedOverlay } from '@/design/access/LockedOverlay';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { ContentContainer } from '@/design/primitives/containers';
import { classNames } from '@/design/primitives/styleProps';
import * as styles from './activities.css';

type ActivityScreenProps = {
  id: string;
  type: ActivityType;
  /** What stands at the top has come, so that what follows stays where it shows. */
  isReady: boolean;
  /** Whether the page below the header is light grey. */
  isGrounded?: boolean;
  /** What it lists. Whoever opens a list anew goes on where they were, as beside the course, too. */
  list?: 'discussion-post-list' | 'assignment-post-list';
  /** Draws the part that scrolls. */
  children: (scrollParent: HTMLElement | null) => ReactNode;
};

/** The screen of an activity of a course, which may be closed to the learner. */
export function ActivityScreen({ id, type, isReady, isGrounded, list, children }: ActivityScreenProps) {
  const { setIsViewHeadSubtle } = useContext(ViewHeadContext);
  const { mainParams } = useSplitViewMain();
  const isMain = 'id' in mainParams && mainParams.id === id;
  const [scrollParent, setScrollParent] = useState<HTMLElement | null>(null);
  useLayoutEffect(() => {
    if (!scrollParent) return;
    if (list) return stayScrolled(scrollParent, `${list}-${id}`);
    // Beside its course, the address stands for the position of the course.
    return (isMain && rememberScroll(scrollParent)) || undefined;
  }, [list, id, isMain, scrollParent]);
  const closure = useClosure(closureOf.activity(id, type));
  if (!isReady) return <LoadingIndicator isCentered isShowText />;
  return (
    <div className={styles.screen}>
      <ContentContainer
        // The next one chosen in a pane has a place of its own.
        key={id}
        ref={setScrollParent}
        className={classNames(styles.scroller, isGrounded && styles.grounded)}
        // Some of these pages hold nothing to press, and must scroll by keys all the same.
        tabIndex={isGrounded ? 0 : undefined}
        inert={Boolean(closure)}
        onScroll={({ currentTarget }) => setIsViewHeadSubtle(currentTarget.scrollTop === 0)}
      >
        {children(scrollParent)}
      </ContentContainer>
      <LockedOverlay {...closure} show={Boolean(closure)} />
    </div>
  );
}
