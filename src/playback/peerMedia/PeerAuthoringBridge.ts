/*
 * Answers the events of a lesson's player about shared videos: picking and uploading one, sharing
 * it, listing a slide's videos, and reading or adding comments. `activate` ties the handlers to
 * one lesson; each then calls the device or `PeerAuthoringApi` and replies through `send`.
 * Failures of these calls become messages to the player instead of exceptions, because nobody else
 * waits for the result. After `deactivate`, work under way still runs to its end, but its replies
 * go nowhere.
 */
import {
  createPlayerMessage,
  type HostEvents,
  type PayloadOf,
  type PeerComment,
  type PlayerEvents,
  slidedeckEventPrefix,
} from '@slides/messages';
import { FileSystem } from '@/core/device/fileSystem';
import { takeLatePick } from '@/core/device/latePick';
import { MediaPicker, type MediaSource, type MediaType } from '@/core/device/mediaPicker';
import type { RequestFailure } from '@/core/requests/errors';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import type { IFrameBridge } from '../player/IFrameBridge';
import { listenToPlayer, type PlayerListeners } from '../player/playerEvents';
import { UnsentWords } from '../player/UnsentWords';
import { LaunchComment } from './launchComment';
import { PeerAuthoringApi, type PeerAuthoringComment } from './PeerAuthoringApi';

/** What the player may know of a refused request; nothing, where there was no reply. */
const recordOf = (failure: unknown) => (failure as RequestFailure).errorResponse ?? {};

/** Does for the slides on which learners share videos what a player can't do: it has no device and no back end. */
export class PeerAuthoringBridge {
  private lessonWindow?: Pick<IFrameBridge, 'sendMessage'>;
  private lessonId = '';
  /** Replies don't say to which upload they belong: only the newest one gets any. */
  private uploads = 0;
  /** The video that was shared last. Sent again, it may have arrived the first time, and only the reply was lost. */
  private sharedUrl = '';

  /**
   * An aborted signal stays aborted, so a bridge that was deactivated can't listen again: another
   * lesson needs a new one.
   */
  private readonly closed = new AbortController();

  private readonly handlers: PlayerListeners = {
    UPLOAD_MEDIA_FROM_SOURCE: (payload) => this.upload(payload),
    GET_MEDIA_FOR_SLIDE: (payload) => this.sendMedia(payload),
    POST_MEDIA_FOR_SLIDE: (payload) => this.postMedia(payload),
    'more-comment-pa': (payload) => this.sendComments(payload),
    'add-comment-pa': (payload) => this.addComment(payload),
    UNSET_AUTO_OPEN_COMMENT: () => LaunchComment.unsetAutoOpenComment(),
  };

  activate(channel: Pick<IFrameBridge, 'sendMessage'>, lessonId: string): void {
    // Channel and id are set before listening starts, so that even the first event can be
    // answered.
    this.lessonWindow = channel;
    this.lessonId = lessonId;
    listenToPlayer(lessonId, this.handlers, this.closed.signal);
  }

  deactivate(): void {
    this.closed.abort();
    // Replies that arrive from now on are dropped.
    this.lessonWindow = undefined;
  }

  private send<Name extends keyof HostEvents>(event: Name, ...payload: PayloadOf<HostEvents, Name>): void {
    this.lessonWindow?.sendMessage(createPlayerMessage(event, ...payload));
  }

  private async upload(payload?: PlayerEvents['UPLOAD_MEDIA_FROM_SOURCE']): Promise<void> {
    this.uploads += 1;
    const number = this.uploads;
    // Stands in for `this.send` during this upload. If a second one starts while the first is
    // under way, `uploads` is 2 and the first still holds 1: it goes on, but its replies are
    // dropped.
    const send: typeof this.send = (...message) => void (number === this.uploads && this.send(...message));
    try {
      // Thrown inside the `try`, so that the player hears of this as well.
      if (!payload) throw new Error("Invalid payload for action 'UploadMediaFromSourceAction'");
      const { source = 'library', type = 'video', slideId } = payload;
      // The same text names the place when asking for a video and when looking for one picked
      // earlier, so a late pick returns to its own slide.
      const place = `slide ${slideId}`;
      const request = { source: source as MediaSource, type: type as MediaType, place };
      // What was filmed before the phone ended the app needs no second take.
      const uri = takeLatePick(place) ?? (await MediaPicker.getMediaFromSource(request));
      if (!uri) throw new Error('No uri returned from getMediaFromSource');
      // Read before the preview is sent: a file that can't be opened leads straight to the
      // failure.
      const file = await FileSystem.getFileWithURL(uri);
      send('UPLOAD_MEDIA_FROM_SOURCE_PREVIEW', { uri });
      const fileName = uri.slice(uri.lastIndexOf('/') + 1);
      const { url } = await PeerAuthoringApi.upload({ file, mediaType: 'Video', fileName });
      send('UPLOAD_MEDIA_FROM_SOURCE_SUCCESS', { uri: url });
    } catch (failure) {
      console.error('Error in handleUploadMediaFromSource', failure);
      send('UPLOAD_MEDIA_FROM_SOURCE_FAILURE', { message: (failure as Error).message });
    }
  }

  private async sendMedia(payload?: PlayerEvents['GET_MEDIA_FOR_SLIDE']): Promise<void> {
    if (!payload) return;
    const { lessonId, slideId } = payload;
    try {
      const media = await PeerAuthoringApi.getMedia(lessonId, slideId);
      // Looked up after the reply has come, so a wish that was set or withdrawn meanwhile counts.
      const { openCommentWindow, videoId } = LaunchComment;
      const isWanted = openCommentWindow && LaunchComment.lessonId === lessonId && LaunchComment.slideId === slideId;
      const wanted = isWanted ? { openComment: true, lessonId, slideId, videoId } : { openComment: false };
      // The wish is spread last, on top of the list. Other slides get just `openComment: false`.
      this.send('GET_MEDIA_FOR_SLIDE_SUCCESS', { ...media, ...wanted });
    } catch (failure) {
      this.send('GET_MEDIA_FOR_SLIDE_FAILURE', recordOf(failure));
    }
  }

  private async postMedia(payload: PlayerEvents['POST_MEDIA_FOR_SLIDE']): Promise<void> {
    const { lessonId, slideId, url } = payload;
    // Compared before the new address overwrites the old one. It is remembered even if the request
    // fails, as that is the case it is for.
    const isSentAgain = this.sharedUrl === url;
    this.sharedUrl = url;
    try {
      const { items } = isSentAgain ? await PeerAuthoringApi.getMedia(lessonId, slideId) : { items: [] };
      // A first attempt has an empty list and is posted directly. A repeated one is posted only if
      // this slide doesn't have the address yet, so the same video can still go on another slide.
      const { id } = items.find((item) => item.url === url) ?? (await PeerAuthoringApi.postMedia(payload));
      this.send('POST_MEDIA_FOR_SLIDE_SUCCESS', { ...payload, id });
    } catch (failure) {
      this.send('POST_MEDIA_FOR_SLIDE_FAILURE', recordOf(failure));
    }
  }

  /**
   * The back end's comments carry no likes or flags, so these have fixed values. Whose comment it
   * is gets decided by the user's id, since names may be shared.
   */
  private toPlayerComment = ({ id, comment, userName, userId, createdAt }: PeerAuthoringComment) => ({
    id,
    message: comment,
    author: userName,
    likes: 0,
    timestamp: createdAt,
    isFromCurrentLearner: userId === requestSession.getId(__store.getState()),
    isLikedByLearner: false,
    isFlaggedByLearner: false,
  });

  private async sendComments({ slideId, contentId }: PlayerEvents['more-comment-pa']): Promise<void> {
    try {
      // The event doesn't name the lesson, so the id from `activate` is used. All comments come in
      // one page, hence `hasMore: false` below.
      const { items, totalCount } = await PeerAuthoringApi.getComments({ lessonId: this.lessonId, slideId, contentId });
      const comments = items.map(this.toPlayerComment);
      this.send('subscribe:event:comment-loaded', { contentId, comments, total: totalCount, hasMore: false });
    } catch {
      this.send('subscribe:event:error-sl', { msg: 'getCommentsForSlide', place: contentId });
    }
  }

  private async addComment(payload: PeerComment): Promise<void> {
    const { message, ...ids } = payload;
    const unsentWords = new UnsentWords(this.lessonId);
    try {
      await PeerAuthoringApi.postComment({ ...ids, lessonId: this.lessonId, comment: message });
    } catch {
      this.send('subscribe:event:error-sl', { msg: 'postComment', place: ids.contentId });
      // A comment that wasn't stored is neither confirmed nor marked as taken.
      return;
    }
    unsentWords.taken(ids.contentId, message);
    this.send('COMMENT_ADDED', { type: `${slidedeckEventPrefix(this.lessonId)}:add-comment-pa`, payload });
    // Loads the list anew, with what others have added meanwhile. If this fails, the confirmation
    // stands, and the player gets the error of loading, not of posting.
    await this.sendComments(payload);
  }
}
