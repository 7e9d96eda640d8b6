const REST_TIME = 400;

/**
 * What has just opened takes no press for a moment: it would be the second half of a double click. A rule in global.css turns
 * off what can be pressed. Anything stronger, such as `inert`, would also keep the focus out.
 */
export function restAtFirst(element: HTMLElement | null): (() => void) | undefined {
  if (!element) return;
  const focused = document.activeElement;
  // A key that is pressed twice, or held, would press what has taken the focus by itself.
  const refuse = (event: Event) => {
    if (event.target !== focused) return;
    event.preventDefault();
    event.stopPropagation();
  };
  const wake = () => {
    clearTimeout(timer);
    element.removeAttribute('data-resting');
    element.removeEventListener('click', refuse, true);
  };
  const timer = setTimeout(wake, REST_TIME);
  element.toggleAttribute('data-resting', true);
  element.addEventListener('click', refuse, true);
  return wake;
}
