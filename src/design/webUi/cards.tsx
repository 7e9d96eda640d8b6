/*
 * Draws the inside of the cards for courses, refreshers, playlists and quizzes. Each exported
 * layout turns its numbers into translated texts and hands them to one of two shared parts:
 * `PictureLayout` puts the words below a picture, `OnPicture` styles them to lie on one. The
 * layouts bring no frame of their own; `CoursewareCardLayout` supplies it around them.
 */
import type { ComponentPropsWithRef, ReactNode } from 'react';
import { formatDecimal, formatPercent } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import { StarIcon } from '../icons/icons';
import { BackgroundImage } from '../media/BackgroundImage';
import { classNames } from '../primitives/styleProps';
import * as styles from './cards.css';
import { WebUiTypography } from './WebUiTypography';

type DivProps = ComponentPropsWithRef<'div'>;

/** The frame of a card. It holds one of the layouts below. */
export const CoursewareCardLayout = ({ className, ...props }: DivProps) => (
  <div className={classNames(styles.card, className)} {...props} />
);

export const WebUiCardContent = ({ className, ...props }: DivProps) => (
  <div className={classNames(styles.content, className)} {...props} />
);

type PictureLayoutProps = {
  title: string;
  /** One below the heading over the cards. */
  headingLevel?: 'h2' | 'h3';
  description?: string;
  /** The picture's address. */
  src?: string;
  /**
   * Set inline on the box of the picture, beside its aspect ratio.
   */
  bgColor?: string;
  /** Lies over the picture, such as a lock. */
  overlay?: ReactNode;
  /**
   * Without this the overlay is visible all the time. With it, hovering over the card or focusing
   * something inside it brings it out.
   */
  overlayOptions?: { onlyOnHover?: boolean };
  /** Lies in a corner of the picture, such as a logo. */
  thumbnail?: ReactNode;
  /** Width by height of the picture. */
  aspectRatio?: number;
  /**
   * Makes the text area tighter; the picture keeps its proportions.
   */
  isMobile?: boolean;
  /**
   * The status picks the colour of the chip, and the date is printed as it comes, so it must
   * already be formatted.
   */
  dueDate?: { status: 'negative' | 'default'; date: string };
};

/**
 * What a layout fills in itself. These are kept out of `PictureLayoutProps`, so that users of the
 * exported layouts are not offered them.
 */
type PictureLayoutParts = {
  fact: string;
  /** At the other end of the line. */
  lastFact?: ReactNode;
  children?: ReactNode;
};

/**
 * The default ratio of 2 makes a picture 300 pixels wide 150 high. The line of facts spreads its
 * entries from one end to the other: the fact, then the last fact, then the due date.
 */
function PictureLayout({
  title,
  headingLevel = 'h3',
  description,
  src,
  bgColor,
  overlay,
  overlayOptions,
  thumbnail,
  aspectRatio = 2,
  isMobile,
  dueDate,
  fact,
  lastFact,
  children,
}: PictureLayoutProps & PictureLayoutParts) {
  // A fragment, because the picture and the content have to be direct children of the frame: the
  // content grows by `flex: 1` within the frame's column.
  return (
    <>
      <BackgroundImage src={src} className={styles.picture} style={{ aspectRatio, backgroundColor: bgColor }}>
        {thumbnail && <div className={styles.thumbnail}>{thumbnail}</div>}
        {overlay && (
          <div className={classNames(styles.overlay, overlayOptions?.onlyOnHover && styles.onlyOnHover)}>{overlay}</div>
        )}
      </BackgroundImage>
      <WebUiCardContent className={isMobile ? styles.compact : undefined}>
        <WebUiTypography variant="labelLarge" component={headingLevel} clamp={2}>
          {title}
        </WebUiTypography>
        {description && <p className={styles.description}>{description}</p>}
        {children}
        <div className={styles.facts}>
          {fact}
          {lastFact}
          {dueDate && <span className={styles.chips[dueDate.status]}>{dueDate.date}</span>}
        </div>
      </WebUiCardContent>
    </>
  );
}

type CourseLayoutProps = PictureLayoutProps & {
  numberOfLessons: number;
  /** In percent. */
  progress?: number;
  subtext?: ReactNode;
  averageRating?: number;
  /**
   * Zero or none hides the whole rating, the average included.
   */
  numberOfRatings?: number;
};

/**
 * Adds a rating, a subtext and a progress bar to the picture layout. The bar appears only above 0,
 * so a course that hasn't been started shows none.
 */
export function CourseLayout({
  numberOfLessons,
  progress = 0,
  subtext,
  averageRating,
  numberOfRatings,
  ...props
}: CourseLayoutProps) {
  const { t } = useTexts('tq-web-ui');
  // Exactly 1 takes the singular; 0 takes the plural, like 2 and more.
  const fact = t(numberOfLessons === 1 ? 'layouts.course-layout.lesson' : 'layouts.course-layout.lessons', {
    numberOfLessons,
  });
  // `Boolean` matters here: React prints a bare 0 but nothing for `false`. The average is shown
  // with one decimal setting, followed by the number of ratings in brackets.
  const rating = Boolean(numberOfRatings) && (
    <span className={styles.rating}>
      <StarIcon color="orange" size="xs" />
      {averageRating && formatDecimal(averageRating, 1)} ({numberOfRatings})
    </span>
  );
  // The bar has to stay the last child. The stylesheet drops the automatic margin of the facts
  // only when they directly follow the bar; otherwise both would share the free space and drift
  // apart.
  return (
    <PictureLayout {...props} fact={fact} lastFact={rating}>
      {subtext && <div className={styles.subtext}>{subtext}</div>}
      {progress > 0 && (
        <div
          className={styles.progress}
          role="progressbar"
          aria-valuenow={Math.round(progress)}
          aria-valuetext={formatPercent(progress)}
          aria-label={props.title}
        >
          <div className={styles.progressBar} style={{ width: `${progress}%` }} />
        </div>
      )}
    </PictureLayout>
  );
}

type RapidRefreshLayoutProps = PictureLayoutProps & {
  numberOfQuestions: number;
  currentSession: number;
  totalSessions: number;
};

/**
 * Puts the number of questions into the line of facts and the sessions above it, as plain text
 * that takes its style from the content area.
 */
export function RapidRefreshLayout({
  numberOfQuestions,
  currentSession,
  totalSessions,
  ...props
}: RapidRefreshLayoutProps) {
  const { t } = useTexts('tq-web-ui');
  const questions = t(
    numberOfQuestions === 1 ? 'layouts.rapid-refresh-layout.question' : 'layouts.rapid-refresh-layout.questions',
    { numberOfQuestions },
  );
  // The placeholder is called `totalSession`, without the final s of the prop. Renaming it here
  // alone would leave the text unfilled.
  const sessions = t('layouts.rapid-refresh-layout.sessions', { currentSession, totalSession: totalSessions });
  return (
    <PictureLayout {...props} fact={questions}>
      {sessions}
    </PictureLayout>
  );
}

/**
 * `facts` is a finished line of text here; the children stand at its other end.
 */
type OnPictureProps = { title: string; clamp?: number; facts: string; children?: ReactNode };

/** For a card whose whole ground is a picture. */
const OnPicture = ({ title, clamp, facts, children }: OnPictureProps) => (
  <WebUiCardContent className={styles.onPicture}>
    <WebUiTypography variant="headlineSmall" component="h3" color="currentColor" clamp={clamp}>
      {title}
    </WebUiTypography>
    <div className={classNames(styles.facts, styles.factsOnPicture)}>
      {facts}
      {children}
    </div>
  </WebUiCardContent>
);

type PlaylistLayoutProps = {
  title: string;
  numberOfCourses: number;
  /**
   * The variant is also the key of the chip's style, so a new one needs an entry in `chips`.
   */
  status?: { variant: 'positive'; children: ReactNode };
};

/**
 * Cuts the title after two lines, and shows a chip only if there is a status.
 */
export function PlaylistLayout({ title, numberOfCourses, status }: PlaylistLayoutProps) {
  const { t } = useTexts('tq-web-ui');
  const courses = t(numberOfCourses === 1 ? 'layouts.playlist-layout.course' : 'layouts.playlist-layout.courses', {
    numberOfCourses,
  });
  return (
    <OnPicture title={title} clamp={2} facts={courses}>
      {status && <span className={styles.chips[status.variant]}>{status.children}</span>}
    </OnPicture>
  );
}

type BrainBoostLayoutProps = { title: string /** In words. */; duration: string; numberOfQuestions: number };

/**
 * Joins the count and the duration with a middle dot into one string. It passes no `clamp` for the
 * title, unlike the playlist.
 */
export function BrainBoostLayout({ title, duration, numberOfQuestions }: BrainBoostLayoutProps) {
  const { t } = useTexts('tq-web-ui');
  const questions = t(
    numberOfQuestions === 1 ? 'layouts.brain-boost-layout.question' : 'layouts.brain-boost-layout.questions',
    { numberOfQuestions },
  );
  return <OnPicture title={title} facts={`${questions} · ${duration}`} />;
}
