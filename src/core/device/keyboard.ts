import { useEffect, useState, useSyncExternalStore } from 'react';
import { bridge } from './bridge';

const ENTER = 13;
/** Leaves time for the next field to take the focus: then the keyboard stays. */
const HIDE_DELAY = 300;

let hideTimer: ReturnType<typeof setTimeout> | undefined;

/** The height of the soft keyboard in CSS pixels, 0 while it is hidden. */
function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const shown = (event: Event) => setHeight((event as Event & { keyboardHeight: number }).keyboardHeight);
    const hidden = () => setHeight(0);
    window.addEventListener('keyboardWillShow', shown);
    window.addEventListener('keyboardWillHide', hidden);
    return () => {
      window.removeEventListener('keyboardWillShow', shown);
      window.removeEventListener('keyboardWillHide', hidden);
    };
  }, []);
  return height;
}

const followViewport = (listener: () => void) => {
  window.visualViewport?.addEventListener('resize', listener);
  return () => window.visualViewport?.removeEventListener('resize', listener);
};

/** A browser lays the keyboard over the page. The page is as high as before, but what can be seen of it is not. */
function useCoveredHeight(): number {
  return useSyncExternalStore(followViewport, () => {
    const { height, scale } = window.visualViewport ?? { height: window.innerHeight, scale: 1 };
    // A zoomed page also shows less of itself, without any keyboard.
    return scale > 1 ? 0 : Math.max(0, Math.round(window.innerHeight - height));
  });
}

/** The soft keyboard. */
export const keyboard = {
  /** Enter in a single-line field closes the keyboard. */
  initialize(): void {
    if (!bridge.Keyboard?.hide) return;
    keyboard.toggleAccessoryBar();
    window.addEventListener('keydown', ({ keyCode, target }) => {
      // Not `key`: an Enter that only ends the composition of a word has another code.
      if (keyCode === ENTER && !(target instanceof HTMLTextAreaElement)) keyboard.close();
    });
    window.addEventListener('focusin', keyboard.cancel);
  },

  toggleAccessoryBar: (show = true) => bridge.Keyboard?.hideFormAccessoryBar?.(!show),

  show: () => bridge.Keyboard?.show?.(),

  close(): void {
    if (bridge.Keyboard?.hide) hideTimer = setTimeout(() => bridge.Keyboard?.hide?.(), HIDE_DELAY);
  },

  cancel: () => clearTimeout(hideTimer),

  useKeyboardHeight,
  useCoveredHeight,
};
