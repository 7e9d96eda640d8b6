/** A comment as the lesson player and the comment screens show it. */
export type PlayerComment = {
  id: string;
  message: string;
  author: string;
  likes: number;
  timestamp: string;
  isFromCurrentLearner: boolean;
  isLikedByLearner: boolean;
  isFlaggedByLearner: boolean;
};

export type SlideComments = {
  /** The slide's id. */
  id: string;
  slideTitle: string;
  /** The pages loaded so far, and the last of them. */
  comments: PlayerComment[];
  currentPage: number;
  totalCount: number;
};

export type SocialLearningState = {
  /** By lesson. */
  lessons: Record<string, { hasUnreadComments: boolean; activeCommentsCount: number }>;
  commentsByLesson: Record<string, SlideComments[]>;
  /** By slide. */
  isLoadingSlideComments: Record<string, boolean>;
};

export const initialSocialLearningState: SocialLearningState = {
  lessons: {},
  commentsByLesson: {},
  isLoadingSlideComments: {},
};

declare module '@/core/store/state' {
  interface RootState {
    social_learning: SocialLearningState;
  }
}
