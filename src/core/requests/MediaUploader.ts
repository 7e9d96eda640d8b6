/*
 * Uploads a file in two steps: a GET asks the back end to sign the upload, then a POST sends the
 * file with the signature to the address from that answer. The user's token, credentials and
 * headers go only with the first request. Progress events of the second are turned into fractions
 * and passed on while it runs.
 */
import { fetchWithProgress } from './fetchWithProgress';
import { type Credential, httpFetch } from './httpClient';

type SignedUploadOptions = {
  /** Where the back end signs uploads. */
  signedUploadUrl: string;
  uploadPreset?: string;
  folder?: string;
  userToken?: Credential;
  credentials?: RequestCredentials;
  headers?: Record<string, string>;
};

type SignedUploadParams = { url: string; uploadPreset?: string; timestamp: number | string; signature: string };

export type UploadOptions = SignedUploadOptions & {
  /** A file, or the address of one. */
  media: File | string;
  /** The fraction from 0 to 1; unknown while the total is. */
  onProgress: (fraction: number | undefined, event: ProgressEvent) => void;
  /** The media service's public key. */
  mediaUploadApiKey: string;
};

type StoredMedia = {
  secure_url: string;
  eager?: { secure_url: string }[];
  resource_type: string;
  duration?: number;
};

const fileName = (media: File | string) =>
  typeof media === 'string' ? (/\/([^/?]*)(?:\?|$)/.exec(media)?.[1] ?? '') : media.name;

const getProgressPercentage = ({ loaded, total, lengthComputable }: ProgressEvent) =>
  lengthComputable ? loaded / total : undefined;

const getSignedUploadParams = (filenameWithExtension: string, options: SignedUploadOptions) => {
  const { signedUploadUrl, userToken, credentials, headers, uploadPreset, folder } = options;
  const data = { filenameWithExtension, uploadPreset, folder };
  return httpFetch<SignedUploadParams>('GET', signedUploadUrl, userToken, data, credentials, headers);
};

/** Uploads straight to the media service, with parameters that the back end has signed. */
export const MediaUploader = {
  /** A remote address needs no upload. */
  uploadable: (path: string) => !path.startsWith('http'),
  getSignedUploadParams,
  getProgressPercentage,

  async upload(options: UploadOptions) {
    const { media, onProgress, mediaUploadApiKey, folder } = options;
    const signed = await getSignedUploadParams(fileName(media), options);
    const fields = {
      file: media,
      api_key: mediaUploadApiKey,
      folder,
      upload_preset: options.uploadPreset ?? signed.uploadPreset,
      timestamp: String(signed.timestamp),
      signature: signed.signature,
    };
    const form = new FormData();
    // Skips what is absent, as `FormData` would store `undefined` as the text "undefined".
    for (const [name, value] of Object.entries(fields)) if (value) form.append(name, value);
    // `fetchWithProgress` reports the reply as well as the upload, so the fraction can start again
    // after reaching 1.
    const response = await fetchWithProgress(signed.url, { method: 'POST', body: form }, (event) =>
      onProgress(getProgressPercentage(event), event),
    );
    // A refusal still resolves the promise, whatever its status; only a lost or aborted connection
    // rejects it.
    if (!response.ok) throw new Error(`The media service refused the upload with the status ${response.status}`);
    const stored: StoredMedia = await response.json();
    return {
      url: stored.secure_url,
      streamUrl: stored.eager?.[0]?.secure_url,
      resourceType: stored.resource_type,
      duration: stored.duration,
    };
  },
};
