/** A preview shows a lesson while it is being written: the page around it sends the lesson, again and again. */

import type { PlayerLessonConfiguration, Slide } from '@slides/lesson';
import { PlayerFeatureFlags } from './featureFlags';
import { isFromHost } from './host';
import { LessonModel } from './lesson/LessonModel';
import type { ShellStartOptions } from './lesson/shellOptions';
import { PreviewShellView } from './shell/PreviewShellView';
import { prepareShell } from './shell/prepareShell';
import type { SlideState } from './slide/SlideView';
import { sound } from './sound/sound';

/** With a refresh, they may also override anything that the lesson says of itself. */
interface PreviewOptions extends ShellStartOptions, Partial<PlayerLessonConfiguration> {
  /** Lets the narration be heard. */
  unmute?: boolean;
  /** How long the change of page takes. */
  ms?: number;
}

type PreviewMessage =
  | { type: 'go-to-page'; value: number; options?: PreviewOptions }
  | { type: 'set-current-state'; value: SlideState }
  | { type: 'set-feature-flags'; value: string }
  | { type: 'refresh'; value: PlayerLessonConfiguration; options?: PreviewOptions }
  | { type: 'refresh-current-view'; value: Slide; config: PlayerLessonConfiguration['config']; slideIndex: number };

const isValidEvent = (event: MessageEvent): event is MessageEvent<PreviewMessage> =>
  isFromHost(event) && typeof event.data?.type === 'string';

function setFeatureFlags(json: string): void {
  try {
    Object.assign(PlayerFeatureFlags, JSON.parse(json));
  } catch (error) {
    console.log('Feature flags that could not be read', error);
  }
}

export function obeyPreviewMessages(startOptions: ShellStartOptions): void {
  let shell: PreviewShellView | undefined;

  async function refresh(configuration: PlayerLessonConfiguration, options: PreviewOptions = {}): Promise<void> {
    const page = Math.min(shell?.currentIndex ?? 0, configuration.slides.length - 1);
    const shellOptions = { ...startOptions, withoutNarration: !options.unmute };
    const lesson = new LessonModel({ ...configuration, ...options });
    const parts = await prepareShell(lesson, shellOptions, page);
    sound.disableSystemSounds();
    shell?.destroy();
    shell = new PreviewShellView(...parts);
    shell.goToPage(page);
  }

  async function obey(message: PreviewMessage): Promise<void> {
    switch (message.type) {
      case 'refresh':
        return refresh(message.value, message.options);
      case 'go-to-page':
        return shell?.goToPageFromPreview(message.value, message.options);
      case 'set-current-state':
        return shell?.setCurrentState(message.value);
      case 'refresh-current-view':
        return shell?.refreshCurrentView(message.value, message.config, message.slideIndex);
      case 'set-feature-flags':
        return setFeatureFlags(message.value);
    }
  }

  // A message waits for the ones before it: a refresh takes its time to load.
  let queue = Promise.resolve();
  window.addEventListener('message', (event) => {
    if (!isValidEvent(event)) return;
    queue = queue.then(() => obey(event.data)).catch((error) => console.error('The preview could not be shown', error));
  });
}
