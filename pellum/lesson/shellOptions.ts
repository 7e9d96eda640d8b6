import type { PlayerLessonConfiguration } from '@slides/lesson';
import type { PlayerShellConfig } from '@slides/markup/locals';

/** How a page uses the player. */
export interface ShellStartOptions {
  /** Preview inside the authoring tool. */
  cms?: boolean;
  /** Preview on a public page. */
  public?: boolean;
  engine_preview?: boolean;
  /** The lesson is played as a SCORM package. */
  scorm?: boolean;
  hideExitButton?: boolean;
  /** Offers stars even where the host has none. */
  enableStars?: boolean;
  withoutNarration?: boolean;
}

/** The lesson together with how the page uses it. */
export interface ShellOptions extends ShellStartOptions, PlayerLessonConfiguration {
  config: PlayerShellConfig;
}

/** A package has nobody who would keep its stars. */
const offersStars = ({ scorm, enableStars }: ShellStartOptions) =>
  !scorm && Boolean(enableStars || globalThis.__?.slidedeck.enableStars);

/** The lesson's own settings win over the page's, and the host's media settings over both. */
export function getExtraConfig(options: ShellStartOptions & PlayerLessonConfiguration): ShellOptions {
  const { cms, scorm, config } = options;
  const isWithoutExit =
    options.public || options.engine_preview || options.hideExitButton || (scorm && !config.hasScormExitButton);
  return {
    ...options,
    enableStars: offersStars(options),
    config: {
      locked: true,
      contextRequiresExitButton: !isWithoutExit,
      contextAllowsFreeNavigation: !config.minimumScore,
      networkOnline: navigator.onLine,
      hideNavMenuBtn: Boolean(cms),
      ...config,
      ...globalThis.__?.downloadConfiguration,
    },
  };
}
