export const appPort = Number(process.env.PORT ?? 4000);
/** Back end, media and player live on an origin of their own, as the real services do. */
export const servicePort = appPort + 1;

export const appAddress = `http://localhost:${appPort}`;
/** The app as on a phone. Browsers keep nothing in common for the two names of this machine. */
export const deviceHost = 'device.localhost';
export const deviceAddress = `http://${deviceHost}:${appPort}`;
export const serviceAddress = `http://localhost:${servicePort}`;
