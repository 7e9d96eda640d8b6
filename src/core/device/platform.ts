export const platform = { get: () => 'browser-desktop' };
