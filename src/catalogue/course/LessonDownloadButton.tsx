/*
 * Shows a lesson's download state as an icon button and decides what a press does. The offline
 * status and `downloadAvailable` are reduced to one state, which picks the label and the icon. A
 * press either dispatches the download or opens one of the dialogs from `CourseDialogsContext`,
 * which then takes over. The icon passes through `useShownState`, so it can lag behind the label
 * for a moment when a download finishes.
 */
import { useContext, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isCellularConnection, isWifiConnection } from '@/core/device/network';
import { platform } from '@/core/device/platform';
import type { RootState } from '@/core/store/state';
import { formatPercent } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import type { OfflineLessonStatus } from '@/courseware/offline/state';
import { Button } from '@/design/controls/Button';
import { DownloadIcon } from '@/design/icons/icons';
import { colors } from '@/design/theme/colors';
import type { ColorName } from '@/design/theme/palettes';
import { offlineActions } from '@/playback/offline/actions';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './Course.css';
import { CourseDialogsContext } from './CourseDialogs';

/**
 * The first three follow from the offline status. `DISABLED` does not: it replaces any of them
 * when the lesson is not available for download.
 */
export enum LessonDownloadState {
  DOWNLOADABLE = 'DOWNLOADABLE',
  DOWNLOADING = 'DOWNLOADING',
  DOWNLOADED = 'DOWNLOADED',
  DISABLED = 'DISABLED',
}

const { DOWNLOADABLE, DOWNLOADING, DOWNLOADED, DISABLED } = LessonDownloadState;

/** A finished download shows its full ring for a moment. */
const RING_STAYS = 1000;

/**
 * Follows `status` directly, except that `DOWNLOADED` arrives a second late. The initial state is
 * taken as it is, so a lesson that was already stored at mount shows its finished icon without the
 * wait.
 */
function useShownState(status: LessonDownloadState) {
  const [shown, setShown] = useState(status);
  useEffect(() => {
    if (status !== DOWNLOADED) {
      setShown(status);
      return;
    }
    const timer = setTimeout(() => setShown(status), RING_STAYS);
    // Cancels the wait when the status changes or the icon unmounts. Otherwise a lesson removed
    // within that second would flip back to the finished icon.
    return () => clearTimeout(timer);
  }, [status]);
  return shown;
}

/**
 * States without an entry fall back to the 'text' colour.
 */
const signColors: Partial<Record<LessonDownloadState, ColorName>> = { [DOWNLOADED]: 'mediumGreen', [DISABLED]: 'grey' };

/** Its colours stay the same at night, and so does the disc that it lies on. */
const DownloadProgressRing = ({ percentage }: { percentage: number }) => (
  <svg viewBox="0 0 100 100" className={styles.ring} aria-hidden="true">
    <circle cx={50} cy={50} r={65} fill="#fff" />
    <g fill="none" strokeWidth={5} transform="rotate(-90 50 50)">
      <circle cx={50} cy={50} r={47} stroke="#D7DFE7" />
      <circle cx={50} cy={50} r={47} stroke="#1D2D43" pathLength={100} strokeDasharray={`${percentage} 100`} />
    </g>
    <path d="M32 32 68 68M68 32 32 68" stroke={colors.navy} strokeWidth={9} strokeLinecap="round" />
  </svg>
);

/**
 * `percentage` runs from 0 to 100. The ring's `pathLength` is set to 100, so 40 draws 40
 * hundredths of the circle, beginning at the top because the group is turned by -90 degrees.
 */
type StatusIconProps = { percentage: number; status: LessonDownloadState };

export function LessonDownloadStatusIcon({ percentage, status }: StatusIconProps) {
  // The ring depends on the delayed state but takes the current percentage, so during the extra
  // second it stands at 100.
  const shown = useShownState(status);
  return (
    <span className={styles.downloadIcon}>
      {shown === DOWNLOADING ? (
        <DownloadProgressRing percentage={percentage} />
      ) : (
        <DownloadIcon size="md" color={signColors[shown] ?? 'text'} />
      )}
    </span>
  );
}

/** Above this a download over the learner's data plan is asked for first. */
const SMALL_LESSON = 50_000_000;

type LessonDownloadButtonProps = {
  lessonId: string;
  downloadAvailable: boolean;
  /**
   * In bytes. A missing size is treated as a large one.
   */
  fileSize?: number;
  isOnline: boolean;
  offlineDownloadStatus?: OfflineLessonStatus;
};

/**
 * Only devices store lessons, where the organisation allows it and while there is a connection. What was stored before it
 * was forbidden can still be removed.
 */
export const useHasDownloads = (isOnline: boolean, status?: OfflineLessonStatus): boolean => {
  const hasOffline = useSelector(({ user }: RootState) => userSelectors.hasOfflineEnabled(user));
  return platform.isDevice() && (hasOffline || Boolean(status)) && isOnline;
};

/** Downloads a lesson to the device, or removes it. */
export function LessonDownloadButton(props: LessonDownloadButtonProps) {
  const { lessonId, downloadAvailable, fileSize, isOnline, offlineDownloadStatus } = props;
  const { t } = useTexts();
  const dispatch = useDispatch();
  const dialogs = useContext(CourseDialogsContext);
  const hasDownloads = useHasDownloads(isOnline, offlineDownloadStatus);
  const downloadOverData = useSelector(({ profile }: RootState) => profile.downloadOverData);
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (!hasDownloads) return null;

  const percentage = offlineDownloadStatus?.progress ?? 0;
  // The mere presence of a status means that a download exists: one without progress counts as
  // downloading at 0, 99.5 is still downloading, and 100 is downloaded.
  const state = offlineDownloadStatus ? (percentage < 100 ? DOWNLOADING : DOWNLOADED) : DOWNLOADABLE;
  // These are the button's accessible names. The finished state carries the delete message,
  // because pressing it then leads to removal.
  const labels = {
    [DOWNLOADABLE]: t('lesson.status.downloadable'),
    [DOWNLOADING]: `${t('lesson.status.downloading')} ${formatPercent(percentage)}`,
    [DOWNLOADED]: t('dialog.delete-download.delete-message'),
    [DISABLED]: t('lesson.status.downloadable'),
  };
  const press = () => {
    // A size of 0 or undefined is not small, so it does not skip the question. Exactly 50_000_000
    // does.
    const isSmall = Boolean(fileSize) && (fileSize ?? 0) <= SMALL_LESSON;
    // One reason is enough. A connection that is neither Wi-Fi nor cellular also goes ahead
    // without asking, so 60_000_000 bytes are asked about only on cellular and without the
    // learner's consent.
    const isFree = isWifiConnection() || !isCellularConnection() || downloadOverData || isSmall;
    // The order matters. Availability comes first, then an existing download, which opens the
    // delete dialog even while it is still running. The connection therefore counts only for a new
    // download.
    if (!downloadAvailable) dialogs.openOnlineContentDialog();
    else if (offlineDownloadStatus) dialogs.openDeleteDialog(lessonId);
    else if (isFree) dispatch(offlineActions.downloadLessonOffline(lessonId));
    else dialogs.openDataDialog(lessonId);
  };
  return (
    <Button
      type="button"
      variant="pale"
      size="xs"
      className={styles.download}
      onClick={press}
      aria-label={labels[downloadAvailable ? state : DISABLED]}
      testId={`download-${lessonId}`}
    >
      <LessonDownloadStatusIcon percentage={percentage} status={downloadAvailable ? state : DISABLED} />
    </Button>
  );
}
