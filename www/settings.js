// The settings of this deployment. Replace this file to point the app at other services: the values here belong to the
// local back end, which answers on the next port. An outside service stays off while its key is empty.
{
  const services = `${location.protocol}//${location.hostname}:${Number(location.port) + 1}`;
  globalThis.__ENV__ = {
    IS_FAST_FORWARD_LOCAL_NOTIFICATIONS: false,
    FOR_CHINA: 'false',
    NODE_ENV: 'production',
    CDN: `${services}/cdn/`,
    PELLUM: services,
    PELLUM_PLAYER: '/pellum-builds/{{VERSION}}/build/player.html',
    OSTRA_API: services,
    QUOBB_API: services,
    WEB: location.origin,
    LMS: `${services}/lms`,
    WEBSITE: `${services}/website`,
    SURVEY_PRIVACY_POLICY_URL: `${services}/website/privacy-policy/`,
    SUPPORT_EMAIL: 'support@kestova.example',
    CLOUDINARY_URL: `${services}/cdn/media-service/`,
    CLOUDINARY_CDN_URL: `${services}/cdn/media/`,
    STORE_APP_URL_IOS: '1000000000',
    IOS_STORE: 'https://apps.apple.com/app/id',
    ANDROID_STORE: 'https://play.google.com/store/apps/details?id=',
    PELLUM_DEFAULT_VERSION: '0000000000000000000000000000000000000001',
    IS_EMBEDDED: false,
    IS_TRACKING_ANALYTICS_ENABLED: true,
    IS_BRAZE_ENABLED: false,
    ENABLE_DD_MONITORING: false,
    DD_SAMPLE_RATE: 100,
    DD_REPLAY_SAMPLE_RATE: 100,
    DD_SITE: '',
    DD_APPLICATION_ID: '',
    DD_CLIENT_TOKEN: '',
    PUBLIC_BRANCH_KEY: '',
    KNOCK_PUBLIC_KEY: '',
    BRAZE_PUBLIC_KEY: '',
    SEGMENT_PUBLIC_KEY: '',
  };
}
