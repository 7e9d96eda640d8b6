import type { CommentPage, PlayerComment } from '@slides/messages';
import { playerBus, publish } from '../host';
import { i18n } from '../phrases/PlayerI18n';
import { Panel } from '../shell/Panel';
import type { PeerDiscussion } from '../slide/SlideView';
import { type CommentDate, socialCommentsTemplate } from './templates';

const longestComment = 500;

/** Pictures alone are shown large. */
const isEmoji = (message: string) =>
  /^(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|\p{Regional_Indicator}|\u200D|\uFE0F|\s)+$/u.test(message);

const formatDate: CommentDate = (timestamp) => {
  const date = new Date(timestamp);
  const part = (options: Intl.DateTimeFormatOptions) => date.toLocaleDateString(document.documentElement.lang, options);
  const minutes = String(date.getMinutes()).padStart(2, '0');
  return {
    day: `${part({ weekday: 'short' })}, ${String(date.getDate()).padStart(2, '0')} ${part({ month: 'short' })}`,
    time: `${date.getHours() % 12 || 12}:${minutes}`,
  };
};

/** What learners say about the slide on screen. */
export class SocialLearningView extends Panel {
  private slideId = '';
  private comments: PlayerComment[] = [];
  private hasMore = false;
  private isWaitingForMore = false;
  /** While it is there, the panel shows what learners say about the work of one of them. */
  private discussion?: PeerDiscussion & { comments?: PlayerComment[] };
  /** Replies don't say to what: as many as were asked for about learners' work belong there. */
  private awaited = 0;
  /** Takes back what the learner sees already but the host could not do. */
  private undo?: () => void;

  constructor(element: HTMLElement) {
    super(element);
    this.input.maxLength = longestComment;
    this.write('#social-view-input-limit', longestComment);
    this.onTap('#social-view-start', () => this.startWriting());
    this.onTap('#social-view-input-cancel', () => (this.isWriting ? this.stopWriting() : this.close()));
    this.onTap('#social-view-input-confirm', () => this.send());
    this.onTap('.comment-message', (message) => message.closest('.comment')?.classList.add('has-actions'));
    this.onTap('.comment-cancel', (button) => button.closest('.comment')?.classList.remove('has-actions'));
    this.onTap('.comment-like', ({ dataset }) => this.like(dataset.id));
    this.onTap('.comment-flag', ({ dataset }) => this.flag(dataset.id));
    this.onTap('.comment-delete', ({ dataset }) => this.tell('delete-comment', dataset.id));
    this.onEvent('input', '#social-view-input-text', () => this.showCount());
    this.onEvent('scroll', '#social-view-messages', (area) => this.loadMore(area));
    this.closeOnEscape();
    playerBus.on('subscribe:event:nomore-comments', () => this.endList(), this.gone);
    playerBus.on('subscribe:event:error-sl', ({ msg }) => this.takeBack(msg), this.gone);
  }

  private get input(): HTMLTextAreaElement {
    return this.find('#social-view-input-text') as HTMLTextAreaElement;
  }

  private get isWriting(): boolean {
    return this.element.classList.contains('is-writing');
  }

  /** Another slide has other comments. */
  setSlide(slideId: string): void {
    this.slideId = slideId;
    this.discussion = undefined;
    this.updateComments([], true);
    this.input.value = '';
    this.stopWriting();
    this.close();
  }

  /** The comments on the slide. */
  override open(): void {
    if (this.isOpen) return;
    this.discussion = undefined;
    this.draw();
    super.open();
  }

  discuss(discussion: PeerDiscussion): void {
    this.open();
    this.discussion = { ...discussion };
    this.draw();
    this.awaited += 1;
    publish('more-comment-pa', { slideId: this.slideId, contentId: discussion.contentId });
  }

  /** Whether the comments are such as `discuss` has asked for. */
  takeDiscussion({ comments = [], total }: CommentPage): boolean {
    if (!this.awaited) return false;
    this.awaited -= 1;
    if (this.discussion && !this.awaited) {
      this.discussion.comments = comments;
      this.discussion.onCount(total);
      this.draw();
    }
    return true;
  }

  updateComments(comments: PlayerComment[], hasMore: CommentPage['hasMore']): void {
    this.comments = comments;
    this.hasMore = hasMore;
    this.isWaitingForMore = false;
    this.draw();
  }

  private draw(): void {
    const { discussion, hasMore } = this;
    const comments = discussion ? discussion.comments : this.comments;
    const locals = { i18n, isEmoji, formatDate, isNoMoreComments: !hasMore, peerAuthoring: Boolean(discussion) };
    const list = this.find('#social-view-messages-list') as HTMLElement;
    list.innerHTML = comments ? socialCommentsTemplate({ ...locals, comments }) : '';
  }

  private write(selector: string, value: number): void {
    const place = this.find(selector);
    if (place) place.textContent = String(value);
  }

  private startWriting(): void {
    this.element.classList.add('is-writing');
    this.showCount();
    this.input.focus();
  }

  private stopWriting(): void {
    this.element.classList.remove('is-writing');
    // The keyboard may have moved the page around the player.
    if (document.activeElement === this.input) publish('scroll-to-top');
    this.input.blur();
  }

  private showCount(): void {
    this.write('#social-view-input-slide-count', this.input.value.length);
    this.find('#social-view-input-confirm')?.toggleAttribute('disabled', !this.input.value.trim());
  }

  private send(): void {
    const message = this.input.value.trim();
    this.undo = () => {
      this.input.value = message;
      this.startWriting();
    };
    const { slideId, discussion } = this;
    if (discussion) {
      this.awaited += 1;
      publish('add-comment-pa', { slideId, contentId: discussion.contentId, message });
    } else publish('add-comment', { slideId, message });
    this.input.value = '';
    this.stopWriting();
  }

  private tell(event: 'like-comment' | 'unlike-comment' | 'flag-comment' | 'delete-comment', commentId = ''): void {
    publish(event, { slideId: this.slideId, commentId });
  }

  private like(id?: string): void {
    const comment = this.comments.find((one) => one.id === id);
    if (!comment) return;
    const toggle = () => {
      comment.isLikedByLearner = !comment.isLikedByLearner;
      comment.likes = Math.max(0, (comment.likes ?? 0) + (comment.isLikedByLearner ? 1 : -1));
      this.draw();
    };
    this.tell(comment.isLikedByLearner ? 'unlike-comment' : 'like-comment', id);
    this.undo = toggle;
    toggle();
  }

  private flag(id?: string): void {
    const comment = this.comments.find((one) => one.id === id);
    if (!comment || comment.isFlaggedByLearner) return;
    const mark = (isFlagged: boolean) => {
      comment.isFlaggedByLearner = isFlagged;
      this.draw();
    };
    this.tell('flag-comment', id);
    this.undo = () => mark(false);
    mark(true);
  }

  private loadMore({ scrollTop, clientHeight, scrollHeight }: HTMLElement): void {
    const isNearEnd = scrollTop + clientHeight > scrollHeight - 100;
    if (!isNearEnd || this.discussion || !this.hasMore || this.isWaitingForMore) return;
    this.isWaitingForMore = true;
    publish('more-comment', { slideId: this.slideId });
  }

  private endList(): void {
    this.hasMore = false;
    this.draw();
  }

  private takeBack(failed: string): void {
    this.isWaitingForMore = false;
    this.awaited = Math.max(0, this.awaited - 1);
    if (['getCommentsForSlide', 'deleteComment'].includes(failed)) return;
    this.undo?.();
    this.undo = undefined;
  }
}
