/** Switches by name; a preview page may set them. */
export const PlayerFeatureFlags: Record<string, boolean> = {};
