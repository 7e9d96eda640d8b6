import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { gameActions } from './actions';

/** Keeps from the screen what would come by itself, until the play is over or the learner leaves. */
export function useUndisturbed(isPlaying: boolean): void {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isPlaying) return;
    dispatch(gameActions.setPlaying(true));
    return () => void dispatch(gameActions.setPlaying(false));
  }, [isPlaying, dispatch]);
}
