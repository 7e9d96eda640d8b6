type Done = (result?: unknown) => void;

type ConnectionTypes = Record<'UNKNOWN' | 'NONE' | 'WIFI' | 'ETHERNET', string>;

/** The reminders that the device holds for the app, also while it is closed. */
export type LocalNotifications = {
  /** Without the learner's permission it does nothing, and says so with `false`. */
  schedule: (notifications: object[], done?: Done) => void;
  cancel: (ids: number[], done: Done) => void;
  cancelAll?: () => void;
  on?: (event: 'click', listener: (notification: { data?: unknown }) => void) => void;
  /** Tells of the taps that came before anyone listened. */
  fireQueuedEvents?: () => void;
};

/** What a push message says, and whether it came while the app was in use. */
export type PushMessage = {
  additionalData?: {
    foreground?: boolean;
    /** Only of messages that have been shown on Android: whether the learner has wiped it away, and not tapped it. */
    dismissed?: boolean;
    /** The app is told at once, before anybody has tapped the message. */
    'content-available'?: unknown;
  } & Record<string, unknown>;
};

type PushRegistration = {
  on(event: 'registration', listener: (device: { registrationId: string }) => void): void;
  on(event: 'notification', listener: (message: PushMessage) => void): void;
  on(event: 'error', listener: (error: unknown) => void): void;
};

export type TransferReport = { bytesReceived: number; totalBytesToReceive: number };

/** One file on its way to the device. It also arrives while the app sleeps. */
export type Transfer = {
  startAsync: () => { then: (done: Done, failed: Done, progressed: (report: TransferReport) => void) => void };
  stop: () => void;
};

/** What the app uses of Apache Cordova and its plug-ins. Each may be missing, all are on the web. */
export type DeviceBridge = {
  /** Lets the reminder service wait with taps until it is asked for them. */
  skipLocalNotificationReady?: boolean;
  /** Holds nothing until the services are ready. */
  device?: { platform: string | null; version: string | null };
  LocalFileSystem?: { TEMPORARY: number; PERSISTENT: number };
  resolveLocalFileSystemURL?: (address: string, done: (entry: FileSystemEntry) => void, failed: Done) => void;
  BackgroundTransfer?: {
    BackgroundDownloader: new () => { createDownload: (uri: string, file: FileSystemFileEntry) => Transfer };
  };
  cordova?: {
    file?: { dataDirectory: string; applicationDirectory: string };
    InAppBrowser?: { open: typeof window.open };
    plugins?: { notification?: { local?: LocalNotifications } };
  };
  Ionic?: { WebView?: { convertFileSrc: (address: string) => string } };
  Connection?: ConnectionTypes;
  navigator?: {
    userAgent: string;
    onLine: boolean;
    connection?: { type?: string };
    camera?: {
      getPicture: (
        done: (path: string) => void,
        failed: Done,
        options: Record<string, number | boolean | undefined>,
      ) => void;
    };
    app?: { exitApp: () => void; clearHistory?: () => void };
  };
  /** Constants of the camera's service. */
  Camera?: Record<'DestinationType' | 'PictureSourceType' | 'MediaType', Record<string, number>>;
  screen?: { orientation?: { type: string; lock?: (type: string) => Promise<void>; unlock?: () => void } };
  powerManagement?: {
    acquire: (done: Done, failed: Done) => void;
    dim: (done: Done, failed: Done) => void;
    release: (done: Done, failed: Done) => void;
    setReleaseOnPause: (release: boolean, done: Done, failed: Done) => void;
  };
  StatusBar?: {
    styleLightContent: () => void;
    styleDefault: () => void;
    backgroundColorByHexString?: (colour: string) => void;
    show: () => void;
    hide: () => void;
  };
  /** Some desktop browsers have a `Keyboard` of their own, which offers none of these. */
  Keyboard?: {
    hideFormAccessoryBar?: (hide: boolean) => void;
    show?: () => void;
    hide?: () => void;
  };
  /** The deep-link service. */
  Branch?: { setDebug?: (isOn: boolean) => void; initSession: () => Promise<unknown> };
  PushNotification?: { init: (options: object) => PushRegistration };
  /** Asks learners to rate the app in its store. */
  AppRate?: { setPreferences: (preferences: object) => void; promptForRating: (immediately: boolean) => void };
  TapticEngine?: { notification: (options: { type: string }) => void };
  plugins?: {
    NativeAudio?: {
      preloadComplex: (
        id: string,
        path: string,
        volume: number,
        voices: number,
        delay: number,
        done: Done,
        failed: Done,
      ) => void;
      play: (id: string, done: Done, failed: Done) => void;
      loop: (id: string, done: Done, failed: Done) => void;
      stop: (id: string, done: Done, failed: Done) => void;
    };
    calendar?: {
      createEventInteractively: (
        title: string,
        location: string,
        notes: string,
        start: Date,
        end: Date,
        done: Done,
        failed: Done,
      ) => void;
    };
    socialsharing?: {
      shareWithOptions: (
        options: { message?: string; subject?: string; url?: string },
        done: (result: { completed: boolean }) => void,
        failed: Done,
      ) => void;
    };
  };
};

/** Plug-ins publish themselves as globals once the bridge has loaded, so each is looked up when it is used. */
export const bridge = globalThis as unknown as DeviceBridge;

/** Missing on the web, and before the device is ready. */
export const findReminders = () => bridge.cordova?.plugins?.notification?.local;
