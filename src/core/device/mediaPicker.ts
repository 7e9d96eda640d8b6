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

/** Phones have several words for it. By these the lesson player tells it from a failure. */
const GIVEN_UP = 'No Image Selected';

/** iPhones say it in words, Android by a number. */
const isRefused = (reason: unknown) => reason === 20 || /no access/i.test(String(reason));

/** Lets the learner choose or take a photo or a video. The web has no such service; there a file input does it. */
export const MediaPicker = {
  getSourceTypeMap: (source: MediaSource) => bridge.Camera?.PictureSourceType[sources[source]],
  getTypeMap: (type: MediaType) => bridge.Camera?.MediaType[types[type]],

  /** The address of the file on the device; none when the app may see none. A choice that is given up fails. */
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
            if (isRefused(reason)) {
              __store.dispatch(actionDialogActions.openActionDialog('', __l10n.t('common.no-photo-access')));
              done(undefined);
            } else failed(isGivenUp(reason) ? new Error(GIVEN_UP) : reason);
          },
          options,
        ),
      );
    const path = await chooseFor(place, choose);
    return path && addressOfPick(path);
  },

  /** The file itself; none when the learner chooses none. */
  async pickFile(request: MediaRequest): Promise<MediaFile | undefined> {
    const address = await MediaPicker.getMediaFromSource(request).catch((reason) => {
      if (isGivenUp(reason)) return undefined;
      throw reason;
    });
    return address ? FileSystem.getFileWithURL(address) : undefined;
  },
};
