/** What the back end assigns to a learner. Records stay as they come; only the fields that the app reads are named. */

/** What a record of a mixed list is: its `typeName`. */
export enum CoursewareEntityType {
  COLLECTION = 'CourseCollection',
  COURSE = 'Course',
  COURSE_SUMMARY = 'CourseSummary',
  LESSON = 'Lesson',
  LESSON_SUMMARY = 'LessonSummary',
  DOCUMENT = 'BriefcaseDocument',
  PLAYLIST = 'Playlist',
  PLAYLIST_SUMMARY = 'PlaylistSummary',
  CONFERENCE = 'Conference',
}

export enum MediaType {
  IMAGE = 'Image',
  VIDEO = 'Video',
  RAW = 'Raw',
  NOT_SPECIFIED = 'NotSpecified',
}

/** Whether a learner is told about answers to a post. */
export enum WatchingStatus {
  NOT_SPECIFIED = 'NotSpecified',
  WATCHING = 'Watching',
  NOT_WATCHING = 'NotWatching',
}

export enum DueDateType {
  NotSpecified = 'not-specified',
  DueBy = 'due-by',
  NoDueDate = 'no-due-date',
}

/** From when to when an item is available. */
export type PlanningWindow = { startDateTime?: string; endDateTime?: string };

export type MandatoryInfo = { enabled: boolean; type: DueDateType; date?: string };

/** A lesson or course that has to be completed first. */
export type Prerequisite = { id: string; title: string };

/** A course as a collection or a playlist lists it. */
export type CourseSummary = {
  typeName: 'CourseSummary';
  courseId: string;
  title: string;
  description: string;
  versionNumber: number;
  prerequisites?: Prerequisite[];
  planning?: PlanningWindow;
  mandatory?: MandatoryInfo;
  publishedAt?: string;
  percentageRequired: number;
  brandingImage?: string;
  libraryImage?: string;
  isSponsored: boolean;
  logo?: string;
  logoBackgroundColor?: string;
  /** The sequential playlists that hold it. */
  sequentialPlaylists: string[];
  lessons?: { isPublished: boolean }[];
};

export type CoursewareColors = { text?: string; background?: string };

/** One entry of an unlock action: an item whose prerequisites were looked through. */
export type UnlockPayloadItem = {
  id: string;
  title: string;
  unlocked: boolean;
  wasUnlocked?: boolean;
  courseVersionNumber?: number;
};

/** What the chip on an item says. */
export type CoursewareStatus = {
  id: 'locked' | 'platform-disabled' | 'complete' | 'required' | 'new' | 'in-progress' | 'active';
  text: string;
  /** The playlists that hold a course locked. */
  lockedByPlaylists?: string[];
};
