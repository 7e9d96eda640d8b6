import type { ScormRuntime } from '@pellum/engines/ScormRuntime';
import { showSlide } from '@pellum/slide/testing';
import { expect, test, vi } from 'vitest';
import { readManifest } from './manifest';
import { ScormView } from './view';

const manifest = (item = '', parameters = '') => `<manifest xmlns:adlcp="http://example.com/adlcp">
  <organizations><organization>
    <item><title>Chapter</title><item identifierref="b" parameters="${parameters}">${item}</item></item>
  </organization></organizations>
  <resources><resource identifier="a" href="a.html"/><resource identifier="b" href="b.html?x=1"/></resources>
</manifest>`;

test('the manifest names the first page, and what its maker tells the package', () => {
  const item = '<adlcp:masteryscore>80</adlcp:masteryscore><adlcp:datafromlms> level=2 </adlcp:datafromlms>';
  expect(readManifest(manifest(item, '?y=2#end'), new URL('https://example.com/p/'))).toEqual({
    address: new URL('https://example.com/p/b.html?x=1&y=2#end'),
    isAsset: false,
    launchValues: { 'cmi.student_data.mastery_score': '80', 'cmi.launch_data': 'level=2' },
  });
});

type Call = (api: ScormRuntime['api']) => void;

/** One visit after the other: what the package says in each, and what the slide has reported then. */
async function visit(calls: Call[]) {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async () => new Response(manifest()));
  const reports = [];
  let remembered: unknown;
  for (const call of calls) {
    const { view, results } = showSlide(ScormView, { package: 'http://localhost/p.zip' }, remembered);
    view.events.on('remember', (state) => {
      remembered = JSON.parse(JSON.stringify(state));
    });
    await vi.waitUntil(() => 'API' in window);
    const { API: api } = window as unknown as { API: ScormRuntime['api'] };
    api.LMSInitialize('');
    call(api);
    view.conclude();
    view.destroy();
    reports.push(results.map(({ isCompleted }) => isCompleted));
  }
  vi.useRealTimers();
  return reports;
}

const say =
  (status: string): Call =>
  (api) =>
    api.LMSSetValue('cmi.core.lesson_status', status);

test('a package that begins again stays completed, and one that speaks of its status is taken at its word', async () => {
  let begun = '';
  const look: Call = (api) => {
    begun = api.LMSGetValue('cmi.core.lesson_status');
  };
  expect(await visit([say('incomplete'), look, say('completed'), say('incomplete')])).toEqual([
    [false],
    [false],
    [false, true],
    [true],
  ]);
  expect(begun).toBe('incomplete');
  expect(await visit([look])).toEqual([[false, true]]);
});
