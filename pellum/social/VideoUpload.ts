import { playerBus } from '../host';
import type { PeerMediaActions } from './PeerMediaActions';

interface UploadSteps {
  /** The learner has chosen a video, which is on its way. */
  onPreview: () => void;
  onSuccess: (address: string) => void;
  onFailure: () => void;
  /** Nothing was chosen. */
  onCancel: () => void;
}

/** The messages of the devices when the learner cancels. */
const cancelled = /no image selected|cancel/i;

/** One video of the learner's at a time. Replies don't name the slide: only the one that has asked takes them. */
export class VideoUpload {
  private isRunning = false;

  constructor(
    private readonly actions: PeerMediaActions,
    steps: UploadSteps,
    gone: AbortSignal,
  ) {
    const end = (step: () => void) => {
      if (!this.isRunning) return;
      this.isRunning = false;
      step();
    };
    playerBus.on('UPLOAD_MEDIA_FROM_SOURCE_PREVIEW', () => this.isRunning && steps.onPreview(), gone);
    playerBus.on('UPLOAD_MEDIA_FROM_SOURCE_SUCCESS', ({ uri }) => end(() => steps.onSuccess(uri)), gone);
    playerBus.on(
      'UPLOAD_MEDIA_FROM_SOURCE_FAILURE',
      ({ message }) => end(cancelled.test(message) ? steps.onCancel : steps.onFailure),
      gone,
    );
  }

  start(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.actions.uploadMediaFromSource();
  }
}
