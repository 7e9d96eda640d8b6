const fromTheRight =
  /[\p{Script=Arabic}\p{Script=Hebrew}\p{Script=Syriac}\p{Script=Thaana}\p{Script=Nko}\p{Script=Adlam}]/u;

/**
 * In a right-to-left lesson "2 °C" would show as "C° 2". Texts without a letter that is read from the right keep their own
 * direction there. Parts of a line go with it: their order is the sentence's.
 */
export function keepDirections(part: Element): void {
  if (!part.closest('.direction-rtl')) return;
  for (const element of part.querySelectorAll('*')) {
    const isOther = !fromTheRight.test(element.textContent) && getComputedStyle(element).display !== 'inline';
    element.classList.toggle('left-to-right', isOther);
  }
}
