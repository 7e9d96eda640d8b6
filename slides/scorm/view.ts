import {
  element,
  everCompleted,
  lessonStatus,
  ownStatus,
  ScormAttemptData,
  type ScormCmiMap,
} from '@pellum/engines/ScormAttemptData';
import { ScormRuntime } from '@pellum/engines/ScormRuntime';
import { type PackageProgress, PackageView } from '@pellum/slide/PackageView';
import { isRecord } from '../utilities';
import { packageFolder, readManifest, type ScormManifest } from './manifest';
import { type FrameRights, scormTemplate } from './template';

/**
 * Packages find their run-time in the page around them, which only a page of the same origin may look at. They ask
 * learners things in dialogs, and open pages and files beside them.
 */
const rights =
  'allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-downloads';

function progressOf(data: ScormCmiMap): PackageProgress {
  const read = (name: string) => data[`cmi.core.${name}`]?.value;
  const status = data[lessonStatus]?.value ?? '';
  const isCompleted = ['completed', 'passed'].includes(status) || everCompleted in data;
  const [raw, least, most] = [read('score.raw'), read('score.min') || 0, read('score.max') || 100].map(Number);
  const share = ((raw ?? 0) - (least ?? 0)) / ((most ?? 100) - (least ?? 0));
  const score = read('score.raw') ? Math.min(1, Math.max(0, share)) : Number(isCompleted);
  return { score, isCompleted, isOver: isCompleted || status === 'failed' };
}

export class ScormView extends PackageView<'scorm', FrameRights> {
  protected readonly template = scormTemplate;
  protected readonly attemptKey = 'isScormAttempt';
  private runtime?: ScormRuntime;

  protected override extras() {
    return { allowedSandboxedFeatures: rights };
  }

  /** What the package told on earlier visits. What another type of slide has left there is nothing to it. */
  private get previous(): ScormCmiMap | undefined {
    const { remembered } = this.options;
    return isRecord(remembered) ? (remembered as ScormCmiMap) : undefined;
  }

  override show(): void {
    super.show();
    this.report(progressOf(this.previous ?? {}));
    this.gone.addEventListener('abort', () => Reflect.deleteProperty(window, 'API'));
    this.open();
  }

  protected async open(): Promise<void> {
    try {
      const folder = packageFolder(this.data.package ?? '', document.baseURI);
      if (!/^https?:$/.test(folder.protocol)) throw new Error('The package has no address');
      const answer = await fetch(new URL('imsmanifest.xml', folder), { signal: this.gone });
      if (!answer.ok) throw new Error(`The package's manifest is missing: ${answer.status}`);
      const manifest = readManifest(await answer.text(), folder);
      if (!this.hasEnded) this.launch(manifest);
    } catch (error) {
      if (!this.gone.aborted) this.fail(error);
    }
  }

  private launch({ address, isAsset, launchValues }: ScormManifest): void {
    const previous = structuredClone(this.previous);
    const hasOwnStatus = previous?.[lessonStatus]?.status === ownStatus;
    const { id = '', name = '', userId = '', alreadyCompleted = false } = globalThis.__?.slidedeck ?? {};
    const attempt = new ScormAttemptData(id, alreadyCompleted, name, userId, previous);
    const data = attempt.initialData();
    // Packages that have set their status before will report it again when it changes.
    if (hasOwnStatus) Object.assign(data[lessonStatus] ?? {}, { status: ownStatus });
    this.runtime = new ScormRuntime(data, launchValues, (report, isFinished) => {
      this.take(attempt.processScormPlayerData(report));
      // Not at once: the package is still in the middle of its call.
      if (isFinished && this.position === 'None' && !this.hasEnded) this.timer().set(0, () => this.leave());
    });
    Object.assign(window, { API: this.runtime.api });
    if (isAsset) this.frame.onload = () => this.take(Object.assign(data, { [lessonStatus]: element('completed') }));
    this.frame.src = address.href;
  }

  private take(data: ScormCmiMap): void {
    const progress = progressOf(data);
    this.remember(progress.isCompleted ? Object.assign(data, { [everCompleted]: element('true') }) : data);
    this.report(progress);
  }

  override conclude(): void {
    super.conclude();
    this.runtime?.end();
  }
}
