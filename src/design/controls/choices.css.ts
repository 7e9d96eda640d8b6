/*
 * Styles for a box, a radio ring and a switch, each drawn beside a native input that is hidden but
 * keeps the state. Selectors such as `:checked + &` read that state, so the drawn element must
 * directly follow the input, and both must lie inside a `choice` for the hover and press rules to
 * match. The ring and the switch fill on `:checked`, whereas the box waits for `data-filled` and
 * takes its colour from `--fill`, which whoever renders it has to set.
 */
import { colors, outline } from '../theme/colors';
import { fingerRoom } from '../theme/fingerRoom';
import { controlStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

const { sizes, space, transition } = appTheme;

/** Out of sight, but found by the keyboard and by screen readers. Its label draws what is seen. */
export const hiddenInput = controlStyle(
  {
    position: 'absolute',
    width: 1,
    height: 1,
    margin: -1,
    padding: 0,
    border: 0,
    overflow: 'hidden',
    clipPath: 'inset(50%)',
    whiteSpace: 'nowrap',
  },
  'styled__HiddenInput',
);

/**
 * The input is clipped away and so is its own outline, so the ring is drawn on the element after
 * it.
 */
const focusRing = {
  [`${hiddenInput}:focus-visible + &`]: { outline: `2px solid ${colors.textBlue}`, outlineOffset: 2 },
};

/**
 * Keeps the hover rules of the box and the radio ring from touching a disabled one.
 */
const enabled = `${hiddenInput}:not(:disabled)`;

/**
 * A label is never disabled itself, so `:has` looks for a disabled input inside it to change the
 * cursor.
 */
export const choice = controlStyle(
  {
    ...fingerRoom,
    display: 'flex',
    gap: space(2),
    cursor: 'pointer',
    userSelect: 'none',
    selectors: { '&:has(:disabled)': { cursor: 'not-allowed' } },
  },
  'styled__Wrapper',
);

export const withMargin = controlStyle({ marginBottom: space(2) }, 'styled__Wrapper--withMargin');
/**
 * This and `inline` replace the `gap` and `display` of `choice` with rules of equal weight, so
 * they work only because they come after it.
 */
export const besideBox = controlStyle({ gap: space(1.5) }, 'styled__Wrapper--besideBox');
export const inline = controlStyle({ display: 'inline-flex', flexShrink: 0 }, 'styled__Wrapper--inline');

/**
 * A flex item won't shrink below its content by default; `minWidth: 0` lets a long text wrap
 * instead of pushing the row wider.
 */
export const label = controlStyle(
  { display: 'flex', flexDirection: 'column', minWidth: 0, userSelect: 'none' },
  'styled__Label',
);

export const fullWidth = controlStyle({ width: '100%' }, 'styled__Label--fullWidth');

/**
 * The weight of the selectors decides here, not just their order. The hover rule outweighs
 * `&[data-filled]`, so it leaves filled boxes out, or their border would lose its fill colour. The
 * disabled rule outweighs it too, so a box that is filled and disabled turns grey.
 */
export const box = controlStyle(
  {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    flex: 'none',
    boxSizing: 'border-box',
    width: rem(16),
    height: rem(16),
    border: `1px solid ${outline(colors.grey)}`,
    borderRadius: sizes.borderRadius / 2,
    background: colors.white,
    transition: `all ${transition.slow}`,
    selectors: {
      ...focusRing,
      [`${choice}:hover ${enabled} + &:not([data-filled])`]: { borderColor: outline(colors.greyHover) },
      '&[data-filled]': { background: 'var(--fill)', borderColor: 'var(--fill)' },
      [`${enabled}:focus-visible + &`]: { borderColor: colors.blue },
      // On a dark ground only the border tells the box.
      [`${hiddenInput}:disabled + &`]: { background: colors.lightGrey, borderColor: colors.grey },
    },
  },
  'styled__VisibleCheckbox',
);

/** In line with the first line of a text beside it. */
export const boxInLine = controlStyle({ marginTop: rem(3) }, 'styled__VisibleCheckbox--inLine');
export const round = controlStyle({ borderRadius: '50%' }, 'styled__VisibleCheckbox--round');

/** A ring that fills from the inside. */
export const radio = controlStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    width: rem(16),
    height: rem(16),
    border: `1px solid ${outline(colors.greyHover)}`,
    borderRadius: '50%',
    background: colors.white,
    transition: `all ${transition.slow}`,
    selectors: {
      ...focusRing,
      [`${choice}:hover ${enabled} + &`]: { borderColor: colors.blue },
      [`${hiddenInput}:checked + &`]: { borderWidth: rem(5), borderColor: colors.blue },
      [`${hiddenInput}:disabled + &`]: { borderColor: colors.greyHover, background: colors.lightGrey },
    },
  },
  'styled__RadioIcon',
);

/** Stands in the middle of the first line of a text that goes on below. */
export const radioAtTop = controlStyle({ marginTop: rem(4) }, 'styled__RadioIcon--top');

/**
 * Colours left out fall back to the first: `trackColours(colors.lightGrey)` sets all three
 * variables to one grey, so a disabled switch doesn't react to hover or press.
 */
const trackColours = (rest: string, hover = rest, pressed = rest) => ({
  vars: { '--rest': rest, '--hover': hover, '--pressed': pressed },
});

/**
 * The input's state only swaps the three variables, and hover or press only picks one of them, so
 * no rule is needed for each pairing. `:active` must come after `:hover`: both match during a
 * press and weigh the same. `position: relative` makes the knob's offsets count from the track.
 */
export const track = controlStyle(
  {
    ...trackColours(colors.grey, colors.greyHover, colors.greyActive),
    position: 'relative',
    flex: 'none',
    background: 'var(--rest)',
    boxShadow: `inset 0 0 0 1px ${outline('transparent')}`,
    transition: `background-color ${transition.slow}`,
    '@media': {
      '(forced-colors: active)': {
        outline: '1px solid',
        selectors: { [`${hiddenInput}:checked + &`]: { vars: { '--rest': 'Highlight', '--hover': 'Highlight' } } },
      },
    },
    selectors: {
      ...focusRing,
      [`${hiddenInput}:checked + &`]: trackColours(colors.blue, colors.blueHover, colors.blueActive),
      [`${hiddenInput}:disabled + &`]: {
        ...trackColours(colors.lightGrey),
        boxShadow: `inset 0 0 0 1px ${colors.grey}`,
      },
      [`${hiddenInput}:checked:disabled + &`]: trackColours(colors.lightBlue),
      [`${choice}:hover &`]: { background: 'var(--hover)' },
      [`${choice}:active &`]: { background: 'var(--pressed)' },
    },
  },
  'styled__Slider',
);

/**
 * For `md` the knob starts (24 - 16) / 2 = 4 from the edge. When checked it moves by its own width
 * to 20 and ends at 36 of 40, so 4 is left on the other side as well. The knob's selector names
 * the shared `track` above, so the element needs that class beside the sized one.
 */
const toggle = (name: string, width: number, height: number, side: number) => ({
  // In line with the first line of a text beside it.
  track: controlStyle(
    { width: rem(width), height: rem(height), marginTop: rem((24 - height) / 2), borderRadius: rem(height / 2) },
    `styled__Slider--${name}`,
  ),
  knob: controlStyle(
    {
      position: 'absolute',
      insetInlineStart: rem((height - side) / 2),
      bottom: rem((height - side) / 2),
      width: rem(side),
      height: rem(side),
      borderRadius: '50%',
      background: colors.fixedWhite,
      '@media': { '(forced-colors: active)': { background: 'ButtonText' } },
      transition: `transform ${transition.slow}`,
      selectors: { [`${hiddenInput}:checked + ${track} > &`]: { transform: `translateX(${rem(side)})` } },
    },
    `styled__Knob--${name}`,
  ),
});

/**
 * The width has to be the height plus the knob's side, or the knob stops off balance: 24 + 16 = 40
 * and 16 + 12 = 28. The lower `sm` track gets a top margin of (24 - 16) / 2 = 4, `md` gets none.
 */
export const toggles = { md: toggle('md', 40, 24, 16), sm: toggle('sm', 28, 16, 12) };
