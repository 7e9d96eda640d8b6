/*
 * Connects the events of the player with the comment service for as long as one lesson plays.
 * `activate` registers the handlers, which add the lesson's id to what each event carries, and
 * `deactivate` removes them through the abort signal and empties the service.
 */
import { addPlayerCompanion, type PlayerCompanion } from '@/playback/player/companions';
import { listenToPlayer, type PlayerListeners } from '@/playback/player/playerEvents';
import { SocialLearningCommentService } from './SocialLearningCommentService';

/** Lets the learner read and write comments while a lesson plays. */
export class PellumSocialLearningBridge implements PlayerCompanion {
  readonly socialLearningService = new SocialLearningCommentService();
  /**
   * An aborted controller can't be reset, so a bridge serves one activation; the factory at the
   * end makes a new one each time it is called.
   */
  private readonly closed = new AbortController();
  /**
   * Opening the comments waits for this, because `postProgress` sends nothing while the count is
   * still 0. It starts out resolved, so that the event also works before the first slide has
   * started.
   */
  private firstPage = Promise.resolve();

  private handlersOf(lessonId: string): PlayerListeners {
    const service = this.socialLearningService;
    return {
      'slide-start': ({ slideId }) => {
        // Must come before the request: clearing starts a new visit, and the service drops replies
        // that belong to another one. In reverse order the new slide's own first page would be
        // thrown away.
        service.clearState();
        this.firstPage = service.getCommentsForSlide(lessonId, slideId);
      },
      // Opened early, they show once they are there.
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
    listenToPlayer(lessonId, this.handlersOf(lessonId), this.closed.signal);
  }

  activate(_frame: unknown, lessonId: string): void {
    this.registerSocialLearningEvents(lessonId);
  }

  deactivate(): void {
    this.closed.abort();
    this.socialLearningService.clearState();
  }
}

// Runs on import, so the module has to be imported somewhere even if nobody uses the class by
// name.
addPlayerCompanion(() => new PellumSocialLearningBridge());
