const FOCUSABLE = [
  'a[href]',
  'button:enabled',
  'input:enabled',
  'select:enabled',
  'textarea:enabled',
  'iframe',
  'audio[controls]',
  'video[controls]',
  '[tabindex]',
]
  .map((selector) => `${selector}:not([tabindex="-1"])`)
  .join();

export const canTakeFocus = (element: HTMLElement) =>
  !element.closest('[inert]') && (element.checkVisibility?.({ visibilityProperty: true }) ?? true);

/** Where the Tab key stops in it. */
export const findStops = (element: Element) =>
  [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(canTakeFocus);

/** What the learner looks at now: the screens and dialogs that are open, the uppermost last. */
export const findSurroundings = () => [
  ...document.querySelectorAll<HTMLElement>('main:not([inert]), [role=dialog]:not([inert])'),
];
