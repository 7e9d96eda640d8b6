/*
 * Holds the state of three dialogs about lesson downloads in a reducer and shares it through a
 * context. A button below the provider opens a dialog, naming the lesson where one is concerned;
 * `CourseDialogs` reads the same context to draw it. Confirming dispatches an offline action to
 * the redux store for the lesson id remembered at opening. Both the buttons and `CourseDialogs`
 * must therefore stand below the same provider.
 */
import { createContext, type ReactNode, useContext, useMemo, useReducer } from 'react';
import { useDispatch } from 'react-redux';
import { type Action, actionCreator } from '@/core/store/actions';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { TrashIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { offlineActions } from '@/playback/offline/actions';
import * as styles from './Course.css';

/** What a row's download button asks first. Only the lessons of a course show it, so it lives with them. */
const initialState = {
  dataDialogOpen: false,
  dataLessonIdToDownload: '',
  onlineContentDialogOpen: false,
  deleteDialogOpen: false,
  lessonIdToDelete: '',
};

/**
 * Read off the initial value, so a field added there is known to the reducer's type at once.
 */
export type CourseDialogsState = typeof initialState;

/**
 * These go to the reducer of the provider, not to the redux store. Opening sets the flag and the
 * id together: `openDeleteDialog('a')` yields `deleteDialogOpen: true` and `lessonIdToDelete:
 * 'a'`. Closing resets the flag alone, so 'a' stays until the next opening overwrites it.
 */
const local = {
  openDeleteDialog: actionCreator('OPEN_DELETE_DIALOG', (lessonIdToDelete: string) => ({
    deleteDialogOpen: true,
    lessonIdToDelete,
  })),
  closeDeleteDialog: actionCreator('CLOSE_DELETE_DIALOG', () => ({ deleteDialogOpen: false })),
  openOnlineContentDialog: actionCreator('OPEN_ONLINE_CONTENT_DIALOG', () => ({ onlineContentDialogOpen: true })),
  closeOnlineContentDialog: actionCreator('CLOSE_ONLINE_CONTENT_DIALOG', () => ({ onlineContentDialogOpen: false })),
  openDataDialog: actionCreator('OPEN_DATA_DIALOG', (dataLessonIdToDownload: string) => ({
    dataDialogOpen: true,
    dataLessonIdToDownload,
  })),
  closeDataDialog: actionCreator('CLOSE_DATA_DIALOG', () => ({ dataDialogOpen: false })),
};

/** Each action carries the fields that it changes. */
const courseDialogsReducer = (state: CourseDialogsState, { payload }: Action<string, Partial<CourseDialogsState>>) => ({
  ...state,
  ...payload,
});

/**
 * Stands in for each handler in the default context value; the casts there give the handlers their
 * real signatures.
 */
const nothing = () => undefined;

/**
 * The default applies where no provider stands above: a reader then finds all dialogs closed and
 * handlers that do nothing, instead of an error.
 */
export const CourseDialogsContext = createContext({
  ...initialState,
  openDeleteDialog: nothing as (lessonId: string) => void,
  closeDeleteDialog: nothing as () => void,
  openOnlineContentDialog: nothing as () => void,
  closeOnlineContentDialog: nothing as () => void,
  openDataDialog: nothing as (lessonId: string) => void,
  closeDataDialog: nothing as () => void,
  handleDeleteLesson: nothing as () => void,
  handleConfirmDataDownload: nothing as () => void,
});

export function CourseDialogsProvider({ children }: { children: ReactNode }) {
  const [state, change] = useReducer(courseDialogsReducer, initialState);
  const dispatch = useDispatch();
  // Rebuilt only when the state or `dispatch` changes, so other renders of the provider do not
  // redraw the context's readers. `state` must stay among the dependencies, because the two
  // handlers at the end read the lesson ids from it; without it they would keep the ids of the
  // first render.
  const value = useMemo(
    () => ({
      ...state,
      openDeleteDialog: (lessonId: string) => change(local.openDeleteDialog(lessonId)),
      closeDeleteDialog: () => change(local.closeDeleteDialog()),
      openOnlineContentDialog: () => change(local.openOnlineContentDialog()),
      closeOnlineContentDialog: () => change(local.closeOnlineContentDialog()),
      openDataDialog: (lessonId: string) => change(local.openDataDialog(lessonId)),
      closeDataDialog: () => change(local.closeDataDialog()),
      // Dispatches and closes in one go, so the delete button can use it directly. The id comes
      // from the state of this render, which the closing does not alter.
      handleDeleteLesson() {
        dispatch(offlineActions.deleteLessonOffline(state.lessonIdToDelete));
        change(local.closeDeleteDialog());
      },
      // Starts the download but leaves the dialog open; closing it is up to the caller. `void`
      // drops what the dispatch returns, to fit the signature in the context.
      handleConfirmDataDownload: () =>
        void dispatch(offlineActions.downloadLessonOffline(state.dataLessonIdToDownload)),
    }),
    [state, dispatch],
  );
  return <CourseDialogsContext value={value}>{children}</CourseDialogsContext>;
}

/** The three dialogs of the download buttons around them. */
export function CourseDialogs() {
  const { t } = useTexts();
  const dialogs = useContext(CourseDialogsContext);
  // Pairs the download with the closing that its handler leaves out. Cancelling calls the closing
  // alone, so no download starts.
  const confirmDownload = () => {
    dialogs.handleConfirmDataDownload();
    dialogs.closeDataDialog();
  };
  // All three are always rendered and their flags decide which is open. The one about online
  // content only informs, so its single button does nothing but close it.
  return (
    <>
      <SmallDialog
        isOpen={dialogs.deleteDialogOpen}
        onClose={dialogs.closeDeleteDialog}
        animationType="fadeIn"
        aria-label={t('dialog.delete-download.delete-message')}
      >
        <IconButton
          type="button"
          variant="transparent"
          size="lg"
          icon={TrashIcon}
          iconColor="text"
          className={styles.remove}
          onClick={dialogs.handleDeleteLesson}
        >
          {t('dialog.delete-download.delete-message')}
        </IconButton>
        <DialogActionButton variant="transparent" onClick={dialogs.closeDeleteDialog}>
          {t('dialog.delete-download.cancel')}
        </DialogActionButton>
      </SmallDialog>
      <SmallDialog
        isOpen={dialogs.onlineContentDialogOpen}
        onClose={dialogs.closeOnlineContentDialog}
        aria-label={t('dialog.online-content.message')}
      >
        <Typography>{t('dialog.online-content.message')}</Typography>
        <DialogActionButton variant="transparent" onClick={dialogs.closeOnlineContentDialog}>
          {t('dialog.online-content.ok')}
        </DialogActionButton>
      </SmallDialog>
      <SmallDialog
        isOpen={dialogs.dataDialogOpen}
        onClose={dialogs.closeDataDialog}
        aria-label={t('dialog.download-warning.data-message')}
      >
        <Typography>{t('dialog.download-warning.data-message')}</Typography>
        <DialogActionButton className={styles.confirm} onClick={confirmDownload}>
          {t('dialog.download-warning.confirm')}
        </DialogActionButton>
        <DialogActionButton variant="transparent" onClick={dialogs.closeDataDialog}>
          {t('dialog.download-warning.cancel')}
        </DialogActionButton>
      </SmallDialog>
    </>
  );
}
