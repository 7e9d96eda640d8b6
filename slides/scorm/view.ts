import { ScormAttemptData, type ScormCmiMap } from '@pellum/engines/ScormAttemptData';
import { ScormRuntime } from '@pellum/engines/ScormRuntime';
import { type PackageProgress, PackageView } from '@pellum/slide/PackageView';
import { launchAddress, packageFolder } from './launchAddress';
import { type FrameRights, scormTemplate } from './template';

/** Packages find their run-time in the page around them, which only a page of the same origin may look at. */
const rights = 'allow-scripts allow-same-origin allow-forms';

function progressOf(data: ScormCmiMap): PackageProgress {
  const read = (name: string) => data[`cmi.core.${name}`]?.value;
  const isCompleted = ['completed', 'passed'].includes(read('lesson_status') ?? '');
  const [raw, least, most] = [read('score.raw'), read('score.min') || 0, read('score.max') || 100].map(Number);
  const share = ((raw ?? 0) - (least ?? 0)) / ((most ?? 100) - (least ?? 0));
  return { isCompleted, score: read('score.raw') ? Math.min(1, Math.max(0, share)) : Number(isCompleted) };
}

export class ScormView extends PackageView<'scorm', FrameRights> {
  protected readonly template = scormTemplate;
  protected readonly attemptKey = 'isScormAttempt';

  protected override extras() {
    return { allowedSandboxedFeatures: rights };
  }

  override show(): void {
    super.show();
    const previous = this.options.remembered as ScormCmiMap | undefined;
    this.report(previous ? progressOf(previous) : { score: 0, isCompleted: false });
    this.offerRuntime(previous && structuredClone(previous));
    this.open().catch((error) => !this.gone.aborted && this.fail(error));
  }

  private offerRuntime(previous?: ScormCmiMap): void {
    const { id = '', name = '', userId = '', alreadyCompleted = false } = globalThis.__?.slidedeck ?? {};
    const attempt = new ScormAttemptData(id, alreadyCompleted, name, userId, previous);
    const runtime = new ScormRuntime(attempt.initialData(), (report, isFinished) => {
      const data = attempt.processScormPlayerData(report);
      this.remember(data);
      this.report(progressOf(data));
      if (isFinished && this.position === 'None') this.leave();
    });
    Object.assign(window, { API: runtime.api });
    this.gone.addEventListener('abort', () => Reflect.deleteProperty(window, 'API'));
  }

  private async open(): Promise<void> {
    const folder = packageFolder(this.data.package ?? '', document.baseURI);
    if (!/^https?:$/.test(folder.protocol)) throw new Error('The package has no address');
    const answer = await fetch(new URL('imsmanifest.xml', folder), { signal: this.gone });
    if (!answer.ok) throw new Error(`The package's manifest is missing: ${answer.status}`);
    this.frame.src = launchAddress(await answer.text(), folder).href;
  }
}
