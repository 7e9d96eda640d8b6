import type { PeerMediaItem, PeerMediaList, PlayerEvents } from '@slides/messages';
import { playerBus, publish } from '../host';

const sample = (id: string, title: string): PeerMediaItem => ({
  id,
  title,
  lessonId: 'sample',
  slideId: 'sample',
  description: '',
  url: 'video/shop.webm',
});

/** What a page without a host shows. */
export const getMediaForSlideSuccessData: Omit<PeerMediaList, 'openComment'> = {
  totalCount: 2,
  items: [
    sample('1', 'How I arrange the window'),
    sample('2', 'Folding a shirt in ten seconds'),
    sample('3', 'My way to count the till'),
    sample('4', 'Wrapping a round gift'),
  ],
};

export const getNoMediaForSlideData: Omit<PeerMediaList, 'openComment'> = { totalCount: 0, items: [] };

type RequestType =
  'UPLOAD_MEDIA_FROM_SOURCE' | 'GET_MEDIA_FOR_SLIDE' | 'POST_MEDIA_FOR_SLIDE' | 'UNSET_AUTO_OPEN_COMMENT';

type PeerMediaRequest = { [Type in RequestType]: { type: Type; payload: PlayerEvents[Type] } }[RequestType];

/** A preview shows what the first learner will see; the sample lesson, what it looks like later. */
function answerAlone({ type }: PeerMediaRequest): void {
  const media = window.parent === window ? getMediaForSlideSuccessData : getNoMediaForSlideData;
  if (type === 'GET_MEDIA_FOR_SLIDE') playerBus.emit('GET_MEDIA_FOR_SLIDE_SUCCESS', { ...media, openComment: false });
  if (type === 'UPLOAD_MEDIA_FROM_SOURCE') playerBus.emit('UPLOAD_MEDIA_FROM_SOURCE_FAILURE', { message: 'No host' });
}

/** Only the app on a phone can let learners choose a video. A page without a host shows what they will see there. */
export const canPickMedia = () => !globalThis.__?.slidedeck.platform.startsWith('browser');

/** Asks the host for what only it can do with learners' videos. The replies come as events of their own. */
export class PeerMediaActions {
  constructor(
    private readonly lessonId: string,
    private readonly slideId: string,
  ) {}

  dispatch(request: PeerMediaRequest): void {
    if (globalThis.__) publish(request.type, request.payload);
    else setTimeout(() => answerAlone(request));
  }

  /** The host takes videos from the learner's library unless it is told otherwise. */
  uploadMediaFromSource(source?: string, type?: string): void {
    const { lessonId, slideId } = this;
    this.dispatch({ type: 'UPLOAD_MEDIA_FROM_SOURCE', payload: { lessonId, slideId, source, type } });
  }

  getMediaForSlide(): void {
    const { lessonId, slideId } = this;
    this.dispatch({ type: 'GET_MEDIA_FOR_SLIDE', payload: { lessonId, slideId } });
  }

  postMediaForSlide(media: { url: string; title: string }): void {
    const { lessonId, slideId } = this;
    this.dispatch({ type: 'POST_MEDIA_FOR_SLIDE', payload: { lessonId, slideId, ...media } });
  }

  unsetAutoOpenComment(): void {
    this.dispatch({ type: 'UNSET_AUTO_OPEN_COMMENT', payload: {} });
  }
}
