import { type ReactNode, useState } from 'react';
import { keyboard } from '@/core/device/keyboard';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { ContentContainer } from '@/design/primitives/containers';
import { classNames } from '@/design/primitives/styleProps';
import { screen, scroller } from '../../activities/activities.css';
import * as styles from './detail.css';
import { TitleBar } from './smallParts';

type PostScreenProps = {
  postId: string;
  isLoading: boolean;
  /** The post did not come. */
  hasFailed: boolean;
  /** Draws the part that scrolls. */
  children: (scrollParent: HTMLElement | null) => ReactNode;
  /** Stands below the part that scrolls. */
  panel: ReactNode;
};

/** The screen of one post or submission, with what others say to it. */
export function PostScreen({ postId, isLoading, hasFailed, children, panel }: PostScreenProps) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  const [scrollParent, setScrollParent] = useState<HTMLElement | null>(null);
  return (
    // Another post begins at its top, and with a text of its own.
    <div key={postId} className={screen} style={{ paddingBottom: keyboard.useCoveredHeight() }}>
      <ContentContainer ref={setScrollParent} className={classNames(scroller, styles.besidePanel, styles.postGround)}>
        {!isMobile && <TitleBar title={t('thread.thread')} />}
        {isLoading ? (
          <LoadingIndicator />
        ) : (
          <div className={classNames(styles.postColumn, hasFailed && styles.failure)}>
            {hasFailed ? <LoadFailure onRetry={() => __router.loadAgain()} /> : children(scrollParent)}
          </div>
        )}
      </ContentContainer>
      {!hasFailed && panel}
    </div>
  );
}
