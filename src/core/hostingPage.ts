/** What the page that frames the app can be told of. */
export const hostedWebviewEventNames = [
  'startLessonRendered',
  'startLessonClicked',
  'lessonLoaded',
  'slideRendered',
  'slideCompleted',
  'lessonCompleted',
  'lessonClosed',
  'syncCompleted',
  'homeScreenRendered',
  'courseScreenRendered',
  'loginSSOSuccess',
  'loginSSOFailure',
  'unauthorized',
  'ready',
] as const;

type HostedWebviewEventName = (typeof hostedWebviewEventNames)[number];

/** Any page may frame the app, so anyone may be listening: nothing secret goes out here. */
const post = (message: string) => window.parent?.postMessage(message, '*');

/** Messages to the page that frames the app. None is ever answered. */
export const HostedWebviewUtils = {
  triggerEvent(name: HostedWebviewEventName): void {
    if (!hostedWebviewEventNames.includes(name)) {
      throw new Error('HostedWebviewUtils.triggerEvent should be only called with event names.');
    }
    post(`KestovaEvents-${name}`);
  },

  triggerBootstrapError(reason: 'unauthorized', path = window.location.pathname): void {
    post(JSON.stringify({ type: 'error_bootstrap', reason, path }));
  },

  /** The path of a route, without its query. Only pages of organisations that want it hear of it. */
  triggerLocationChange(path: string, isWanted: boolean): void {
    if (!isWanted) return;
    if (typeof path !== 'string') throw new Error('HostedWebviewUtils.triggerLocationChange: invalid path');
    post(JSON.stringify({ type: 'location_changed', path }));
  },
};
