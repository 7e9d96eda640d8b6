import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';

export type AssetEntity = 'lesson' | 'course' | 'collection' | 'playlist';

const MEDIA = /^[^|]*(?:png|jpe?g|gif|svg|mp4|mpeg|m4v|wav|mp3)$/i;

export const isAssetPath = (value: unknown): value is string => typeof value === 'string' && MEDIA.test(value);

/** Relative media of these folders are the player's own files, which need no copy. */
export const isDownloadableAssetPath = (value: unknown): value is string =>
  isAssetPath(value) && (value.includes('http') || !/(?:img|audio|video)\//i.test(value));

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** A picture, sound or film that a record names: where it comes from, and where it lies on the device. */
export class Asset {
  readonly filename: string;
  readonly remoteURL: string;
  readonly isDownloaded: boolean;

  constructor(
    readonly originalPath: string,
    readonly forEntity: AssetEntity,
    readonly entityId: string,
  ) {
    this.isDownloaded = /^(?:file|ionic|app):\/\//.test(originalPath);
    [this.filename, this.remoteURL] = this.locate();
  }

  private locate(): [filename: string, remoteURL: string] {
    const { originalPath: path } = this;
    if (this.isDownloaded) return [path, path];
    if (path.startsWith('../') && isDownloadableAssetPath(path)) {
      const rest = path.replace('../../fit_content_assets/', '');
      return [rest.includes('/') ? lastPart(rest) : '', `${appConfig.CDN}assets/${rest}`];
    }
    if (path.startsWith('http')) return [lastPart(path), path];
    const isPicture = this.forEntity !== 'lesson' && platform.isDevice();
    return [path, isPicture ? `${appConfig.CDN}images/${path}` : path];
  }

  get localPath(): string {
    return `${this.getUrls().folder}/${this.filename}`;
  }

  getUrls() {
    const folder = `downloads/${this.forEntity}s/${this.entityId}`;
    return { uri: this.remoteURL, filename: this.filename, folder };
  }
}
