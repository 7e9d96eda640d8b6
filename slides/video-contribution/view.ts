/*
 * Lets a learner answer with a video and keeps its address as the response. VideoUpload reports
 * back through four callbacks, and each one sets the state class and whether the learner may go
 * on. A remembered answer brings the slide back as complete.
 */
import { SurveyView } from '@pellum/slide/SurveyView';
import { canPickMedia, PeerMediaActions } from '@pellum/social/PeerMediaActions';
import { VideoUpload } from '@pellum/social/VideoUpload';
import type { Markup } from '../markup/markup';
import { isRecord } from '../utilities';
import { videoContributionTemplate } from './template';
import './style.css';

const states = ['upload-prompt', 'upload-in-progress', 'upload-complete', 'upload-error', 'upload-nowhere'] as const;

/** The learner's answer is a video. It counts once it is uploaded. */
export class VideoContributionView extends SurveyView<'video-contribution', { uri: string }, { title?: Markup }> {
  protected readonly template = videoContributionTemplate;

  protected recall(remembered: unknown) {
    const { uri } = isRecord(remembered) ? remembered : {};
    // Anything remembered without a text as `uri` counts as no answer.
    return typeof uri === 'string' ? { uri } : undefined;
  }

  protected override extras() {
    return { title: this.data.question?.content };
  }

  override render(): void {
    super.render();
    const upload = new VideoUpload(
      new PeerMediaActions(this.options.lessonId, this.id),
      {
        onPreview: () => {
          this.enter('upload-in-progress');
          // A learner who went on now would lose the video.
          this.satisfy(false);
        },
        onSuccess: (uri) => {
          this.respond({ uri });
          this.report();
          this.enter('upload-complete');
        },
        onFailure: () => {
          this.enter('upload-error');
          // A bad connection holds nobody up.
          this.satisfy();
        },
        // The preview has taken away the leave to go on, so it is worked out anew here. With an
        // earlier video the slide is complete again; without one the learner is back at the
        // prompt.
        onCancel: () => {
          this.enter(this.response ? 'upload-complete' : 'upload-prompt');
          this.satisfy(this.isEnough(this.response));
        },
      },
      this.gone,
    );
    this.onTap('.upload-video', () => upload.start());
    // The button goes where no video can be chosen, even if an earlier answer shows the slide as
    // complete.
    if (!canPickMedia()) this.find('.upload-video')?.remove();
    if (this.response) this.enter('upload-complete');
    else this.enter(canPickMedia() ? 'upload-prompt' : 'upload-nowhere');
  }

  /** Where no video can be chosen, the learner may go on without one. */
  protected override isEnough(response: { uri: string } | undefined): boolean {
    return super.isEnough(response) || !canPickMedia();
  }

  private enter(state: (typeof states)[number]): void {
    // All states are removed first, so that no two of them are ever set together.
    this.element.classList.remove(...states);
    this.element.classList.add(state);
  }
}
