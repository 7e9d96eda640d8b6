import { useDispatch } from 'react-redux';
import { player } from '@/playback/lessonPlay/lessonPlay.css';
import { LessonLoadingDialog } from '@/playback/loadingDialog/LessonLoadingDialog';
import { usePlayerStage } from '@/playback/player/stages';
import { cancelQuiz } from './playQuiz';
import * as styles from './quizzes.css';

/** The player of a quiz covers the screen that it was started from. */
export function QuizStage({ id }: { id?: string }) {
  const dispatch = useDispatch();
  return (
    <>
      <div className={styles.stage}>
        <div ref={usePlayerStage()} id={id} className={player} />
      </div>
      <LessonLoadingDialog onCancel={() => dispatch(cancelQuiz())} />
    </>
  );
}
