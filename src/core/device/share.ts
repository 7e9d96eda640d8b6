import { bridge } from './bridge';

type ShareOptions = { message: string; description: string; url: string };

/** Opens the device's share sheet. Without one nothing was shared, and the caller offers its own dialog. */
export async function nativeShare({ message, description, url }: ShareOptions): Promise<{ completed: boolean }> {
  const sharing = bridge.plugins?.socialsharing;
  if (!sharing) return { completed: false };
  return new Promise((done, failed) => sharing.shareWithOptions({ message, subject: description, url }, done, failed));
}

function copy(text: string): void {
  const focused = document.activeElement;
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position: fixed; opacity: 0';
  // An open dialog holds the focus: outside it the field could not be selected.
  (focused?.closest('dialog, [role="dialog"]') ?? document.body).append(field);
  field.focus();
  field.select();
  document.execCommand('copy');
  field.remove();
  if (focused instanceof HTMLElement) focused.focus();
}

/** The operation that copies a text, or nothing where the browser can't: then there is no copy control either. */
export const copyToClipboard = () => (document.queryCommandSupported('copy') ? copy : undefined);
