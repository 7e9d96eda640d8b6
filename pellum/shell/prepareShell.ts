import { loadSlideViews } from '@slides/views';
import type { LessonModel } from '../lesson/LessonModel';
import { getExtraConfig, type ShellStartOptions } from '../lesson/shellOptions';
import { PlayerI18n } from '../phrases/PlayerI18n';

/** Loads what the lesson needs before anything of it is drawn: the parts from which its shell is made. */
export async function prepareShell(lesson: LessonModel, startOptions: ShellStartOptions) {
  const options = getExtraConfig({ ...startOptions, ...lesson.getSlides() });
  const types = options.slides.map(({ type }) => type);
  const [viewClasses] = await Promise.all([
    loadSlideViews(types),
    PlayerI18n.initialize(options.config.language ?? 'en'),
  ]);
  const element = document.querySelector('#slides-view') as HTMLElement;
  return [element, options, viewClasses, lesson] as const;
}
