import { type Key, useState } from 'react';

/**
 * Which item of a list shows. Whoever looks at one keeps it in view when others before it come or go; one that has gone
 * itself gives way to its neighbour.
 */
export function usePlace(ids: readonly (Key | null | undefined)[]): [place: number, setPlace: (place: number) => void] {
  const [chosen, setChosen] = useState<{ place: number; id?: Key | null }>({ place: 0 });
  const setPlace = (place: number) => setChosen({ place, id: ids[place] });
  // An id may be there twice.
  const isThere = chosen.id === undefined || ids[chosen.place] === chosen.id;
  const found = isThere ? chosen.place : ids.indexOf(chosen.id);
  return [Math.max(0, Math.min(found < 0 ? chosen.place : found, ids.length - 1)), setPlace];
}
