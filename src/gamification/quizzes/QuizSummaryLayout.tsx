/*
 * Lays out the screens of a quiz. The container turns the quiz's look into CSS variables, the
 * column centres what is on it, and the summary layout puts both around its title, figures, text
 * and bar. Stat boxes are single figures, made to be passed in as content.
 */
import type { ComponentPropsWithRef, CSSProperties, ReactNode } from 'react';
import type { StyleObject } from '@/courseware/styles';
import { classNames } from '@/design/primitives/styleProps';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import * as styles from './quizzes.css';

export type QuizLook = {
  /** The ground, and the picture on it. */
  backgroundCSS: StyleObject['background'];
  textColorCSS: string;
};

type QuizContainerProps = QuizLook & {
  /** The picture steps back behind a lot of words. */
  isQuiet?: boolean;
  className?: string;
  children: ReactNode;
};

/** Fills the screen with the quiz's own ground. */
export function QuizContainer({ backgroundCSS, textColorCSS, isQuiet, className, children }: QuizContainerProps) {
  // The stylesheet reads these variables. Without a colour React leaves the variable out, and the
  // fallback written there applies. The cast below is needed because CSSProperties doesn't know
  // custom properties.
  const look = {
    '--quiz-ground': backgroundCSS.color,
    '--quiz-picture': backgroundCSS.image,
    '--quiz-text': textColorCSS,
  };
  return (
    <div className={classNames(styles.container, isQuiet && styles.quiet, className)} style={look as CSSProperties}>
      {children}
    </div>
  );
}

/**
 * The class name is taken out of the props first, so a caller's class adds to the column's own
 * instead of replacing it.
 */
export const QuizColumn = ({ className, ...props }: ComponentPropsWithRef<'div'>) => (
  <div className={classNames(styles.column, className)} {...props} />
);

type QuizSummaryLayoutProps = QuizLook & {
  title?: string;
  topContent?: ReactNode;
  middleContent: ReactNode;
  bottomContent?: ReactNode;
  isQuiet?: boolean;
};

/** How a quiz went: figures, what there is to say of them, and below it where to go on. */
export function QuizSummaryLayout({
  title,
  topContent,
  middleContent,
  bottomContent,
  ...look
}: QuizSummaryLayoutProps) {
  // The rest object carries the colours and the quiet flag on to the container. The bar stands
  // outside the scrolling summary and so stays in view under a long text.
  return (
    <QuizContainer {...look}>
      <QuizColumn>
        <div className={styles.summary}>
          {title && (
            <WebUiTypography variant="headlineSmall" component="h1" color="currentColor" className={styles.title}>
              {title}
            </WebUiTypography>
          )}
          {topContent && <div className={styles.figures}>{topContent}</div>}
          <div className={styles.middle}>{middleContent}</div>
        </div>
        {bottomContent && <div className={styles.bar}>{bottomContent}</div>}
      </QuizColumn>
    </QuizContainer>
  );
}

type QuizStatBoxProps = {
  title: string;
  bigText: string;
  /** A unit or a total beside the figure. */
  tinyText: string;
  textColor: string;
  backgroundColor?: string;
};

/**
 * The background colour is never painted as such. It only chooses between two looks: exactly
 * 'white' gets the lighter box, and other values, the default included, keep the dark one.
 */
export const QuizStatBox = ({ title, bigText, tinyText, textColor, backgroundColor = 'black' }: QuizStatBoxProps) => (
  <div
    className={classNames(styles.statBox, backgroundColor === 'white' && styles.lightStatBox)}
    style={{ color: textColor }}
    data-testid="quiz-stat-box"
  >
    <span className={styles.statTitle}>{title}</span>
    <span className={styles.stat}>
      <span className={styles.statFigure}>{bigText}</span>
      {tinyText && <small className={styles.statUnit}>{tinyText}</small>}
    </span>
  </div>
);
