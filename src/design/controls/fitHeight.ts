/** Makes a text field as high as its text, for browsers that don't know `field-sizing`. */
export function fitHeight(field: HTMLTextAreaElement): void {
  const place = field.parentElement;
  // It isn't on screen yet.
  if (!place || !field.scrollHeight) return;
  // While it is measured, what stands around keeps its size, and so its place when it is scrolled.
  const { minHeight } = place.style;
  place.style.minHeight = `${place.offsetHeight}px`;
  field.style.flex = 'none';
  field.style.height = '0';
  const height = field.scrollHeight + field.offsetHeight - field.clientHeight;
  field.style.flex = '';
  field.style.height = `${height}px`;
  place.style.minHeight = minHeight;
}
