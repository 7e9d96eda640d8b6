import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isSame } from '@/core/utilities';
import { usePrevious } from '@/design/utilities/hooks';
import { userSelectors } from '../user/selectors';
import { getUnsent, type Place, unsentActions } from './unsent';

/**
 * What the learner writes in a field. The store holds every word as it is written, as theirs: so however the field goes,
 * they find their words there again, until those are sent or given up. `initial` is what it holds without them.
 */
export function useWriting<Words>(place: Place<Words>, initial: Words, onTaken?: () => void) {
  const dispatch = useDispatch();
  const learnerId = useSelector(userSelectors.getId);
  const unsent = useSelector(getUnsent(learnerId, place));
  const isSaving = unsent?.isSaving ?? false;
  const keep = (words?: Words) => dispatch(unsentActions.keepUnsent(learnerId, place, words, initial));

  const key = `${learnerId} ${place}`;
  const isTaken = usePrevious(isSaving && key) === key && !unsent;
  const finish = useEffectEvent(() => onTaken?.());
  useEffect(() => {
    if (isTaken) finish();
  }, [isTaken]);

  return {
    words: unsent?.words ?? initial,
    isChanged: unsent !== undefined,
    base: unsent?.base,
    write: (words: Words) => keep(isSame(words, initial) ? undefined : words),
    giveUp: () => keep(),
    isSaving,
    /** Why the words were not taken. */
    error: unsent?.error ?? '',
  };
}
