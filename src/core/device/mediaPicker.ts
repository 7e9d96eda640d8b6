import { bridge } from './bridge';
import { FileSystem, type MediaFile } from './fileSystem';

export type MediaSource = 'library' | 'camera' | 'album';
export type MediaType = 'video' | 'image' | 'all';
type MediaRequest = { source: MediaSource; type: MediaType };

const sources: Record<MediaSource, string> = {
  library: 'PHOTOLIBRARY',
  camera: 'CAMERA',
  album: 'SAVEDPHOTOALBUM',
};
const types: Record<MediaType, string> = { video: 'VIDEO', image: 'PICTURE', all: 'ALLMEDIA' };

/** Lets the learner choose or take a photo or a video. The web has no such service; there a file input does it. */
export const MediaPicker = {
  getSourceTypeMap: (source: MediaSource) => bridge.Camera?.PictureSourceType[sources[source]],
  getTypeMap: (type: MediaType) => bridge.Camera?.MediaType[types[type]],

  /** The address of the file on the device. Fails when the learner chooses none. */
  async getMediaFromSource({ source, type }: MediaRequest): Promise<string | undefined> {
    const camera = bridge.navigator?.camera;
    if (!camera) {
      console.warn('You must be running on device to access camera.');
      return undefined;
    }
    const options = {
      destinationType: bridge.Camera?.DestinationType.FILE_URI,
      sourceType: MediaPicker.getSourceTypeMap(source),
      mediaType: MediaPicker.getTypeMap(type),
      correctOrientation: true,
    };
    const path = await new Promise<string>((done, failed) => camera.getPicture(done, failed, options));
    return path.startsWith('/') ? `file://${path}` : path;
  },

  /** The file itself. */
  async pickFile(request: MediaRequest): Promise<MediaFile | undefined> {
    const address = await MediaPicker.getMediaFromSource(request);
    return address ? FileSystem.getFileWithURL(address) : undefined;
  },
};
