/** The start page of an app package says so; the web build's page does not. */
export const IS_DEVICE_BUILD =
  globalThis.document?.querySelector('meta[name="device-build"]')?.getAttribute('content') === 'yes';
