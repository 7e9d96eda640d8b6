/*
 * Chooses from the configuration where reports go and hands that choice to `Monitoring.init` as a
 * function, so importing this module alone builds no adapter and loads no client.
 */
import { appConfig } from '@/core/config/appConfig';
import { ConsoleMonitoringAdapter } from './consoleAdapter';
import { Monitoring, type MonitoringAdapter } from './monitoring';
import { cleanReport, RumMonitoringAdapter } from './rumAdapter';

function chooseAdapter(): MonitoringAdapter {
  const { DD_APPLICATION_ID: applicationId, DD_CLIENT_TOKEN: clientToken } = appConfig;
  // The switch alone is not enough: without both the application id and the client token, the
  // console adapter is used.
  if (!appConfig.ENABLE_DD_MONITORING || !applicationId || !clientToken) return new ConsoleMonitoringAdapter();
  return new RumMonitoringAdapter({
    applicationId,
    clientToken,
    site: appConfig.DD_SITE || undefined,
    service: 'learners-app',
    env: 'production',
    version: import.meta.env.REVISION,
    sampleRate: appConfig.DD_SAMPLE_RATE,
    replaySampleRate: appConfig.DD_REPLAY_SAMPLE_RATE,
    beforeSend: cleanReport,
  });
}

/** Called once the learner's consent is given, where it is needed. */
export const startMonitoring = () => Monitoring.init(chooseAdapter);
