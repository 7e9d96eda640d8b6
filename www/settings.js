// The settings of this deployment. Replace this file to point the app at other services; the values here belong to
// the local back end. An outside service stays off while its key is empty.
globalThis.__ENV__ = {
  IS_FAST_FORWARD_LOCAL_NOTIFICATIONS: false,
  FOR_CHINA: 'false',
  NODE_ENV: 'production',
  CDN: 'http://localhost:4001/cdn/',
  PELLUM: 'http://localhost:4001',
  PELLUM_PLAYER: '/pellum-builds/{{VERSION}}/build/player.html',
  OSTRA_API: 'http://localhost:4001',
  QUOBB_API: 'http://localhost:4001',
  WEB: 'http://localhost:4000',
  LMS: 'http://localhost:4001/lms',
  IS_TRACKING_ANALYTICS_ENABLED: true,
  IS_BRAZE_ENABLED: false,
  ENABLE_DD_MONITORING: false,
  DD_SAMPLE_RATE: 100,
  DD_REPLAY_SAMPLE_RATE: 100,
  PUBLIC_BRANCH_KEY: '',
  KNOCK_PUBLIC_KEY: '',
  BRAZE_PUBLIC_KEY: '',
  SEGMENT_PUBLIC_KEY: '',
};
