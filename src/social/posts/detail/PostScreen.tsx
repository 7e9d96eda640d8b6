/*
 * Shows one post with a panel below it, or a lock notice in place of both. The outer component
 * looks up the closure of the activity first and mounts the inner one only when there is none. The
 * inner one chooses by `presence` between loading, the post, a failure and the notice that it is
 * gone.
 */
import { type ReactNode, useState } from 'react';
import { keyboard } from '@/core/device/keyboard';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import type { ActivityType } from '@/courseware/lessons/state';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import { LockedOverlay } from '@/design/access/LockedOverlay';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { ContentContainer } from '@/design/primitives/containers';
import { classNames } from '@/design/primitives/styleProps';
import { screen, scroller } from '../../activities/activities.css';
import type { PostPresence } from '../selectors';
import * as styles from './detail.css';
import { GonePost } from './GonePost';
import { TitleBar } from './smallParts';

type OpenPostScreenProps = {
  postId: string;
  /**
   * Only 'here' calls `children`. The panel also stands during 'awaited', so it doesn't jump in
   * once the post arrives; with 'failed' and 'gone' it is left out.
   */
  presence: PostPresence;
  /** Draws the part that scrolls. */
  children: (scrollParent: HTMLElement | null) => ReactNode;
  /** Stands below the part that scrolls. */
  panel: ReactNode;
};

function OpenPostScreen({ postId, presence, children, panel }: OpenPostScreenProps) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // State and not a ref: it is null on the first render, and setting it when the container mounts
  // renders again, so that `children` receives the real element.
  const [scrollParent, setScrollParent] = useState<HTMLElement | null>(null);
  return (
    // Another post begins at its top, and with a text of its own.
    <div key={postId} className={screen} style={{ paddingBottom: keyboard.useCoveredHeight() }}>
      <ContentContainer ref={setScrollParent} className={classNames(scroller, styles.besidePanel, styles.postGround)}>
        {!isMobile && <TitleBar title={t('thread.thread')} />}
        {presence === 'awaited' ? (
          <LoadingIndicator />
        ) : (
          <div className={classNames(styles.postColumn, presence !== 'here' && styles.failure)}>
            {presence === 'here' && children(scrollParent)}
            {presence === 'failed' && <LoadFailure onRetry={() => __router.loadAgain()} />}
            {presence === 'gone' && <GonePost postId={postId} />}
          </div>
        )}
      </ContentContainer>
      {(presence === 'here' || presence === 'awaited') && panel}
    </div>
  );
}

type PostScreenProps = OpenPostScreenProps & {
  /** Where it was posted. */
  activityId: string;
  type: ActivityType;
};

/** The screen of one post or submission, with what others say to it. It is closed together with its activity. */
export function PostScreen({ activityId, type, ...props }: PostScreenProps) {
  const closure = useClosure(closureOf.activity(activityId, type));
  // `activityId` and `type` end here; the rest goes on unchanged. While the activity is closed the
  // inner component isn't mounted, so neither `children` nor the panel is drawn.
  if (!closure) return <OpenPostScreen {...props} />;
  return (
    <div className={screen}>
      <LockedOverlay {...closure} show />
    </div>
  );
}
