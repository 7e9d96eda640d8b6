import { appConfig } from '@/core/config/appConfig';
import type { RequestData } from '@/core/requests/encoding';
import { endpoints, type Path } from '@/core/requests/endpoints';
import { type HttpMethod, httpFetch } from '@/core/requests/httpClient';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';

export type CommentIds = { lessonId: string; slideId: string; commentId: string };

export type SocialLearningApiComment = {
  /** Chosen by the device that posted it. */
  commentId: string;
  text: string;
  /** With the full name. */
  user: { id: string; name?: string | null; email?: string | null };
  /** One entry for each learner. */
  likes: { userId: string }[];
  flags: { userId: string }[];
  created: string;
};

type CommentedSlide = { slideId: string; slideTitle: string; comments: SocialLearningApiComment[] };

declare module '@/core/requests/endpoints' {
  interface Replies {
    /** Only slides with comments, each with its first page. */
    lessonComments: { activeCommentsCount: number; slides: CommentedSlide[] };
    /** What is posted is answered with an empty record. */
    slideComments: { items?: SocialLearningApiComment[]; totalCount?: number };
    lessonCommentsProgress: { hasUnreadComments: boolean };
  }
}

const send = <Reply>(method: HttpMethod, path: Path<Reply>, data?: RequestData) =>
  httpFetch<Reply>(method, `${appConfig.QUOBB_API}/${path}`, requestSession.getToken(__store.getState()), data);

/** What learners say about the slides of a lesson. */
export const socialLearningApi = {
  getCommentsForLessonSlide: (lessonId: string, slideId: string, page: number, pageSize: number) =>
    send('GET', endpoints.slideComments(lessonId, slideId), { page, pageSize }),
  postComment: (lessonId: string, slideId: string, body: { text: string; commentId?: string }) =>
    send('POST', endpoints.slideComments(lessonId, slideId), { commentId: crypto.randomUUID(), ...body }),
  deleteComment: ({ lessonId, slideId, commentId }: CommentIds) =>
    send('DELETE', endpoints.slideComment(lessonId, slideId, commentId)),

  addLike: ({ lessonId, slideId, commentId }: CommentIds) =>
    send('POST', endpoints.slideCommentLikes(lessonId, slideId, commentId)),
  disLike: ({ lessonId, slideId, commentId }: CommentIds) =>
    send('DELETE', endpoints.slideCommentLikes(lessonId, slideId, commentId)),
  addFlag: ({ lessonId, slideId, commentId }: CommentIds) =>
    send('POST', endpoints.slideCommentFlags(lessonId, slideId, commentId)),

  getCommentCountForLesson: (lessonId: string) => send('GET', endpoints.lessonComments(lessonId)),
  checkIfNewComments: (lessonId: string) => send('GET', endpoints.lessonCommentsProgress(lessonId)),
  /** The learner has seen the slide's comments. */
  postProgress: (lessonId: string, slideId: string) => send('POST', endpoints.slideCommentsProgress(lessonId, slideId)),
};
