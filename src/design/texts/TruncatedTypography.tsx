import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { classNames } from '../primitives/styleProps';
import { Typography, type TypographyProps } from '../primitives/Typography';
import * as styles from './TruncatedTypography.css';

type TruncatedTypographyProps = {
  /** Lines that show before the learner asks for more. */
  maxLine?: number;
  moreLabel?: string;
  lessLabel?: string;
  labelColour?: TypographyProps['color'];
  /** Of the toggle; the text looks like what is around it. */
  variant?: TypographyProps['variant'];
  children: ReactNode;
};

/** The words break before the toggle, which stands at the end of their line: moves it up to the last of them. */
function closeGap(ellipsis: HTMLElement | null) {
  const text = ellipsis?.parentElement;
  if (!ellipsis || !text) return;
  ellipsis.style.translate = '';
  const place = ellipsis.getBoundingClientRect();
  const middle = place.top + place.height / 2;
  const words = document.createRange();
  words.selectNodeContents(text);
  words.setStartAfter(ellipsis);
  const line = [...words.getClientRects()].filter(({ top, bottom }) => top < middle && middle < bottom);
  if (!line.length) return;
  const gap = Math.max(...line.map(({ right }) => right)) - place.left;
  ellipsis.style.translate = `${gap}px`;
}

/** Whether the text is higher than the frame that clamps it. Its height also changes when its font has loaded. */
function useIsCut(isClamped: boolean) {
  const ref = useRef<HTMLSpanElement>(null);
  const ellipsis = useRef<HTMLSpanElement>(null);
  const [isCut, setIsCut] = useState(false);
  useLayoutEffect(() => {
    const [text, frame] = [ref.current, ref.current?.parentElement];
    if (!isClamped || !text || !frame) return;
    const observer = new ResizeObserver(() => {
      setIsCut(text.offsetHeight > frame.clientHeight + 1);
      closeGap(ellipsis.current);
    });
    observer.observe(text);
    return () => observer.disconnect();
  }, [isClamped]);
  useLayoutEffect(() => {
    if (isClamped && isCut) closeGap(ellipsis.current);
  }, [isClamped, isCut]);
  return { ref, ellipsis, isCut };
}

/** A long text: its first lines, and the rest when the learner asks for it. It may stand in a heading or paragraph. */
export function TruncatedTypography({
  maxLine = 1,
  moreLabel,
  lessLabel,
  labelColour = 'textMuted',
  variant = 'paragraph',
  children,
}: TruncatedTypographyProps) {
  const { t } = useTexts();
  const [isExpanded, setIsExpanded] = useState(false);
  const { ref, ellipsis, isCut } = useIsCut(!isExpanded);
  const toggle = (
    <Typography
      as="button"
      type="button"
      variant={variant}
      color={labelColour}
      textDecoration={labelColour === 'inherit' ? 'underline' : undefined}
      ml={isExpanded ? 1 : 0}
      aria-expanded={isExpanded}
      onClick={() => setIsExpanded(!isExpanded)}
      className={styles.toggle}
    >
      {isExpanded ? (lessLabel ?? t('common.less')) : (moreLabel ?? t('common.more'))}
    </Typography>
  );
  return (
    <span
      className={classNames(styles.frame, !isExpanded && styles.clamped)}
      style={{ '--max-line': maxLine } as CSSProperties}
    >
      <span ref={ref} className={styles.text}>
        {!isExpanded && isCut && (
          <>
            <span className={styles.spacer} />
            <span ref={ellipsis} className={styles.ellipsis}>
              ...{toggle}
            </span>
          </>
        )}
        {children}
        {isExpanded && toggle}
      </span>
    </span>
  );
}
