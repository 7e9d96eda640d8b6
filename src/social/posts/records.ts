import type { MediaType, PlanningWindow, Prerequisite, WatchingStatus } from '@/courseware/records';

/** Discussions and assessments are activities of a course in which learners post and answer each other. */
export type PostActivity = {
  id: string;
  courseId: string;
  courseVersionNumber: number;
  title: string;
  description: string;
  /** What a learner has to do to complete it. */
  postRequired: boolean;
  commentRequired: boolean;
  prerequisites?: string[];
  prerequisitesWithTitle: Prerequisite[];
  planning?: PlanningWindow;
  platformsAvailable: string[];
  moduleId?: string;
};

type Contribution = {
  id: string;
  userId: string;
  userFirstName: string;
  userLastName: string;
  userAvatarUrl: string;
  userEmail: string;
  userCustomFields?: string[];
  userIsAdministrator: boolean;
  content: string;
  timestamp: string;
};

export type PostMedia = { location: string; type: MediaType };

/** What a learner writes in a post. */
export type PostContent = { content: string; media: PostMedia[] };

export type Post = Contribution & {
  media: PostMedia[];
  /** Whether the learner is told about answers. */
  watchingStatus: WatchingStatus;
};

export type PostComment = Contribution;

/** Of posts as of comments. */
export const POSTS_PER_PAGE = 20;

/** What is loaded so far, and how much the back end has. */
export type PostsPage<Item = Post> = { items: Item[]; totalCount: number };
