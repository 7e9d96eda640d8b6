import { transformImageUrl } from '@/core/images/imageUrls';
import { deepMap } from '@/core/utilities';
import type { CourseCollection } from '@/courseware/collections/state';
import type { Course } from '@/courseware/courses/state';
import type { Lesson } from '@/courseware/lessons/state';
import type { Playlist } from '@/courseware/playlists/state';
import type { CourseSummary } from '@/courseware/records';
import { Asset, isAssetPath, isDownloadableAssetPath } from './Asset';
import { AssetDownloader } from './AssetDownloader';
import type { AssetEntity } from './folders';

/** Titles may end like the name of a file, too. */
const withoutWords = ({ title, description, ...summary }: CourseSummary) => summary;

/**
 * These slides frame what they name as a page, also where its name ends like that of a picture. From the device it would
 * be a page of the app's own, whose code reads whatever the app can: it stays on the web.
 */
const framesPage = (record: object) => 'type' in record && ['aicc', 'scorm', 'url'].includes(String(record.type));

function assetsIn(values: unknown[], entity: AssetEntity, id: string, isWanted = isAssetPath): Asset[] {
  const assets: Asset[] = [];
  const collect = (value: unknown) => {
    const asset = isWanted(value) ? new Asset(value, entity, id) : undefined;
    if (asset?.isFile) assets.push(asset);
    return value;
  };
  deepMap(values, collect, framesPage);
  return assets;
}

/** Files that come from different places don't overwrite each other: the later one gets a name of its own. */
function nameApart(assets: Asset[]): Asset[] {
  const origins = new Map<string, string>();
  for (const asset of assets) {
    const { filename, remoteURL } = asset;
    for (let number = 2; (origins.get(asset.localPath) ?? remoteURL) !== remoteURL; number++) {
      asset.filename = filename.replace(/\.\w+$/, `-${number}$&`);
    }
    origins.set(asset.localPath, remoteURL);
  }
  return assets;
}

/** Brings one lesson to the device, and makes the copies that play and list it there. */
export class OfflineDownloadOperation {
  /** Where each file lies, by its address on the web. */
  private readonly dictAsset = new Map<string, string>();
  private readonly assetProgress = new Map<string, number>();
  private readonly downloader = new AssetDownloader();
  isCancelled = false;

  constructor(
    private readonly lesson: Lesson,
    private readonly course: Course,
    private readonly collection: CourseCollection,
    private readonly playlist?: Playlist,
  ) {}

  /** A file that several records name lies where the first of them does. */
  getAssets(): Asset[] {
    const { lesson, course, collection, playlist } = this;
    const assets = nameApart([
      ...assetsIn([lesson], 'lesson', lesson.id, isDownloadableAssetPath),
      ...assetsIn([course.brandingImage, course.thumbnail, course.styleConfiguration], 'course', course.id),
      ...assetsIn(
        [collection.brandingImage, collection.thumbnail, collection.courses.map(withoutWords)],
        'collection',
        collection.id,
      ),
      ...(playlist ? assetsIn([playlist.coverImage, playlist.courses.map(withoutWords)], 'playlist', playlist.id) : []),
    ]);
    const first = new Map<string, Asset>();
    for (const asset of assets) if (!first.has(asset.remoteURL)) first.set(asset.remoteURL, asset);
    return [...first.values()];
  }

  /** Tells how far it is, from 0 to 1. What the lesson plays has to arrive; covers and the like may be missing. */
  async downloadAssets(onProgress: (fraction: number) => void): Promise<void> {
    const assets = this.getAssets();
    const { id, configuration } = this.lesson;
    const played = assetsIn([configuration], 'lesson', id, isDownloadableAssetPath).map(({ remoteURL }) => remoteURL);
    const update = (uri: string, fraction: number) => {
      // A compressed file may bring more than was announced, or nothing may be announced at all.
      this.assetProgress.set(uri, Number.isFinite(fraction) ? Math.min(fraction, 1) : 0);
      onProgress([...this.assetProgress.values()].reduce((sum, part) => sum + part, 0) / assets.length);
    };
    const fetchAsset = (asset: Asset) => {
      const { uri, filename, folder } = asset.getUrls();
      return new Promise<void>((done, failed) =>
        this.downloader.download(
          filename,
          folder,
          transformImageUrl(uri),
          () => {
            this.dictAsset.set(uri, asset.localPath);
            update(uri, 1);
            done();
          },
          (error) => {
            console.error(`Failed downloading: ${uri} to ${filename}`, error);
            if (played.includes(uri)) failed(error);
            else done();
          },
          ({ bytesReceived, totalBytesToReceive }) => update(uri, bytesReceived / totalBytesToReceive),
        ),
      );
    };
    await Promise.all(assets.map(fetchAsset));
  }

  private findStored = (entity: AssetEntity, id: string) => (value?: string) =>
    value ? this.dictAsset.get(new Asset(value, entity, id).remoteURL) : undefined;

  /** A text that only looks like a file stays. */
  private withStoredFiles<Value>(value: Value, entity: AssetEntity, id: string): Value {
    const findStored = this.findStored(entity, id);
    return deepMap(value, (leaf) => (isAssetPath(leaf) && findStored(leaf)) || leaf, framesPage) as Value;
  }

  getOfflineLessonConfiguration(): Lesson {
    const storedFiles = Object.fromEntries(this.dictAsset);
    return { ...this.withStoredFiles(this.lesson, 'lesson', this.lesson.id), storedFiles };
  }

  getOfflineCourseConfiguration(): Course {
    const { course } = this;
    const findStored = this.findStored('course', course.id);
    return {
      ...course,
      brandingImage: findStored(course.brandingImage),
      thumbnail: findStored(course.thumbnail),
      styleConfiguration: this.withStoredFiles(course.styleConfiguration, 'course', course.id),
    };
  }

  getOfflineCollectionConfiguration(): CourseCollection {
    const { collection } = this;
    const findStored = this.findStored('collection', collection.id);
    return {
      ...collection,
      brandingImage: findStored(collection.brandingImage),
      thumbnail: findStored(collection.thumbnail),
      courses: this.withStoredFiles(collection.courses, 'collection', collection.id),
    };
  }

  getOfflinePlaylistConfiguration(): Playlist | undefined {
    const { playlist } = this;
    if (!playlist) return undefined;
    return {
      ...playlist,
      coverImage: this.findStored('playlist', playlist.id)(playlist.coverImage),
      courses: this.withStoredFiles(playlist.courses, 'playlist', playlist.id),
    };
  }

  cancel(): void {
    this.isCancelled = true;
    this.downloader.cancel();
  }
}
