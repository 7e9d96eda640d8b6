import { useEffect, useEffectEvent } from 'react';
import { FileSystem, type MediaFile } from './fileSystem';
import { takeLatePick } from './latePick';

/** Gives a component the picture that was chosen for its place before the phone ended the app. */
export function useLatePick(place: string, onChange: (file: MediaFile) => void): void {
  const give = useEffectEvent(onChange);
  useEffect(() => {
    const address = takeLatePick(place);
    if (address) FileSystem.getFileWithURL(address).then(give, (error) => console.error(error));
  }, [place]);
}
