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

/** One picture after the other, in the order of the slides, so that the slide on screen keeps the line to itself. */
export async function preloadLessonAssets(slides: Slide[]): Promise<void> {
  const pictures = new Set(slides.flatMap(({ data }) => texts(data)).filter((text) => picture.test(text)));
  for (const address of pictures) await loadPicture(address);
}

export function preloadPellumAssets(): void {
  for (const name of ['system:correct', 'system:incorrect']) sound.preload(name);
}
