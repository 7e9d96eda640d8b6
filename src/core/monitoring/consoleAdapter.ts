import type { MonitoringAdapter, MonitoringData, MonitoringLevel } from './monitoring';

const WRITERS = {
  critical: 'error',
  fatal: 'error',
  error: 'error',
  warning: 'warn',
  info: 'info',
  debug: 'debug',
} as const satisfies Record<MonitoringLevel, keyof Console>;

export class ConsoleMonitoringAdapter implements MonitoringAdapter {
  setUserContext(): void {}

  clearUserContext(): void {}

  captureException(error: unknown, context?: MonitoringData): void {
    console.error(error, context);
  }

  captureEvent(message: string, level: MonitoringLevel, data?: MonitoringData): void {
    console[WRITERS[level] ?? 'log']('capture >>> ', message, level, data);
  }
}
