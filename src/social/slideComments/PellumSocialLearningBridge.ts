import { type PlayerEvents, slidedeckEventPrefix } from '@slides/messages';
import { eventManager } from '@/playback/player/eventManager';
import { addPlayerCompanion, type PlayerCompanion } from '@/playback/player/PellumBridge';
import { SocialLearningCommentService } from './SocialLearningCommentService';

type Handlers = { [Name in keyof PlayerEvents]?: (payload: PlayerEvents[Name]) => unknown };

/** Lets the learner read and write comments while a lesson plays. */
export class PellumSocialLearningBridge implements PlayerCompanion {
  readonly socialLearningService = new SocialLearningCommentService();
  private lessonId = '';
  private firstPage = Promise.resolve();

  private handlersOf(lessonId: string): Handlers {
    const service = this.socialLearningService;
    return {
      'slide-start': ({ slideId }) => {
        service.clearState();
        this.firstPage = service.getCommentsForSlide(lessonId, slideId);
      },
      // Whoever opens them early sees them once they are there.
      'social-view-clicked': ({ slideId }) => this.firstPage.then(() => service.postProgress(lessonId, slideId)),
      'add-comment': ({ slideId, message }) => service.postComment(lessonId, slideId, { text: message }),
      'like-comment': (ids) => service.addLike({ ...ids, lessonId }),
      'unlike-comment': (ids) => service.dislike({ ...ids, lessonId }),
      'delete-comment': (ids) => service.deleteComment({ ...ids, lessonId }),
      'flag-comment': (ids) => service.addFlag({ ...ids, lessonId }),
      'more-comment': ({ slideId }) => service.getSlideCommentsNextPage({ lessonId, slideId }),
    };
  }

  registerSocialLearningEvents(lessonId: string): void {
    if (!SocialLearningCommentService.isSocialLearningEnabled()) return;
    for (const [name, handler] of Object.entries(this.handlersOf(lessonId))) {
      eventManager.listenTo(`${slidedeckEventPrefix(lessonId)}:${name}`, handler as () => void);
    }
  }

  destroySocialLearningListeners(lessonId: string): void {
    for (const name of Object.keys(this.handlersOf(lessonId))) {
      eventManager.stopListening(`${slidedeckEventPrefix(lessonId)}:${name}`);
    }
  }

  activate(_frame: unknown, lessonId: string): void {
    this.lessonId = lessonId;
    this.registerSocialLearningEvents(lessonId);
  }

  deactivate(): void {
    this.destroySocialLearningListeners(this.lessonId);
    this.socialLearningService.clearState();
  }
}

addPlayerCompanion(() => new PellumSocialLearningBridge());
