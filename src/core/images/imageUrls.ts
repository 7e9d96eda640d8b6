import { createContext, useContext } from 'react';
import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';

/** Limits a picture of the media service to the size of the window. */
export function transformImageUrl(url: string): string {
  const { CLOUDINARY_IMAGE_FOLDER: folder } = appConfig;
  const limit = platform.isMobile()
    ? appConfig.CLOUDINARY_IMAGE_MOBILE_TRANSFORMATION
    : appConfig.CLOUDINARY_IMAGE_DESKTOP_TRANSFORMATION;
  return url.replace(folder, () => `${folder}${limit}/`);
}

type ImageDelivery = {
  /** Where the media service delivers pictures. */
  baseUrl: string;
  /** The hosts whose pictures it delivers. */
  transformedHostnames: string[];
};

export const ImageUrlContext = createContext<ImageDelivery>({ baseUrl: '', transformedHostnames: [] });

/** An address without a scheme may begin with its host. */
function splitAddress(address: string): { hostname: string; path: string } {
  const [, authority, rest = ''] = /^(?:[a-z][\w+.-]*:)?\/\/([^/?#]*)([^?#]*)/i.exec(address) ?? [];
  if (authority !== undefined) return { hostname: authority.replace(/^.*@|:\d*$/g, ''), path: rest };
  const path = address.replace(/[?#].*/s, '');
  const [first = ''] = path.split('/');
  return /[:.]/.test(first)
    ? { hostname: first.replace(/:.*/s, ''), path: path.slice(first.length) }
    : { hostname: '', path };
}

/** Has the media service deliver a picture, changed as a transformation there says. Others keep their address. */
export function rewriteImageUrl(address: string, delivery: ImageDelivery & { transformation?: string }): string {
  // Has never been with the media service.
  if (address.startsWith('/images/')) return appConfig.imageUrl(address);
  const { hostname, path } = splitAddress(address);
  const isForeign = hostname !== '' && !delivery.transformedHostnames.includes(hostname);
  if (isForeign || address.includes('file:///')) return address;
  const picture = path.replace(/^\/image\/upload/, '').replace(/^\//, '');
  return [delivery.baseUrl, delivery.transformation && `t_${delivery.transformation}`, picture]
    .filter((part) => part !== undefined)
    .join('/');
}

/** The address under which a picture is delivered. */
export function useImageUrl(src?: string, transformation?: string): string | undefined {
  const delivery = useContext(ImageUrlContext);
  return src ? rewriteImageUrl(src, { ...delivery, transformation }) : undefined;
}

export type SizedImage = { src?: string; transformation?: string; size: string };

/** The same picture in several sizes, from which the browser chooses. */
export function useImageSrcSet(src?: string, sources?: SizedImage[], transformation?: string): string | undefined {
  const delivery = useContext(ImageUrlContext);
  return sources
    ?.map((source) => {
      const change = { ...delivery, transformation: source.transformation ?? transformation };
      // A blank would end the address.
      const address = rewriteImageUrl(source.src ?? src ?? '', change).replace(/\s/g, '%20');
      return `${address} ${source.size}`;
    })
    .join(', ');
}
