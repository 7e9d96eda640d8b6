import { endpoints } from '@/core/requests/endpoints';
import { sendDirectly } from '@/core/requests/sendDirectly';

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

/** What learners say about the slides of a lesson. */
export const socialLearningApi = {
  getCommentsForLessonSlide: (lessonId: string, slideId: string, page: number, pageSize: number) =>
    sendDirectly('GET', endpoints.slideComments(lessonId, slideId), { page, pageSize }),
  postComment: (lessonId: string, slideId: string, body: { text: string; commentId?: string }) =>
    sendDirectly('POST', endpoints.slideComments(lessonId, slideId), { commentId: crypto.randomUUID(), ...body }),
  deleteComment: ({ lessonId, slideId, commentId }: CommentIds) =>
    sendDirectly('DELETE', endpoints.slideComment(lessonId, slideId, commentId)),

  addLike: ({ lessonId, slideId, commentId }: CommentIds) =>
    sendDirectly('POST', endpoints.slideCommentLikes(lessonId, slideId, commentId)),
  disLike: ({ lessonId, slideId, commentId }: CommentIds) =>
    sendDirectly('DELETE', endpoints.slideCommentLikes(lessonId, slideId, commentId)),
  addFlag: ({ lessonId, slideId, commentId }: CommentIds) =>
    sendDirectly('POST', endpoints.slideCommentFlags(lessonId, slideId, commentId)),

  getCommentCountForLesson: (lessonId: string) => sendDirectly('GET', endpoints.lessonComments(lessonId)),
  checkIfNewComments: (lessonId: string) => sendDirectly('GET', endpoints.lessonCommentsProgress(lessonId)),
  /** The learner has seen the slide's comments. */
  postProgress: (lessonId: string, slideId: string) =>
    sendDirectly('POST', endpoints.slideCommentsProgress(lessonId, slideId)),
};
