import type { Slide } from '@slides/lesson';
import { sound } from '../sound/sound';

const picture = /\.(?:png|jpe?g|gif|webp|svg)(?:\?.*)?$/i;

const texts = (value: unknown): string[] => {
  if (typeof value === 'string') return [value];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(texts) : [];
};

const loadPicture = (address: string) =>
  new Promise<void>((resolve) => {
    const image = new Image();
    image.onload = image.onerror = () => resolve();
    image.src = address;
  });

/** The addresses of all pictures that some data names. */
export const picturesOf = (data: unknown): string[] => [...new Set(texts(data).filter((text) => picture.test(text)))];

/** One picture after the other, in the order of the slides, so that the slide on screen keeps the line to itself. */
export async function preloadLessonAssets(slides: Slide[]): Promise<void> {
  for (const address of picturesOf(slides.map(({ data }) => data))) await loadPicture(address);
}

export function preloadPellumAssets(): void {
  for (const name of ['system:correct', 'system:incorrect']) sound.preload(name);
}
