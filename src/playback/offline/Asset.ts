import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';
import { type AssetEntity, folderOf } from './folders';

const MEDIA = /^[^|]*(?:png|jpe?g|gif|svg|mp4|mpeg|m4v|wav|mp3)$/i;

export const isAssetPath = (value: unknown): value is string => typeof value === 'string' && MEDIA.test(value);

/** Relative media of these folders are the player's own files, which need no copy. */
export const isDownloadableAssetPath = (value: unknown): value is string =>
  isAssetPath(value) && (value.includes('http') || !/(?:img|audio|video)\//i.test(value));

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** A picture, sound or film that a record names: where it comes from, and where it lies on the device. */
export class Asset {
  filename: string;
  readonly remoteURL: string;
  readonly isDownloaded: boolean;

  constructor(
    readonly originalPath: string,
    readonly forEntity: AssetEntity,
    readonly entityId: string,
  ) {
    this.isDownloaded = /^(?:file|ionic|app):\/\//.test(originalPath);
    const [filename, remoteURL] = this.locate();
    // Devices refuse the colon in the name of a file.
    this.filename = this.isDownloaded ? filename : filename.replaceAll(':', '-');
    this.remoteURL = remoteURL;
  }

  private locate(): [filename: string, remoteURL: string] {
    const { originalPath: path } = this;
    const { CDN, CLOUDINARY_URL, CLOUDINARY_CDN_URL } = appConfig;
    if (this.isDownloaded) return [path, path];
    if (path.startsWith('../') && isDownloadableAssetPath(path)) {
      return [lastPart(path), `${CDN}assets/${path.replace('../../fit_content_assets/', '')}`];
    }
    if (path.startsWith('http')) {
      // The media service is asked through the host in front of it.
      const isOfService = CLOUDINARY_URL && path.startsWith(CLOUDINARY_URL);
      return [lastPart(path), isOfService ? CLOUDINARY_CDN_URL + path.slice(CLOUDINARY_URL.length) : path];
    }
    const isPicture = this.forEntity !== 'lesson' && platform.isDevice();
    return [path, isPicture ? `${CDN}images/${path}` : path];
  }

  /** A sentence may end like the name of a file. */
  get isFile(): boolean {
    return (
      /\.\w+$/.test(this.originalPath) && /^https?:/.test(this.remoteURL) && !/(?:^|\/)\.\.?\//.test(this.filename)
    );
  }

  get localPath(): string {
    return `${this.getUrls().folder}/${this.filename}`;
  }

  getUrls() {
    return { uri: this.remoteURL, filename: this.filename, folder: folderOf(this.forEntity, this.entityId) };
  }
}
