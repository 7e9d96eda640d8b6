import { stripSecrets } from '@/core/addresses';

export type MonitoringLevel = 'debug' | 'info' | 'warning' | 'error' | 'critical' | 'fatal';

export type MonitoringData = Record<string, unknown>;

/** The signed-in learner, as reports name them. */
export type MonitoringUserContext = {
  applicationId: string;
  name: string;
  email: string;
  id: string;
  provisioningType: string | null;
  tqUserId?: string | null;
};

export interface MonitoringAdapter {
  setUserContext(user: MonitoringUserContext): void;
  clearUserContext(): void;
  captureException(error: unknown, context?: MonitoringData): void;
  captureEvent(message: string, level: MonitoringLevel, data?: MonitoringData): void;
}

/** Props of a field whose content is never recorded, also while a password is shown. */
export const maskedInReplay = { 'data-dd-privacy': 'mask' };

const isRecord = (value: unknown): value is object => Object.getPrototypeOf(value ?? 0) === Object.prototype;

/** Addresses leave the app without their secrets, at whatever depth they stand. */
export function withoutSecrets<Value>(value: Value): Value;
export function withoutSecrets(value: unknown): unknown {
  if (typeof value === 'string') return stripSecrets(value);
  // Errors may have further fields, such as the body of the request: only these three are reported.
  if (value instanceof Error) return withoutSecrets({ name: value.name, message: value.message, stack: value.stack });
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, withoutSecrets(item)]));
}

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
