import type { PlayerShellConfig, SharedLocals } from './markup/locals';
import type { Markup } from './markup/markup';

/** A template's locals as a test writes them down: with plain texts. */
type Plain<T> = T extends Markup
  ? string
  : T extends (infer Item)[]
    ? Plain<Item>[]
    : T extends object
      ? { [Name in keyof T]: Plain<T[Name]> }
      : T;

/** The template's markup as elements; translated texts show their keys. */
export function render<Locals extends SharedLocals>(
  template: (locals: Locals) => Markup,
  data: Plain<Omit<Locals, keyof SharedLocals>> & Partial<Pick<SharedLocals, 'metadata'>>,
  config: PlayerShellConfig = {},
) {
  const slide = document.createElement('div');
  slide.innerHTML = template({ config, i18n: (key: string) => key, ...(data as object) } as Locals);
  return slide;
}
