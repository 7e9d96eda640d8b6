/** Long enough for a slow device to take the file over. */
const HANDOVER_MS = 60_000;

/** Lets the browser save a file under the name. */
export function saveFile(content: Blob, name: string): void {
  const address = URL.createObjectURL(content);
  const link = Object.assign(document.createElement('a'), { href: address, download: name });
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), HANDOVER_MS);
}
