import { actionDialogActions } from '@/core/config/actionDialog';
import { __store } from '@/core/store/createAppStore';
import { bridge } from './bridge';
import { FileSystem, type MediaFile } from './fileSystem';
import { addressOfPick, chooseFor } from './latePick';

export type MediaSource = 'library' | 'camera' | 'album';
export type MediaType = 'video' | 'image' | 'all';
type MediaRequest = {
  source: MediaSource;
  type: MediaType;
  /** Who asks, and for what: the file may come only after the phone has ended the app. */
  place: string;
};

const sources: Record<MediaSource, string> = {
  library: 'PHOTOLIBRARY',
  camera: 'CAMERA',
  album: 'SAVEDPHOTOALBUM',
};
const types: Record<MediaType, string> = { video: 'VIDEO', image: 'PICTURE', all: 'ALLMEDIA' };

/** How the service says that the learner has closed it without a choice. */
const isGivenUp = (reason: unknown) => /no image selected|did not complete|cancel/i.test(String(reason));

/** iPhones say it in words, Android by a number. */
const isRefused = (reason: unknown) => reason === 20 || /no access/i.test(String(reason));

/** Lets the learner choose or take a photo or a video. The web has no such service; there a file input does it. */
export const MediaPicker = {
  getSourceTypeMap: (source: MediaSource) => bridge.Camera?.PictureSourceType[sources[source]],
  getTypeMap: (type: MediaType) => bridge.Camera?.MediaType[types[type]],

  /** The address of the file on the device; none when the learner chooses none, or lets the app see none. */
  async getMediaFromSource({ source, type, place }: MediaRequest): Promise<string | undefined> {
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
    const choose = () =>
      new Promise<string | undefined>((done, failed) =>
        camera.getPicture(
          done,
          (reason) => {
            if (isRefused(reason))
              __store.dispatch(actionDialogActions.openActionDialog('', __l10n.t('common.no-photo-access')));
            if (isRefused(reason) || isGivenUp(reason)) done(undefined);
            else failed(reason);
          },
          options,
        ),
      );
    const path = await chooseFor(place, choose);
    return path && addressOfPick(path);
  },

  /** The file itself. */
  async pickFile(request: MediaRequest): Promise<MediaFile | undefined> {
    const address = await MediaPicker.getMediaFromSource(request);
    return address ? FileSystem.getFileWithURL(address) : undefined;
  },
};
