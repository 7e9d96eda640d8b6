import { stripSecrets } from '@/core/addresses';

export type MonitoringLevel = 'debug' | 'info' | 'warning' | 'error' | 'critical' | 'fatal';

export type MonitoringData = Record<string, unknown>;

/** The signed-in learner, as reports name them. */
export type MonitoringUserContext = {
  applicationId?: string | number | null;
  name?: string | null;
  email?: string | null;
  id?: string | number | null;
  provisioningType?: string | null;
  tqUserId?: string | number | null;
};

export interface MonitoringAdapter {
  setUserContext(user: MonitoringUserContext): void;
  clearUserContext(): void;
  captureException(error: unknown, context?: MonitoringData): void;
  captureEvent(message: string, level: MonitoringLevel, data?: MonitoringData): void;
}

const withoutSecrets = (data?: MonitoringData) =>
  data &&
  Object.fromEntries(
    Object.entries(data).map(([key, value]) => [key, typeof value === 'string' ? stripSecrets(value) : value]),
  );

/** Where unexpected states and caught failures are reported. Until an adapter is set they only reach the console. */
// biome-ignore lint/complexity/noStaticOnlyClass: one channel for the whole app, chosen once
export class Monitoring {
  static adapter?: MonitoringAdapter;

  /** The first call wins. */
  static init(factory: () => MonitoringAdapter): void {
    Monitoring.adapter ??= factory();
  }

  static reset(): void {
    Monitoring.adapter = undefined;
  }

  static setUserContext(user: MonitoringUserContext): void {
    Monitoring.adapter?.setUserContext(user);
  }

  static clearUserContext(): void {
    Monitoring.adapter?.clearUserContext();
  }

  static captureException(error: unknown, context?: MonitoringData): void {
    console.error('captureException >>> ', error);
    Monitoring.adapter?.captureException(error, withoutSecrets(context));
  }

  static captureEvent(message: string, level: MonitoringLevel, data?: MonitoringData): void {
    const shared = withoutSecrets(data);
    console.error('captureEvent >>> ', message, level, shared);
    Monitoring.adapter?.captureEvent(message, level, shared);
  }
}
