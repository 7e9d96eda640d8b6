/*
 * Builds the frames that catalogue cards are drawn in, with placeholders and the cover for locked
 * ones. The tall and wide shells add a size to one shared frame, which acts as a link, while the
 * caller's onClick decides where a press leads. Other props land on the div after the defaults, so
 * a caller's onKeyDown or role would replace the one set here. The sizes count outside a CardGrid;
 * inside one, the cell decides.
 */
import type { ComponentPropsWithRef, KeyboardEvent, ReactNode } from 'react';
import { platform } from '@/core/device/platform';
import { useTexts } from '@/core/texts/useTexts';
import { CardHoverOverlay } from '@/design/kit/SummaryCard';
import { BackgroundImage } from '@/design/media/BackgroundImage';
import { classNames } from '@/design/primitives/styleProps';
import { CoursewareCardLayout } from '@/design/webUi/cards';
import { WebUiIcons } from '@/design/webUi/WebUiIcons';
import { WebUiStack } from '@/design/webUi/WebUiStack';
import * as styles from './cards.css';

type CardShellProps = ComponentPropsWithRef<'div'> & { isMobile: boolean; testId?: string };

/**
 * Turns Enter on the focused div into a click, so that the caller's onClick runs. Keydown also
 * bubbles up from controls inside the card, such as the menu button; without the target check,
 * Enter there would open the card too.
 */
const pressByKey = (event: KeyboardEvent<HTMLElement>) => {
  if (event.key === 'Enter' && event.target === event.currentTarget) event.currentTarget.click();
};

/** A card that leads somewhere. */
const CardShell = ({ isMobile: _, testId, className, ...props }: CardShellProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a card may hold a menu, and an anchor may not
  <div
    role="link"
    tabIndex={0}
    onKeyDown={pressByKey}
    className={classNames(styles.inCell, !platform.isDevice() && styles.outlinedOnHover, className)}
    data-testid={testId}
    {...props}
  />
);

/**
 * isMobile is read here but stays in props, because CardShell requires it and keeps it off the
 * div. On a phone the size goes from 236 by 300 to 158 by 200.
 */
export const TallCardShell = ({ className, ...props }: CardShellProps) => (
  <CardShell className={classNames(styles.tall, props.isMobile && styles.tallOnPhone, className)} {...props} />
);

export const WideCardShell = ({ className, ...props }: CardShellProps) => (
  <CardShell className={classNames(styles.wide, props.isMobile && styles.wideOnPhone, className)} {...props} />
);

/** Words on a picture that fills the card. */
export const MediaCardBackground = ({
  media,
  testId,
  children,
}: {
  /**
   * Without one, the card's blue shows through a gradient that darkens towards the words.
   */
  media?: string;
  testId?: string;
  children: ReactNode;
}) => (
  <CoursewareCardLayout className={classNames(styles.card, styles.mediaCard)}>
    <BackgroundImage
      src={media}
      className={classNames(styles.media, media ? styles.picture : styles.noPicture)}
      data-testid={testId}
    />
    <div className={styles.words}>{children}</div>
  </CoursewareCardLayout>
);

type PlaceholderCardProps = {
  id: string;
  isMobile?: boolean;
  /** For one that is all picture. */
  isWide?: boolean;
  className?: string;
};

/** Keeps the place of a card that is still to be drawn. */
export function PlaceholderCard({ id, isMobile = false, isWide = false, className }: PlaceholderCardProps) {
  // The phone size is added to the normal one and overrides it: a wide placeholder on a phone ends
  // at 220 by 136, not 320 by 198.
  const [size, sizeOnPhone] = isWide ? [styles.wide, styles.wideOnPhone] : [styles.tall, styles.tallOnPhone];
  return (
    <div
      id={id}
      aria-hidden
      className={classNames(styles.inCell, size, isMobile && sizeOnPhone, styles.placeholder, className)}
    >
      <CoursewareCardLayout className={classNames(styles.card, isWide && styles.placeholderMedia)}>
        {!isWide && (
          <>
            <div className={styles.placeholderPicture} />
            <div className={styles.placeholderWords}>
              <div className={styles.placeholderBar} />
              <div className={styles.placeholderBar} />
              <div className={styles.placeholderBar} />
            </div>
          </>
        )}
      </CoursewareCardLayout>
    </div>
  );
}

/** Over the picture of a card that doesn't open yet. */
export function LockedCover() {
  const { t } = useTexts();
  return (
    <CardHoverOverlay>
      {/* The picture may be as white as the lock. */}
      <WebUiStack
        align="center"
        justify="center"
        spacing="s1"
        style={{ height: '100%', filter: 'drop-shadow(0 0 1px black) drop-shadow(0 0 4px rgb(0 0 0 / 0.5))' }}
      >
        <WebUiIcons.Lock size={40} color="white" aria-label={t('course.status.locked')} />
      </WebUiStack>
    </CardHoverOverlay>
  );
}
