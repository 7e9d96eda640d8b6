import type { PlayerComment } from '@slides/messages';
import type { Reading } from '@/core/requests/pages';

export const SOCIAL_LEARNING_PAGE_SIZE = 10;

export type SlideComments = {
  /** The slide's id. */
  id: string;
  slideTitle: string;
  comments: PlayerComment[];
  /** Absent as long as only the first page is known. Nobody knows then how many there are. */
  reading?: Reading;
  /** The last page that was asked for did not come. */
  hasFailed?: boolean;
};

export type SocialLearningState = {
  /** By lesson. */
  lessons: Record<string, { hasUnreadComments: boolean; activeCommentsCount: number }>;
  commentsByLesson: Record<string, SlideComments[]>;
  /** The lesson whose comments did not come. */
  failedLessonId?: string;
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
