/** Holds the sign-in form that the start page shows before the app is there. */
export const START_FORM_ID = 'start-form';

const findStartForm = () => document.getElementById(START_FORM_ID);

/** How long after a touch its click may come. */
const CLICK_LIMIT = 60;

/** A press ends where it began, or it would do nothing. */
function afterPress(page: HTMLElement, goOn: () => void): void {
  if (!page.matches(':active')) {
    goOn();
    return;
  }
  const end = () => setTimeout(goOn, CLICK_LIMIT);
  for (const name of ['pointerup', 'pointercancel']) document.addEventListener(name, end, { once: true });
}

/** Something else has taken its place. */
export function removeStartForm(): void {
  const page = findStartForm();
  if (page) afterPress(page, () => page.remove());
}

/** React follows what learners type by a property of its own on the field. This is the browser's. */
const valueOfField = Object.getOwnPropertyDescriptor(globalThis.HTMLInputElement?.prototype ?? {}, 'value');

/** The learner goes on in the app's own form where they are in that of the start page. */
export function takeOverStartForm(form: HTMLFormElement): void {
  const page = findStartForm();
  if (page) afterPress(page, () => takeOver(page, form));
}

function takeOver(page: HTMLElement, form: HTMLFormElement): void {
  const [begun, field] = [page, form].map((place) => place.querySelector('input'));
  if (!page.isConnected || !begun || !field) return;
  const focused = document.activeElement;
  if (begun === focused) field.focus({ preventScroll: true });
  else if (page.contains(focused)) form.querySelector<HTMLElement>('[type=submit]')?.focus({ preventScroll: true });
  if (begun.value) {
    valueOfField?.set?.call(field, begun.value);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
  // It is there already, and need not appear.
  for (const movement of form.closest('main')?.getAnimations({ subtree: true }) ?? []) movement.finish();
  page.remove();
  // The form checks its fields only once all of it is there.
  if (page.dataset.sent !== undefined) queueMicrotask(() => form.requestSubmit());
}
