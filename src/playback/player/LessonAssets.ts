import type { LessonConfiguration } from '@slides/lesson';
import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';
import { deepMap } from '@/core/utilities';
import { Asset, isAssetPath } from '../offline/Asset';

const isFramedPage = (value: unknown) =>
  typeof value === 'string' && (value === 'youtube-video-embed' || value.startsWith('/external-packages'));

/** The media of a lesson, and the player that can show them. */
export class LessonAssets {
  readonly dictAssets = new Map<string, Asset>();
  private hasFramedPage = false;

  constructor(
    readonly lessonId: string,
    readonly configuration: LessonConfiguration,
    readonly pellumVersion?: string,
  ) {
    deepMap(configuration, (value) => {
      if (isAssetPath(value)) this.dictAssets.set(value, new Asset(value, 'lesson', lessonId));
      this.hasFramedPage ||= isFramedPage(value);
      return value;
    });
  }

  /** Other pages can be framed only by a page that comes from the web itself. */
  hasIframeContent = (): boolean => this.hasFramedPage;

  getUrl(): string {
    return this.hasIframeContent() || platform.isWeb()
      ? appConfig.pellumWeb(this.pellumVersion)
      : appConfig.pellumApp();
  }

  getConfiguration(): LessonConfiguration {
    const toAddress = (value: unknown) =>
      isAssetPath(value) ? (this.dictAssets.get(value)?.remoteURL ?? value) : value;
    return deepMap(this.configuration, toAddress) as LessonConfiguration;
  }
}
