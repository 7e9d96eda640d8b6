import { FileSystem } from '@/core/device/fileSystem';

/** The settings of a deployment; `www/settings.js` publishes them before the code loads. */
type RuntimeSettings = {
  IS_FAST_FORWARD_LOCAL_NOTIFICATIONS: boolean;
  /** The text "true" turns on the China edition. */
  FOR_CHINA: string;
  NODE_ENV: string;
  CDN: string;
  PELLUM: string;
  PELLUM_PLAYER: string;
  OSTRA_API: string;
  QUOBB_API: string;
  WEB: string;
  LMS: string;
  /** The product's public website: terms, privacy policy, course library. */
  WEBSITE?: string;
  /** What becomes of the answers that learners give about themselves. */
  SURVEY_PRIVACY_POLICY_URL: string;
  /** Where learners write when they need help. */
  SUPPORT_EMAIL?: string;
  /** The media service, and the host in front of it. */
  CLOUDINARY_URL: string;
  CLOUDINARY_CDN_URL: string;
  /** The app's number in the store of iOS. */
  STORE_APP_URL_IOS: string;
  /** Where phones find a newer version: the name of the package, or the number above, follows. */
  ANDROID_STORE: string;
  IOS_STORE: string;
  /** The player for lessons that name no version of it. */
  PELLUM_DEFAULT_VERSION: string;
  /** The app runs inside the host platform, which opens its addresses. */
  IS_EMBEDDED: boolean;
  IS_TRACKING_ANALYTICS_ENABLED: boolean;
  IS_BRAZE_ENABLED: boolean;
  ENABLE_DD_MONITORING: boolean;
  DD_SAMPLE_RATE: number;
  DD_REPLAY_SAMPLE_RATE: number;
  PUBLIC_BRANCH_KEY: string;
  /** More hosts whose links open in the app, beside that of `WEB`: a staging one, a test one of the deep-link service. */
  APP_LINK_HOSTS?: string[];
  /** The project that push messages are sent through. */
  PUSH_SENDER_ID?: string;
  KNOCK_PUBLIC_KEY: string;
  /** A feed of notifications that stands in for the service of that key. */
  NOTIFICATION_FEED?: string;
  BRAZE_PUBLIC_KEY: string;
  SEGMENT_PUBLIC_KEY: string;
  /** Where monitoring reports go. Without an application id and a token the service stays off. */
  DD_SITE?: string;
  DD_APPLICATION_ID?: string;
  DD_CLIENT_TOKEN?: string;
};

declare global {
  var __ENV__: RuntimeSettings | undefined;
}

const settings = (globalThis.__ENV__ ?? {}) as RuntimeSettings;

/** Files that the web view itself serves, from a picked or downloaded file. */
const LOCAL_ADDRESSES = ['https://', 'file://', 'ionic://', 'app://', `${globalThis.location?.origin}/`];

export const appConfig = {
  ...settings,
  ANDROID_PACKAGE_NAME: 'com.qmx.ks',
  CLOUDINARY_VIDEO_FOLDER: 'video/upload/',
  CLOUDINARY_IMAGE_FOLDER: 'image/upload/',
  CLOUDINARY_IMAGE_MOBILE_TRANSFORMATION: 'c_limit,h_850',
  CLOUDINARY_IMAGE_DESKTOP_TRANSFORMATION: 'c_limit,h_2000',

  pellumWeb: (version?: string) =>
    settings.PELLUM +
    settings.PELLUM_PLAYER.replace('{{VERSION}}', () => encodeURIComponent(version || settings.PELLUM_DEFAULT_VERSION)),
  pellumApp: () => `${location.protocol === 'file:' ? FileSystem.wwwDirectory : '/'}pellum/player.html`,
  ssoRedirectUrl: (code: string) => `${settings.OSTRA_API}/sso/${encodeURIComponent(code)}`,
  apiUrl: (path: string) => `${settings.OSTRA_API}/api${path}`,
  websiteUrl: (path: string) => `${settings.WEBSITE ?? ''}${path}`,
  imageUrl(path?: string | null): string {
    if (!path) return '';
    if (path.startsWith('/images')) return `${settings.OSTRA_API}/${path.slice(1)}`;
    if (LOCAL_ADDRESSES.some((start) => path.startsWith(start))) return path;
    return `${settings.CDN}images/${path}`;
  },
  documentUrl: (path: string) => (path.startsWith('http') ? path : `${settings.CDN}documents/${path}`),
};

export const APP_VERSION = '2.106.2';

export const isChinaEdition = () => appConfig.FOR_CHINA === 'true';
