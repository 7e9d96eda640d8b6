import { actionCreator } from '@/core/store/actions';
import type { UnlockPayloadItem } from '../records';

enum DocumentActionType {
  UPDATE_OPEN_DOCUMENT = 'UPDATE_OPEN_DOCUMENT',
  UPDATE_DOCUMENTS_UNLOCK = 'UPDATE_DOCUMENTS_UNLOCK',
}

export const documentActions = {
  openDocument: actionCreator(DocumentActionType.UPDATE_OPEN_DOCUMENT, (courseId: string, documentId: string) => ({
    courseId,
    documentId,
  })),
  /** Unlike the unlocks of lessons and courses, the payload holds the list in a field `payload`. */
  updateDocumentsUnlock: actionCreator(DocumentActionType.UPDATE_DOCUMENTS_UNLOCK, (items: UnlockPayloadItem[]) => ({
    payload: items,
  })),
};
