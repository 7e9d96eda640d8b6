// The settings of this deployment's lesson player. Replace this file to let other pages show lessons.
globalThis.PELLUM_SETTINGS = {
  WEB: 'http://localhost:4000',
  HOSTS: ['http://localhost:4000'],
};
