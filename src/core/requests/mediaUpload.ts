/*
 * Posts one file as form data through `httpFetch` and hands back the promise of its reply, whose
 * `url` says where the file can be found. The caller brings the credential, and may pass a signal
 * that ends the upload and a callback that hears of its progress.
 */
import { appConfig } from '@/core/config/appConfig';
import type { MediaFile } from '@/core/device/fileSystem';
import { endpoints } from './endpoints';
import { type Credential, httpFetch } from './httpClient';

export type MediaKind = 'Image' | 'Video' | 'Raw' | 'NotSpecified';

export type MediaUpload = {
  file: MediaFile;
  mediaType: MediaKind;
  fileName?: string;
};

type UploadOptions = { signal?: AbortSignal; onProgress?: (event: ProgressEvent) => void };

declare module './endpoints' {
  interface Replies {
    media: { url: string };
  }
}

/** Stores a file of the learner's with the back end. */
export function mediaUpload(
  token: Credential | undefined,
  { file, mediaType, fileName = file.name }: MediaUpload,
  { signal, onProgress }: UploadOptions = {},
) {
  const form = new FormData();
  // The part keeps the file's own name even when the caller gives another `fileName`, which
  // travels in its own field.
  form.append('file', file, file.name);
  form.append('mediaType', mediaType);
  form.append('fileName', fileName);
  const url = `${appConfig.QUOBB_API}/${endpoints.media()}`;
  return httpFetch<{ url: string }>(
    'POST',
    url,
    token,
    form,
    undefined,
    undefined,
    false,
    undefined,
    signal,
    true,
    onProgress,
  );
}
