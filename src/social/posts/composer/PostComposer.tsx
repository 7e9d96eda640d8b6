/*
 * Lays out the composer as two pages side by side, writing first and the description second, in an
 * overlay panel. `ComposerPages` holds the number of the current page, which the labels, the dots
 * and the swipeable views all follow. Labels and swipes both go through `turnTo`, so the keyboard
 * closes either way. Everything else it is given passes on to `PostWriteView`.
 */
import { type ComponentProps, useState } from 'react';
import { keyboard } from '@/core/device/keyboard';
import { OverlayPanel } from '@/design/dialogs/OverlayPanel';
import { SwipeableViews } from '@/design/paging/SwipeableViews';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './composer.css';
import { PostWriteView } from './PostWriteView';

type PagesProps = ComponentProps<typeof PostWriteView> & {
  /** What the two pages are called. */
  writeViewLabel: string;
  /**
   * Must differ from the other label, because the labels serve as React keys.
   */
  textDescriptionViewLabel: string;
  /** What the learner writes about. */
  textDescription: string;
};

/**
 * `getSelection` may return null, which counts as nothing selected.
 */
const isTextSelected = () => Boolean(getSelection()?.toString());

/**
 * Takes out the labels and the description for itself and leaves the rest of the props for the
 * writing page.
 */
function ComposerPages({ writeViewLabel, textDescriptionViewLabel, textDescription, ...props }: PagesProps) {
  const [page, setPage] = useState(0);
  // Becomes padding below the pages, so that the keyboard doesn't hide the foot of the composer.
  const covered = keyboard.useCoveredHeight();
  // Page 0 is the writing, page 1 the description. Only the description closes the keyboard, as
  // nothing is typed there. A swipe to page 1 is ignored while text is selected, but a swipe back
  // to page 0 goes through.
  const turnTo = (index: number) => {
    if (index) keyboard.close();
    setPage(index);
  };
  return (
    <div className={styles.composer} style={{ paddingBottom: covered }}>
      <header className={styles.header}>
        <div className={styles.headerRow}>
          {[writeViewLabel, textDescriptionViewLabel].map((label, index) => (
            <button
              key={label}
              type="button"
              className={styles.pageLabel}
              inert={index === page}
              onClick={() => turnTo(index)}
            >
              {label}
            </button>
          ))}
          <span className={styles.dots}>
            {[0, 1].map((index) => (
              <i key={index} className={classNames(styles.dot, index === page && styles.currentDot)} />
            ))}
          </span>
        </div>
      </header>
      <SwipeableViews
        viewIndex={page}
        // Selecting text also moves the pointer sideways. That is no swipe.
        onChangeViewIndex={(index) => (index && isTextSelected()) || turnTo(index)}
        className={styles.pages}
      >
        <PostWriteView {...props} />
        <div className={styles.description} data-testid="text-description">
          <Typography variant="paragraph" as="div" className={styles.descriptionText}>
            {textDescription}
          </Typography>
        </div>
      </SwipeableViews>
    </div>
  );
}

/** Where a post is written or changed. What it is about stands on a second page. */
export const PostComposer = ({ open, ...props }: PagesProps & { open: boolean }) => (
  <OverlayPanel open={open} backgroundColor="navy" withoutBox aria-label={props.writeViewLabel}>
    <ComposerPages {...props} />
  </OverlayPanel>
);
