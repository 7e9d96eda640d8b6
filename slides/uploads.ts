/** What authors and learners may upload. */

const documents = ['pages', 'numbers', 'key', 'doc', 'docx', 'ppt', 'pptx', 'xls', 'xlsx'];

const formats: Record<string, string[]> = {
  'briefcase-document': ['jpg', 'jpeg', 'png', 'gif', 'svg', ...documents, 'mp4', 'mov', 'pdf', 'mp3', 'aac', 'txt'],
  aicc: ['zip'],
  audio: ['mp3'],
  image: ['jpg', 'jpeg', 'png', 'gif', 'svg', 'heic'],
  scorm: ['zip'],
  video: ['mp4', 'mov', 'webm'],
  powerpoint: ['pptx'],
  csv: ['csv'],
  spreadsheet: ['xlsx', 'xlsm'],
  certificate: ['cer', 'crt', 'pem'],
  'ai-document': ['pptx', 'docx', 'pdf'],
};

/** File extensions without a dot. */
export function supportedFormats(kind: string): string[] {
  const extensions = Object.hasOwn(formats, kind) && formats[kind];
  if (!extensions) throw new Error(`Unknown format type ${kind}`);
  return extensions;
}

/** For the `accept` attribute of a file input. */
export const supportedFormatsAsString = (kind: string) =>
  supportedFormats(kind)
    .map((extension) => `.${extension}`)
    .join(',');

const svgDocument =
  /^\uFEFF?\s*(?:<\?xml[^>]*>\s*)?(?:<!--[\s\S]*?-->\s*|<!doctype[^>[]*(?:\[[\s\S]*?\]\s*)?>\s*)*<svg[\s>][\s\S]*<\/svg>\s*(?:<!--[\s\S]*?-->\s*)*$/i;

/** What a picked file really is, whatever its name says. Rejects when that can't be told. */
export async function detectFileType(file: Blob): Promise<{ ext: string; mime: string }> {
  if (file.type.includes('svg')) {
    return svgDocument.test(await file.text()) ? { ext: 'svg', mime: 'image/svg+xml' } : Promise.reject();
  }
  const { fileTypeFromBuffer } = await import('file-type');
  const detected = await fileTypeFromBuffer(await file.arrayBuffer());
  return detected ?? Promise.reject();
}
