// @vitest-environment node: jsdom's files can't be read
import { expect, test } from 'vitest';
import { detectFileType, supportedFormatsAsString } from './uploads';

test('uploads are known by their kind and by what is in them', async () => {
  expect(supportedFormatsAsString('image')).toBe('.jpg,.jpeg,.png,.gif,.svg,.heic');
  // Every plain object inherits `constructor`, so a lookup that didn't ask for own keys would find
  // a function here instead of throwing.
  expect(() => supportedFormatsAsString('constructor')).toThrow('Unknown format type constructor');

  const svg = (text: string) => new Blob([text], { type: 'image/svg+xml' });
  const drawing = '<?xml version="1.0"?>\n<!-- A dot --><svg viewBox="0 0 1 1"><path d="M0 0"/></svg>\n';
  expect(await detectFileType(svg(drawing))).toEqual({ ext: 'svg', mime: 'image/svg+xml' });
  // An svg inside another document is not a drawing: only a declaration, a doctype, comments and
  // blanks may stand before it.
  await expect(detectFileType(svg('<html><svg></svg></html>'))).rejects.toBeUndefined();
  const gif = new Blob(['GIF89a', new Uint8Array(10)], { type: 'image/png' });
  // The bytes win over the declared type, which says png.
  expect(await detectFileType(gif)).toEqual({ ext: 'gif', mime: 'image/gif' });
  await expect(detectFileType(new Blob(['plain words']))).rejects.toBeUndefined();
});
