/*
 * Styles the loading dialog as a centred white column: moving cards, then the text, then the
 * button. The text takes up the free height, which keeps the button near the lower edge.
 */
import { keyframes } from '@vanilla-extract/css';
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

export const layer = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    background: colors.white,
    color: colors.text,
    textAlign: 'center',
  },
  'LessonLoadingDialog',
);

/**
 * A card peaks at 30% of its 1.2 s and rests from 60% on. With the delays, the three first peak at
 * 0.36 s, 0.51 s and 0.66 s.
 */
const hop = keyframes({
  '0%, 60%, 100%': { transform: 'translateY(0)' },
  '30%': { transform: 'translateY(-40%)' },
});

/** Three cards that take turns. */
export const animation = componentStyle(
  { display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 12, height: '35vh', marginTop: '18vh' },
  'LessonLoadingDialog__Animation',
);
export const card = componentStyle(
  {
    width: rem(40),
    height: rem(56),
    borderRadius: 8,
    background: colors.blue,
    animation: `${hop} 1.2s ease-in-out infinite`,
    selectors: {
      '&:nth-child(2)': { background: colors.purple, animationDelay: '0.15s' },
      '&:nth-child(3)': { background: colors.gold, animationDelay: '0.3s' },
    },
    '@media': { '(prefers-reduced-motion: reduce)': { animation: 'none' } },
  },
  'LessonLoadingDialog__Card',
);

/**
 * Without a `to`, it ends at the element's own style. The dialog keys the paragraph by its text,
 * so a new text mounts afresh and rises again.
 */
const rise = keyframes({ from: { transform: `translateY(${rem(24)})`, opacity: 0 } });

export const text = componentStyle(
  {
    flex: 1,
    maxWidth: 280,
    margin: `0 2em ${appTheme.space(2)}px`,
    fontWeight: 600,
    fontSize: rem(15),
    lineHeight: 1.5,
    animation: `${rise} 0.3s`,
  },
  'LessonLoadingDialog__Text',
);
/**
 * `visibility` keeps the hidden button from clicks and focus, which `opacity` alone would not. Its
 * room stays reserved, so the text doesn't jump when it appears.
 */
export const cancel = componentStyle(
  {
    width: 280,
    maxWidth: '90%',
    marginBottom: '12vh',
    transition: 'opacity 0.3s, visibility 0.3s',
    selectors: { '&[data-hidden]': { opacity: 0, visibility: 'hidden' } },
  },
  'LessonLoadingDialog__Cancel',
);
