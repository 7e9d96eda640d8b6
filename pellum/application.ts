import { askForMissingPictures } from '@slides/missingPictures';
import { hearHost, listenToHost, publish } from './host';
import { preloadLessonAssets, preloadPellumAssets } from './lesson/AssetPreloader';
import { LessonModel } from './lesson/LessonModel';
import type { ShellStartOptions } from './lesson/shellOptions';
import { obeyPreviewMessages } from './preview';
import { LessonShellView } from './shell/LessonShellView';
import { prepareShell } from './shell/prepareShell';
import { isGone } from './shell/SlideSeriesView';

/** Without a host, the page shows every kind of slide. */
async function sample(): Promise<LessonModel> {
  const { sampleLesson } = await import('@slides/sampleLesson');
  const slides = sampleLesson.slides.map((slide) => ({ ...slide, id: String(slide.name) }));
  return new LessonModel({ ...sampleLesson, slides });
}

/** The page that the address asks for, as the menu in the console writes it. */
const startPage = () => Math.max(0, Number(location.hash.match(/^#slide\/(\d+)$/)?.[1] ?? 1) - 1);

async function play(startOptions: ShellStartOptions, isAlone: boolean): Promise<void> {
  const lesson = isAlone ? await sample() : new LessonModel();
  await lesson.load();
  const shell = new LessonShellView(...(await prepareShell(lesson, startOptions, startPage())));
  publish('pellum-ready');
  lesson.trackOpening();
  shell.goToPage(startPage());
  hearHost();
  window.addEventListener('online', () => askForMissingPictures());
  preloadPellumAssets();
  preloadLessonAssets(shell.options.slides);
}

const switches = ['cms', 'public', 'engine_preview', 'scorm', 'hideExitButton', 'enableStars', 'withoutNarration'];

const addressOptions = (): ShellStartOptions => {
  const query = new URLSearchParams(location.search);
  return Object.fromEntries(switches.map((name) => [name, query.get(name) === 'true']));
};

export const Application = {
  /** A page that is hosted by the learner app takes nothing from its address, and always waits for the app. */
  initialize(options: ShellStartOptions | null = addressOptions(), isHosted = false): void {
    const startOptions = options ?? {};
    if (startOptions.cms || startOptions.public) {
      obeyPreviewMessages(startOptions);
      return;
    }
    listenToHost();
    play(startOptions, !isHosted && window.parent === window).catch((error) => {
      console.error('Error while loading the lesson data', error);
      if (isGone(error)) publish('player-replaced');
    });
  },
};
