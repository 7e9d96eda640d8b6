import { useEffect, useState } from 'react';
import type { MediaFile } from '@/core/device/fileSystem';
import { __store } from '@/core/store/createAppStore';
import { type MediaKind, mediaUpload } from './mediaUpload';
import { requestSession } from './requestSession';

type MediaUploadState = {
  isUploading: boolean;
  /** How much has been sent, from 0 to 1. */
  progress: number;
  hasFailed: boolean;
  /** The file as others find it. */
  resolved?: { location: string; type: MediaKind };
};

const idle: MediaUploadState = { isUploading: false, progress: 0, hasFailed: false };

const kinds: Record<string, MediaKind> = { image: 'Image', video: 'Video', raw: 'Raw' };

const kindOf = ({ type }: Blob): MediaKind => kinds[type.split('/')[0] ?? ''] ?? 'NotSpecified';

/** Uploads a file as soon as it is given. One that did not arrive can be sent again; another takes its place. */
export function useMediaUpload(file?: MediaFile) {
  const [state, setState] = useState(idle);
  const [tries, setTries] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another try sends the same file
  useEffect(() => {
    setState({ ...idle, isUploading: Boolean(file) });
    if (!file) return;
    const controller = new AbortController();
    const { signal } = controller;
    const update = (changes: Partial<MediaUploadState>) => {
      if (!signal.aborted) setState((held) => ({ ...held, ...changes }));
    };
    const mediaType = kindOf(file);
    const onProgress = ({ loaded, total }: ProgressEvent) => {
      if (total) update({ progress: loaded / total });
    };
    mediaUpload(requestSession.getToken(__store.getState()), { file, mediaType }, { signal, onProgress }).then(
      (reply?: { url?: string } | null) => {
        const location = reply?.url;
        update(location ? { ...idle, resolved: { location, type: mediaType } } : { ...idle, hasFailed: true });
      },
      () => update({ ...idle, hasFailed: true }),
    );
    return () => controller.abort();
  }, [file, tries]);

  return { ...state, retry: () => setTries((count) => count + 1) };
}
