import type { PlayerComment } from '@slides/messages';
import { toastActions } from '@/core/config/toast';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { RequestFailure } from '@/core/requests/errors';
import { __store } from '@/core/store/createAppStore';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { UnsentWords } from '@/playback/player/UnsentWords';
import { userSelectors } from '@/session/user/selectors';
import { keepLike } from './keepLike';
import { addPage, toPlayerComments, withLike } from './playerComments';
import { type CommentIds, socialLearningApi } from './socialLearningApi';
import { SOCIAL_LEARNING_PAGE_SIZE } from './state';

type Edit = (comment: PlayerComment) => PlayerComment;

type Operation = 'getCommentsForSlide' | 'postComment' | 'deleteComment' | 'addLike' | 'disLike' | 'addFlag';

/** The comments on the slide that is open in the player. It answers with events, which the player hears of. */
export class SocialLearningCommentService {
  slideCommentCount = 0;
  hasMorePage = true;
  /** The last page asked for that has not failed. */
  currentPageNum = 1;
  comments: PlayerComment[] = [];
  /** Replies to what was asked for on an earlier visit come too late. */
  private visit = {};
  private slideId = '';

  static isSocialLearningEnabled = () => userSelectors.hasSocialLearningEnabled(__store.getState().user);

  clearState(): void {
    this.visit = {};
    this.slideId = '';
    this.slideCommentCount = 0;
    this.hasMorePage = true;
    this.currentPageNum = 1;
    this.comments = [];
  }

  async getCommentsForSlide(lessonId: string, slideId: string, page = 1): Promise<void> {
    this.slideId = slideId;
    const slide = lessonHelpers.getSlide(lessonId, slideId, __store.getState());
    if (!slide?.data.socialLearning?.enabled) return;
    const { visit } = this;
    const ask = (wanted: number) =>
      socialLearningApi.getCommentsForLessonSlide(lessonId, slideId, wanted, SOCIAL_LEARNING_PAGE_SIZE);
    try {
      const { items, totalCount = 0 } = await ask(page);
      let comments = toPlayerComments(items);
      const isKnown = ({ id }: PlayerComment) => this.comments.some((comment) => comment.id === id);
      // Others have deleted some, and what follows has moved up, onto the pages before.
      const hasMovedUp = totalCount < this.slideCommentCount;
      for (let before = page - 1; before > 0 && hasMovedUp && !comments.some(isKnown); before--)
        comments = [...toPlayerComments((await ask(before)).items), ...comments];
      if (visit !== this.visit) return;
      this.comments = addPage(this.comments, comments);
      this.slideCommentCount = comments.length ? totalCount : 0;
    } catch {
      if (visit !== this.visit) return;
      this.currentPageNum = page - 1;
      this.report('getCommentsForSlide');
      return;
    }
    this.hasMorePage = this.slideCommentCount > SOCIAL_LEARNING_PAGE_SIZE * this.currentPageNum;
    if (!this.hasMorePage) this.raisePageEndEvent();
    this.tellPlayer(this.hasMorePage);
  }

  async getSlideCommentsNextPage({ lessonId, slideId }: Omit<CommentIds, 'commentId'>): Promise<void> {
    if (!this.hasMorePage) {
      this.raisePageEndEvent();
      return;
    }
    this.currentPageNum += 1;
    await this.getCommentsForSlide(lessonId, slideId, this.currentPageNum);
  }

  /** The learner has opened the comments. */
  async postProgress(lessonId: string, slideId: string): Promise<void> {
    if (this.slideCommentCount > 0) await socialLearningApi.postProgress(lessonId, slideId).catch(() => undefined);
  }

  async postComment(lessonId: string, slideId: string, { text }: { text: string }): Promise<void> {
    const unsentWords = new UnsentWords(lessonId);
    try {
      await socialLearningApi.postComment(lessonId, slideId, { text, commentId: unsentWords.idOf(slideId, text) });
    } catch (failure) {
      this.report('postComment', slideId);
      // The text is there again when the learner comes back to its slide. If they have left that, a toast says that it
      // wasn't sent; whoever has to sign in again reads that on their way.
      const isSessionOver = (failure as RequestFailure).statusCode === 401;
      if (slideId !== this.slideId && !isSessionOver)
        __store.dispatch(toastActions.showToast(false, __l10n.t('network-error.null-response')));
      return;
    }
    unsentWords.taken(slideId, text);
    socialLearningApi.postProgress(lessonId, slideId).catch(() => undefined);
    if (slideId !== this.slideId) return;
    this.clearState();
    await this.getCommentsForSlide(lessonId, slideId, 1);
  }

  async deleteComment({ lessonId, slideId, commentId }: CommentIds): Promise<void> {
    const { visit } = this;
    try {
      await socialLearningApi.deleteComment({ lessonId, slideId, commentId });
    } catch (failure) {
      // 404 means that it has been deleted: only the reply to an earlier attempt was lost.
      if ((failure as RequestFailure).statusCode !== 404) {
        this.report('deleteComment');
        return;
      }
    }
    if (visit !== this.visit) return;
    const position = this.comments.findIndex(({ id }) => id === commentId);
    if (position < 0) {
      console.error('cannot find comments in comments', position);
      this.report('deleteComment');
      return;
    }
    this.currentPageNum = Math.ceil(this.comments.length / SOCIAL_LEARNING_PAGE_SIZE);
    this.comments = this.comments.filter(({ id }) => id !== commentId);
    this.slideCommentCount -= 1;
    const hasMore = this.hasMorePage && this.comments.length < this.slideCommentCount;
    this.tellPlayer(hasMore);
    // All others have moved up by one: the last page now ends with a comment that is not here yet.
    if (hasMore) await this.getCommentsForSlide(lessonId, slideId, this.currentPageNum);
  }

  addLike = (ids: CommentIds) => this.setLike(ids, true);
  dislike = (ids: CommentIds) => this.setLike(ids, false);

  private async setLike(ids: CommentIds, isLiked: boolean): Promise<void> {
    const { visit } = this;
    this.edit(ids, (comment) => withLike(comment, isLiked));
    const stored = await keepLike(ids, isLiked);
    if (stored === undefined) return;
    this.takeBack(stored ? 'disLike' : 'addLike', visit, ids, (comment) => withLike(comment, stored));
  }

  async addFlag(ids: CommentIds): Promise<void> {
    const { visit } = this;
    const flag = (isFlaggedByLearner: boolean) => (comment: PlayerComment) => ({ ...comment, isFlaggedByLearner });
    this.edit(ids, flag(true));
    await socialLearningApi.addFlag(ids).catch(() => this.takeBack('addFlag', visit, ids, flag(false)));
  }

  private edit({ commentId }: CommentIds, change: Edit): void {
    this.comments = this.comments.map((comment) => (comment.id === commentId ? change(comment) : comment));
  }

  /** Undoes a change that the player already shows and the back end has refused. */
  private takeBack(operation: Operation, visit: object, ids: CommentIds, undo: Edit): void {
    if (visit === this.visit) {
      this.edit(ids, undo);
      this.tellPlayer(this.hasMorePage);
    }
    // Last, since the player takes a new list for a success.
    this.report(operation);
  }

  private tellPlayer(hasMore: boolean): void {
    const { slideId, comments, slideCommentCount: total } = this;
    AppEventBus.emit('comment-loaded', { slideId, comments, total, hasMore });
  }

  private raisePageEndEvent(): void {
    AppEventBus.emit('nomore-comments');
  }

  private report(operation: Operation, place?: string): void {
    const message = { msg: operation, place };
    Monitoring.captureEvent('Social Learning Service Error', 'error', { message });
    AppEventBus.emit('error-sl', message);
  }
}
