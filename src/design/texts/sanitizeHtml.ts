import createPurifier from 'dompurify';
import { isOpenableAddress } from '@/core/addresses';

const purifier = createPurifier();

purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element.tagName !== 'A') return;
  if (!isOpenableAddress(element.getAttribute('href') ?? '')) element.removeAttribute('href');
  // The app itself stays where it is.
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener noreferrer');
});

/**
 * The markup of a text without what could run, send or pretend: no scripts, forms and frames, and no classes, ids and
 * styles, with which a text could lie over the app.
 */
export const sanitizeHtml = (markup: string): string =>
  purifier.sanitize(markup, {
    USE_PROFILES: { html: true },
    FORBID_TAGS: ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog'],
    FORBID_ATTR: ['class', 'id', 'style'],
  });
