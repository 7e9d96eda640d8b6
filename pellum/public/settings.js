// The settings of this deployment's lesson player. Replace this file to let other pages show lessons: here it is the
// local learner app, which answers on the port before. On phones the app has an origin such as ionic://localhost.
{
  const app = `${location.protocol}//${location.hostname}:${Number(location.port) - 1}`;
  globalThis.PELLUM_SETTINGS = { WEB: app, HOSTS: [app] };
}
