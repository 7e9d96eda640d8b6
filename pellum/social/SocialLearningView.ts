import type { CommentPage, HostEvents, PlayerComment } from '@slides/messages';
import { playerBus, publish } from '../host';
import { i18n } from '../phrases/PlayerI18n';
import { Panel } from '../shell/Panel';
import type { PeerDiscussion } from '../slide/SlideView';
import { unsentWords } from '../unsentWords';
import {
  type CommentDate,
  commentItemsTemplate,
  commentsEndTemplate,
  commentsLoadingTemplate,
  socialCommentsTemplate,
} from './templates';

const longestComment = 500;

/** Pictures alone are shown large. */
const isEmoji = (message: string) =>
  /^(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|\p{Regional_Indicator}|\u200D|\uFE0F|\s)+$/u.test(message);

const formatDate: CommentDate = (timestamp) => {
  const date = new Date(timestamp);
  const { lang } = document.documentElement;
  const part = (options: Intl.DateTimeFormatOptions) => date.toLocaleDateString(lang, options);
  const minutes = String(date.getMinutes()).padStart(2, '0');
  // These write the day after its month.
  const isMonthFirst = /^(ja|ko|zh)/.test(lang);
  return {
    day: isMonthFirst
      ? part({ month: 'short', day: 'numeric', weekday: 'short' })
      : `${part({ weekday: 'short' })}, ${String(date.getDate()).padStart(2, '0')} ${part({ month: 'short' })}`,
    time: `${date.getHours() % 12 || 12}:${minutes}`,
  };
};

/** Comments before the host has answered. In a preview no host does: there are none. */
const unanswered = (): PlayerComment[] | undefined => (globalThis.__ ? undefined : []);

const isUnchanged = (one: PlayerComment, other?: PlayerComment) => JSON.stringify(one) === JSON.stringify(other);

/** Whether a list begins with all that is there, and goes on. */
const continues = (drawn: PlayerComment[], comments: PlayerComment[]) =>
  comments.length > drawn.length && drawn.every((comment, i) => isUnchanged(comment, comments[i]));

/** What learners say about the slide on screen. */
export class SocialLearningView extends Panel {
  protected override readonly isForWriting = true;
  slideId = '';
  /** Nothing until the host has answered. */
  private comments?: PlayerComment[];
  private hasMore = false;
  /** The comments on the slide as they show: a further page is added to them. */
  private drawn: PlayerComment[] = [];
  private isWaiting = false;
  /** While it is there, the panel shows what learners say about the work of one of them. */
  private discussion?: PeerDiscussion & { comments?: PlayerComment[] };
  /**
   * Older hosts don't say which request they answer. This counts the open requests for comments on learners' work: the
   * next replies are theirs.
   */
  private awaited = 0;
  /** By video: called with the number of its comments. */
  private readonly counters = new Map<string, PeerDiscussion['onCount']>();
  /** The newest comment of the learner's on each slide or video, until the host lists it. */
  private readonly sent = new Map<string, { message: string; known?: string[]; state: 'sending' | 'failed' }>();

  constructor(element: HTMLElement) {
    super(element);
    this.input.maxLength = longestComment;
    this.write('#social-view-input-limit', longestComment);
    this.onTap('#social-view-start', () => this.startWriting());
    this.onTap('#social-view-input-cancel', () => (this.isWriting ? this.stopWriting() : this.close()));
    this.onTap('#social-view-input-confirm', () => this.send());
    this.onTap('#social-view-retry', () => this.ask());
    this.onTap('.comment-message', (message) => message.closest('.comment')?.classList.add('has-actions'));
    this.onTap('.comment-cancel', (button) => button.closest('.comment')?.classList.remove('has-actions'));
    this.onTap('.comment-like', ({ dataset }) => this.like(dataset.id));
    this.onTap('.comment-flag', ({ dataset }) => this.flag(dataset.id));
    this.onTap('.comment-delete', (button) => this.remove(button as HTMLButtonElement));
    this.onEvent('input', '#social-view-input-text', () => {
      this.showCount();
      unsentWords.write(this.subject, this.input.value || undefined);
    });
    this.onEvent('scroll', '#social-view-messages', () => this.loadMore());
    this.closeOnEscape();
    window.addEventListener('resize', () => this.restOthers(), { signal: this.gone });
    playerBus.on('subscribe:event:nomore-comments', () => this.endList(), this.gone);
    playerBus.on('subscribe:event:error-sl', (failure) => this.onFailure(failure), this.gone);
  }

  /** On phones it leaves only the header in view; on wider screens it stands beside the slide. */
  protected override covers(other: HTMLElement): boolean {
    return other.id !== 'lesson-header' && matchMedia('(max-width: 768px)').matches;
  }

  private get input(): HTMLTextAreaElement {
    return this.find('#social-view-input-text') as HTMLTextAreaElement;
  }

  private get isWriting(): boolean {
    return this.element.classList.contains('is-writing');
  }

  private get subject(): string {
    return this.discussion?.contentId ?? this.slideId;
  }

  private turnTo(slideId: string, discussion?: PeerDiscussion): void {
    this.slideId = slideId;
    this.discussion = discussion && { ...discussion, comments: unanswered() };
    this.input.value = unsentWords.read(this.subject) ?? '';
    this.showFailure(false);
    this.draw();
  }

  /** Another slide has other comments. What the learner has opened for this one, perhaps before it came, stays open. */
  setSlide(slideId: string): void {
    if (slideId !== this.slideId || this.discussion) {
      this.stopWriting();
      this.close();
    }
    this.comments = unanswered();
    this.hasMore = false;
    this.isWaiting = true;
    this.turnTo(slideId);
  }

  /** The comments on the slide. */
  override open(): void {
    if (this.isOpen) return;
    this.turnTo(this.slideId);
    super.open();
    if (this.sent.get(this.subject)?.state === 'failed') this.takeBack();
    else if (!this.comments && !this.isWaiting) this.ask();
    else this.loadMore();
  }

  discuss(discussion: PeerDiscussion): void {
    this.counters.set(discussion.contentId, discussion.onCount);
    this.open();
    this.turnTo(this.slideId, discussion);
    this.ask();
  }

  private ask(): void {
    const { slideId, discussion } = this;
    this.showFailure(false);
    if (discussion) {
      this.awaited += 1;
      publish('more-comment-pa', { slideId, contentId: discussion.contentId });
    } else {
      this.isWaiting = true;
      publish('more-comment', { slideId });
    }
  }

  /** Takes the comments if they answer a request about learners' work, and says whether they do. */
  takeDiscussion({ contentId, comments = [], total }: CommentPage): boolean {
    if (!this.awaited && !contentId) return false;
    this.awaited = Math.max(0, this.awaited - 1);
    const { discussion } = this;
    const subject = contentId ?? (this.awaited ? undefined : discussion?.contentId);
    if (subject) this.counters.get(subject)?.(total);
    if (discussion && discussion.contentId === subject) {
      discussion.comments = comments;
      this.show(comments);
    }
    return true;
  }

  updateComments(comments: PlayerComment[], hasMore: CommentPage['hasMore']): void {
    this.comments = comments;
    this.hasMore = hasMore;
    this.isWaiting = false;
    if (this.discussion) return;
    this.show(comments);
    this.loadMore();
  }

  private show(comments: PlayerComment[]): void {
    this.showFailure(false);
    this.draw();
    const sent = this.sent.get(this.subject);
    if (!sent) return;
    // Sent for the second time, it may have been there before. The back end may also have changed its words.
    const isSent = ({ isFromCurrentLearner, id, message }: PlayerComment) =>
      isFromCurrentLearner && (message === sent.message || sent.known?.includes(id) === false);
    if (comments.some(isSent)) this.endWriting();
  }

  private draw(): void {
    const { discussion, hasMore } = this;
    const comments = discussion ? discussion.comments : this.comments;
    const locals = { i18n, isEmoji, formatDate, isNoMoreComments: !hasMore, peerAuthoring: Boolean(discussion) };
    const list = this.find('#social-view-messages-list') as HTMLElement;
    const drawn = this.drawn;
    this.drawn = comments && !discussion ? comments.map((comment) => ({ ...comment })) : [];
    if (comments && drawn.length && !discussion && continues(drawn, comments)) {
      list
        .querySelector('.comments')
        ?.insertAdjacentHTML('beforeend', commentItemsTemplate({ ...locals, comments }, drawn.length));
      const end = list.querySelector('.comments-end');
      if (end) end.outerHTML = commentsEndTemplate({ ...locals, comments });
      return;
    }
    const focused = list.contains(document.activeElement) ? (document.activeElement as HTMLElement) : undefined;
    list.innerHTML = comments ? socialCommentsTemplate({ ...locals, comments }) : commentsLoadingTemplate();
    if (!focused) return;
    const isSame = ({ className, dataset }: HTMLElement) =>
      className === focused.className && dataset.id === focused.dataset.id;
    const again = [...list.querySelectorAll('button')].find(isSame) ?? this.find('#social-view-start');
    again?.focus({ preventScroll: true });
  }

  private write(selector: string, value: number): void {
    const place = this.find(selector);
    if (place) place.textContent = String(value);
  }

  private showFailure(hasFailed: boolean, canRetry = false): void {
    const [failure, retry] = [this.find('#social-view-failure'), this.find('#social-view-retry')];
    if (failure) failure.hidden = !hasFailed;
    if (retry) retry.hidden = !canRetry;
    this.element.classList.toggle('has-failed', canRetry);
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
    // Nothing can be changed or sent again while it is on its way.
    const isSending = this.sent.get(this.subject)?.state === 'sending';
    this.input.readOnly = isSending;
    this.element.classList.toggle('is-sending', isSending);
    this.write('#social-view-input-slide-count', this.input.value.length);
    this.find('#social-view-input-confirm')?.toggleAttribute('disabled', isSending || !this.input.value.trim());
  }

  /** The words stay in the field until the back end has taken them. */
  private send(): void {
    const { slideId, discussion, subject } = this;
    const message = this.input.value.trim();
    const known = (discussion ? discussion.comments : this.comments)?.map(({ id }) => id);
    this.sent.set(subject, { message, known, state: 'sending' });
    this.showFailure(false);
    this.showCount();
    if (discussion) {
      this.awaited += 1;
      publish('add-comment-pa', { slideId, contentId: discussion.contentId, message });
    } else publish('add-comment', { slideId, message });
    if (!globalThis.__) this.endWriting();
  }

  private endWriting(): void {
    this.sent.delete(this.subject);
    this.input.value = '';
    unsentWords.write(this.subject);
    this.showCount();
    this.stopWriting();
  }

  private takeBack(): void {
    this.sent.delete(this.subject);
    this.startWriting();
    this.showFailure(true);
  }

  private tell(event: 'like-comment' | 'unlike-comment' | 'flag-comment' | 'delete-comment', commentId: string): void {
    this.showFailure(false);
    publish(event, { slideId: this.slideId, commentId });
  }

  private remove(button: HTMLButtonElement): void {
    button.disabled = true;
    this.tell('delete-comment', button.dataset.id ?? '');
  }

  /** Shown at once. When the back end refuses, the host sends the list as it was. */
  private like(id?: string): void {
    const comment = this.comments?.find((one) => one.id === id);
    if (!comment) return;
    this.tell(comment.isLikedByLearner ? 'unlike-comment' : 'like-comment', comment.id);
    comment.isLikedByLearner = !comment.isLikedByLearner;
    comment.likes = Math.max(0, (comment.likes ?? 0) + (comment.isLikedByLearner ? 1 : -1));
    this.draw();
  }

  private flag(id?: string): void {
    const comment = this.comments?.find((one) => one.id === id);
    if (!comment || comment.isFlaggedByLearner) return;
    this.tell('flag-comment', comment.id);
    comment.isFlaggedByLearner = true;
    this.draw();
  }

  /** Near the end of the list, or when it does not fill the panel. */
  private loadMore(): void {
    const { scrollTop, clientHeight, scrollHeight } = this.find('#social-view-messages') as HTMLElement;
    const isNearEnd = scrollTop + clientHeight > scrollHeight - 100;
    if (this.isOpen && isNearEnd && !this.discussion && this.hasMore && !this.isWaiting) this.ask();
  }

  private endList(): void {
    this.hasMore = false;
    this.draw();
  }

  private onFailure({ msg: operation, place = this.subject }: HostEvents['subscribe:event:error-sl']): void {
    const isLoad = operation === 'getCommentsForSlide';
    // Nobody can like, report or delete comments on learners' work.
    if (isLoad || operation === 'postComment') this.awaited = Math.max(0, this.awaited - 1);
    const sent = this.sent.get(place);
    if (sent && operation === 'postComment') sent.state = 'failed';
    // The learner reads it when they come back to that slide.
    if (place !== this.subject) return;
    this.draw();
    this.showFailure(true, isLoad);
    if (isLoad) {
      this.isWaiting = false;
      // Perhaps the comment was taken, and only the list with it did not come.
      if (this.sent.has(this.subject)) this.stopWriting();
    }
    if (sent?.state === 'failed' && this.isOpen) this.takeBack();
  }
}
