interface PlayerSettings {
  /** The learner app, for learners whose lesson lost its host. */
  WEB: string;
  /** Origins of pages that may hand the player a lesson or a preview. Pages of the player's own origin always may. */
  HOSTS: string[];
}

declare global {
  /** Set by the deployment's settings file, which the pages load before the code. */
  var PELLUM_SETTINGS: object | undefined;
}

export const settings: PlayerSettings = { WEB: '', HOSTS: [], ...globalThis.PELLUM_SETTINGS };
