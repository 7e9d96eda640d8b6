import { loadSlideViews, type SlideViewClass } from '@slides/views';
import type { LessonModel } from '../lesson/LessonModel';
import { getExtraConfig, type ShellStartOptions } from '../lesson/shellOptions';
import { PlayerI18n } from '../phrases/PlayerI18n';

/** Loads what the lesson needs before its first slide is drawn: the parts from which its shell is made. */
export async function prepareShell(lesson: LessonModel, startOptions: ShellStartOptions, firstPage: number) {
  const options = getExtraConfig({ ...startOptions, ...lesson.getSlides() });
  const viewClasses = new Map<string, SlideViewClass>();
  const firstTypes = options.slides.slice(firstPage, firstPage + 1).map(({ type }) => type);
  await Promise.all([loadSlideViews(firstTypes, viewClasses), PlayerI18n.initialize(options.config.language ?? 'en')]);
  const element = document.querySelector('#slides-view') as HTMLElement;
  return [element, options, viewClasses, lesson] as const;
}
