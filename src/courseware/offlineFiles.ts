import { weakMapMemoize } from 'reselect';
import { appConfig } from '@/core/config/appConfig';
import { FileSystem } from '@/core/device/fileSystem';
import { deepMap } from '@/core/utilities';

/** Media that came with a lesson's template, seen from the template. */
const TEMPLATE_MEDIA = '../../fit_content_assets/';

/** Where a medium of a lesson is loaded from while there is a connection. */
export const lessonMediaUrl = (path: string): string =>
  path.startsWith('../') ? `${appConfig.CDN}assets/${path.replace(TEMPLATE_MEDIA, '')}` : path;

const toFileUrl = (value: unknown) =>
  typeof value === 'string' && value.startsWith('downloads/')
    ? // The names of files may hold characters that mean something in an address.
      FileSystem.normalizeFileUrl(FileSystem.dataDirectory + value.split('/').map(encodeURIComponent).join('/'))
    : value;

/** An offline copy with addresses in place of its paths. The same copy gives the same record. */
export const fixFileUrls = weakMapMemoize(<Copy extends object>(copy: Copy) => deepMap(copy, toFileUrl) as Copy) as <
  Copy extends object,
>(
  copy: Copy,
) => Copy;

export const fixFileUrlsInDictionary = weakMapMemoize((copies: Record<string, object>) =>
  Object.fromEntries(Object.entries(copies).map(([id, copy]) => [id, fixFileUrls(copy)])),
) as <Copy extends object>(copies: Record<string, Copy>) => Record<string, Copy>;
