import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConsoleMonitoringAdapter } from './consoleAdapter';
import { Monitoring } from './monitoring';
import { cleanReport, RumMonitoringAdapter } from './rumAdapter';

const client = vi.hoisted(() => {
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args]);
  const names = ['init', 'startSessionReplayRecording', 'setUser', 'clearUser', 'addError', 'addAction'];
  return { calls, api: Object.fromEntries(names.map((name) => [name, record(name)])) };
});
vi.mock('@datadog/browser-rum', () => ({ datadogRum: client.api }));

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => {
  Monitoring.reset();
  client.calls.length = 0;
});

const startRum = (replaySampleRate: number) =>
  Monitoring.init(
    () => new RumMonitoringAdapter({ applicationId: 'id', clientToken: 'key', sampleRate: 50, replaySampleRate }),
  );

test('reports made while the client loads reach it in their order', async () => {
  startRum(100);
  Monitoring.captureEvent('Slow', 'warning', { match: { path: '/home?token=abc' } });
  const err = Object.assign(new Error('No /home?token=abc'), { requestBody: 'password' });
  Monitoring.captureEvent('Broken', 'fatal', { err });
  Monitoring.clearUserContext();
  await vi.waitFor(() => expect(client.calls).toHaveLength(5));
  expect(client.calls).toEqual([
    ['init', expect.objectContaining({ sessionSampleRate: 50, sessionReplaySampleRate: 100 })],
    ['startSessionReplayRecording'],
    ['addAction', 'Slow', { level: 'warning', match: { path: '/home' } }],
    ['addError', new Error('Broken'), { level: 'fatal', err: expect.objectContaining({ message: 'No /home' }) }],
    ['clearUser'],
  ]);
  expect(JSON.stringify(client.calls)).not.toMatch(/abc|password/);
});

test('without a replay rate nothing is recorded', async () => {
  startRum(0);
  Monitoring.clearUserContext();
  await vi.waitFor(() => expect(client.calls.map(([name]) => name)).toEqual(['init', 'clearUser']));
});

test('the first adapter stays', () => {
  const first = new ConsoleMonitoringAdapter();
  Monitoring.init(() => first);
  Monitoring.init(() => new ConsoleMonitoringAdapter());
  expect(Monitoring.adapter).toBe(first);
});

test('a report names its view as a path and carries no secrets', () => {
  const event = {
    type: 'resource',
    view: { url: 'https://a.example/#/reset?secret=abc', referrer: 'https://a.example/?sso_token=abc' },
    resource: { url: 'https://api.example/me?a=1&token=abc' },
  };
  cleanReport(event as never, {} as never);
  expect(event).toEqual({
    type: 'resource',
    view: { url: 'https://a.example//reset', referrer: 'https://a.example/' },
    resource: { url: 'https://api.example/me?a=1' },
  });
});
