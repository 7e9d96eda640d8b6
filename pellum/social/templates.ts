/*
 * Builds the HTML of the comments panel: its frame, and the list inside it. socialCommentsTemplate
 * draws a whole list, while commentItemsTemplate and commentsEndTemplate also serve alone, when a
 * further page is added to a list that is already drawn. The view finds its elements by the ids
 * and classes written here, and a comment by its data-id, so these must change in both places
 * together.
 */
import type { Translate } from '@slides/markup/locals';
import { attributes, escaped, type Markup, markup, trusted } from '@slides/markup/markup';
import type { PlayerComment } from '@slides/messages';
import { icon } from '../shell/templates';

/**
 * Starts closed: inert keeps focus and clicks out. The limit is empty because the view writes it
 * in, and the send button stays disabled until the field holds more than spaces.
 */
export const socialViewTemplate = ({ i18n }: { i18n: Translate }) => markup`
  <div id="social-view" role="dialog" aria-label="${escaped(i18n('social.have-your-say'))}" aria-hidden="true" inert>
    <button id="social-view-input-cancel" aria-label="${escaped(i18n('menu.cancel'))}">${icon('close')}</button>
    <div id="social-view-failure" role="alert" hidden>
      ${escaped(i18n('social.failed'))}
      <button id="social-view-retry" class="btn btn-solid">${escaped(i18n('social.try-again'))}</button>
    </div>
    <div id="social-view-input">
      <textarea id="social-view-input-text" dir="auto" aria-labelledby="social-view-input-title"></textarea>
      <div id="social-view-input-toolbar">
        <div id="social-view-input-status">
          <span dir="ltr"><span id="social-view-input-slide-count">0</span> / <span id="social-view-input-limit"></span></span>
          <button id="social-view-input-confirm" class="btn btn-primary" disabled>${trusted(i18n('buttons.send'))}</button>
        </div>
        <label id="social-view-input-title" for="social-view-input-text">
          ${escaped(i18n('social.have-your-say'))}
        </label>
      </div>
    </div>
    <div id="social-view-messages">
      <div id="social-view-messages-list"></div>
      <div id="social-view-input-start">
        <button id="social-view-start" class="btn btn-primary btn-block">${trusted(i18n('social.have-your-say'))}</button>
      </div>
    </div>
  </div>`;

/** When a comment was written, as its heading says it. */
export type CommentDate = (timestamp: number) => { day: string; time: string };

interface CommentsLocals {
  /**
   * Newest first. In the other order the time since the last heading would be negative, and only
   * the first comment would get one.
   */
  comments: PlayerComment[];
  i18n: Translate;
  isEmoji: (message: string) => boolean;
  isNoMoreComments: boolean;
  formatDate: CommentDate;
  /** Comments on something that a learner made: they can only be read. */
  peerAuthoring?: boolean;
}

/** Comments that follow each other within this time stand under one heading. */
const headingSpan = 5 * 60 * 1000;

/** Only the first comments come in one after the other. */
const delayed = 5;

/**
 * The view reads data-id to know which comment to delete or report. The cancel button needs none,
 * as the view looks for the .comment around it.
 */
function actions({ id, isFromCurrentLearner, isFlaggedByLearner }: PlayerComment, i18n: Translate): Markup {
  const remove = markup`
    <button class="comment-action comment-delete" data-id="${escaped(id)}">${escaped(i18n('social.delete'))}</button>`;
  // The button stays after a report and only its words change; the view ignores further taps on
  // it.
  const report = markup`
    <button class="comment-action comment-flag" data-id="${escaped(id)}">
      ${icon('flag')} ${escaped(i18n(isFlaggedByLearner ? 'social.reported' : 'social.report'))}
    </button>`;
  const close = attributes({ class: 'comment-action comment-cancel', 'aria-label': i18n('menu.cancel') });
  return markup`
    <div class="comment-actions">
      ${isFromCurrentLearner ? remove : report}
      <button${close}>${icon('close')}</button>
    </div>`;
}

function commentItem(comment: PlayerComment, i: number, locals: CommentsLocals): Markup {
  const { id, message, author, likes = 0, isFromCurrentLearner, isLikedByLearner, isFlaggedByLearner } = comment;
  const { i18n, isEmoji, peerAuthoring } = locals;
  // The first comment waits 100 ms, the fifth 500 ms, and from the sixth on there is no delay. The
  // index is the place in the whole list, so a further page doesn't begin again at 100 ms.
  const item = attributes({
    class: [
      'comment',
      isFromCurrentLearner ? 'pull-right is-learner' : 'pull-left',
      likes > 0 ? 'has-likes' : 'no-likes',
      isLikedByLearner && 'is-learner-liked',
      isFlaggedByLearner && 'is-learner-flagged',
    ],
    style: i < delayed ? { 'transition-delay': `${100 * (i + 1)}ms` } : undefined,
  });
  const heart = attributes({
    class: 'comment-action comment-like',
    'data-id': id,
    'aria-label': `${i18n('social.like')}: ${likes}`,
    'aria-pressed': String(isLikedByLearner),
  });
  const like = markup`
    <button${heart}>
      ${icon('heart')} ${escaped(likes)}
    </button>`;
  return markup`
    <li${item}>
      <div class="comment-label">${!isFromCurrentLearner && escaped(author)}&ensp;${!peerAuthoring && like}</div>
      ${!peerAuthoring && actions(comment, i18n)}
      <div class="comment-message" dir="auto">
        ${isEmoji(message) ? markup`<span class="emoji">${escaped(message)}</span>` : escaped(message)}
      </div>
    </li>`;
}

const loader = markup`<img src="img/templates/loader-light.gif" width="32" alt="">`;

/**
 * Shares its class with the closing words, so that the view can find whichever of the two is there
 * and replace it when a further page comes.
 */
export const commentsLoadingTemplate = () => markup`<p class="comments-end">${loader}</p>`;

function headingItem(timestamp: number, formatDate: CommentDate): Markup {
  const { day, time } = formatDate(timestamp);
  return markup`<li class="comment-time"><strong>${escaped(day)}</strong> ${escaped(time)}</li>`;
}

/** The comments from a place on, with the headings that stand among them. */
export function commentItemsTemplate(locals: CommentsLocals, from = 0): Markup {
  // Further from any time than the span, so the first comment gets a heading.
  let headed = Number.POSITIVE_INFINITY;
  // Goes through the comments before `from` too, though they are not drawn: the first new one may
  // still belong under a heading that is already on the page.
  const items = locals.comments.map((comment, i) => {
    const timestamp = Date.parse(comment.timestamp);
    // Measured from the comment that has the heading, not from the one just before. With comments
    // at minutes 60, 57 and 54, the last gets a new heading: 6 minutes from 60, though only 3 from
    // 57. Exactly 5 minutes apart still share one. A date that can't be parsed gives NaN, and so
    // no heading.
    const needsHeading = headed - timestamp > headingSpan;
    if (needsHeading) headed = timestamp;
    if (i < from) return false;
    return markup`${needsHeading && headingItem(timestamp, locals.formatDate)}${commentItem(comment, i, locals)}`;
  });
  return markup`${items}`;
}

export const commentsEndTemplate = ({ i18n, isNoMoreComments }: CommentsLocals): Markup =>
  isNoMoreComments
    ? markup`<p class="comments-end">${escaped(i18n('social.thats-all'))}</p>`
    : commentsLoadingTemplate();

export function socialCommentsTemplate(locals: CommentsLocals): Markup {
  const { comments, i18n, peerAuthoring } = locals;
  // There is no list element in this case, so the first comments to arrive need a full draw.
  if (!comments.length) return markup`<p id="social-view-no-comments">${escaped(i18n('social.be-first'))}</p>`;
  return markup`<ul class="comments">${commentItemsTemplate(locals)}</ul>${!peerAuthoring && commentsEndTemplate(locals)}`;
}
