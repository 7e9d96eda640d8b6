/*
 * Sends the requests with which learners share videos on a slide and comment on them. Ids go into
 * the path and the remaining fields become the data, which is why the adding methods split their
 * argument. Replies are typed by the caller's claim and aren't checked here. Uploading a file
 * takes a separate way, with the session's token handed over explicitly.
 */
import type { PeerMediaItem } from '@slides/messages';
import type { RequestData } from '@/core/requests/encoding';
import { endpoints, type Path } from '@/core/requests/endpoints';
import type { HttpMethod } from '@/core/requests/httpClient';
import { type MediaUpload, mediaUpload } from '@/core/requests/mediaUpload';
import { requestSession } from '@/core/requests/requestSession';
import { sendDirectly } from '@/core/requests/sendDirectly';
import { __store } from '@/core/store/createAppStore';

type SlideIds = { lessonId: string; slideId: string };
type ContentIds = SlideIds & { contentId: string };
type PeerMediaPage = { totalCount: number; items: PeerMediaItem[] };

export type PeerAuthoringComment = {
  id: string;
  comment: string;
  userName: string;
  userId: string;
  createdAt: string;
};

declare module '@/core/requests/endpoints' {
  interface Replies {
    /** A list when it is read, and an id when something is added. */
    peerMedia: PeerMediaPage | { id: string };
    /**
     * Adding a comment is answered with an empty object, so its id isn't known from the reply.
     */
    peerMediaComments: { totalCount: number; items: PeerAuthoringComment[] } | Record<string, never>;
  }
}

/** Nobody shares more on one slide. */
const everything = { pageSize: 1000 };

/**
 * Read from the store at the moment of an upload, so a token that has changed meanwhile is picked
 * up.
 */
const token = () => requestSession.getToken(__store.getState());

/** The paths answer reading and adding differently. */
const send = <Reply>(method: HttpMethod, path: Path, data: RequestData) =>
  sendDirectly(method, path, data) as Promise<Reply>;

/** The videos that learners share on a slide, and what others say about them. */
export const PeerAuthoringApi = {
  // Asks for a single page large enough to hold everything; no caller has to turn pages.
  getMedia: (lessonId: string, slideId: string) =>
    send<PeerMediaPage>('GET', endpoints.peerMedia(lessonId, slideId), everything),

  postMedia: ({ lessonId, slideId, ...media }: SlideIds & { url: string; title: string }) =>
    send<{ id: string }>('POST', endpoints.peerMedia(lessonId, slideId), media),

  getComments: ({ lessonId, slideId, contentId }: ContentIds) =>
    send<{ totalCount: number; items: PeerAuthoringComment[] }>(
      'GET',
      endpoints.peerMediaComments(lessonId, slideId, contentId),
      everything,
    ),

  // `rest` holds just the comment. Without a named reply type the promise is of `unknown`: there
  // is nothing in it to use.
  postComment: ({ lessonId, slideId, contentId, ...rest }: ContentIds & { comment: string }) =>
    send('POST', endpoints.peerMediaComments(lessonId, slideId, contentId), rest),

  upload: (upload: MediaUpload) => mediaUpload(token(), upload),
};
