import type { CoursewareEntityType } from '../records';

/** A file that belongs to a course. */
export type BriefcaseDocument = {
  typeName: `${CoursewareEntityType.DOCUMENT}`;
  id: string;
  courseId: string;
  title: string;
  description: string;
  file: string;
  /** The lessons that have to be completed first. */
  prerequisites?: string[];
};

export type DocumentProgress = { briefcaseDocumentId: string; unlocked: boolean; opened: boolean };

export type DocumentsState = {
  documents: Record<string, BriefcaseDocument>;
  documentsProgress: Record<string, DocumentProgress>;
};

export const initialDocumentsState: DocumentsState = { documents: {}, documentsProgress: {} };

declare module '@/courseware/state' {
  interface CoursewareState {
    documents: DocumentsState;
  }
}
