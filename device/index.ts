/**
 * The runtime of an app package for browsers, where phones have that of their device bridge: `loadDeviceBridge` loads it as
 * `cordova.js`. The page runs it for its services, and it runs once more as the service worker that hands out files.
 */
import { servePackage } from './packageFiles';
import { publishServices } from './services';

if (globalThis.document) publishServices();
else servePackage();
