/*
 * Switches languages against a stubbed network, stubbed device languages and real storage calls,
 * and checks what the learner would then read. i18next, the default locale of the date library,
 * `localStorage` and the queue of changes in `localization` are shared by the tests, so each is
 * followed by a return to English. Changes run one after another, so awaiting the last also waits
 * for those before it.
 */
import { format } from 'date-fns';
import { afterEach, expect, test, vi } from 'vitest';
import { AppEventBus } from '@/core/eventBus';
import { pickRandomTranslation } from './i18n';
import { localization } from './localization';
import { rememberQueryParam } from './remembered';
import { findStartLanguage } from './startLanguage';

/**
 * Keys are the part of the address between `locales/` and `.json`. Every answer has status 200, so
 * only the body shows that a catalogue is absent.
 */
const serve = (catalogues: Record<string, object>) =>
  vi.stubGlobal('fetch', async (address: string) => {
    const path = address.replace(/^.*locales\/|\.json.*$/g, '');
    // As a host does that answers every unknown address with the start page.
    return new Response(catalogues[path] ? JSON.stringify(catalogues[path]) : '<!doctype html>');
  });

afterEach(async () => {
  // Comes before the clearing because it can write to storage itself: where the stubbed device
  // still says `de`, English counts as a choice and is remembered.
  await localization.change('en');
  vi.unstubAllGlobals();
  localStorage.clear();
});

test('a change of language reaches texts, dates and the page, and the last one stays', async () => {
  serve({ 'fr/learners-experience': { home: { search: 'Chercher' } } });

  // Left unawaited, so that two changes are under way at once; `fr-CA` is queued behind `de` and
  // wins. Its texts come from `fr`, and `home.library`, which is not served there, from English.
  localization.change('de');
  await localization.change('fr-CA');

  expect(__l10n.language).toBe('fr-CA');
  expect(document.documentElement.lang).toBe('fr-CA');
  expect([__l10n.t('home.search'), __l10n.t('home.library')]).toEqual(['Chercher', 'Library']);
  expect(format(new Date(2024, 4, 1), 'PPPP')).toBe('mercredi 1 mai 2024');

  // Without texts in a language, its dates would stand in English sentences.
  await localization.change('fi');
  expect(format(new Date(2024, 4, 1), 'PPPP')).toBe('Wednesday, May 1st, 2024');

  await localization.change('fr');
  await localization.change('sw');
  expect(document.documentElement.lang).toBe('en');
  expect(format(new Date(2024, 4, 1), 'PPPP')).toBe('Wednesday, May 1st, 2024');
});

test('the app follows the language of the device until another is chosen', async () => {
  serve({});
  const startIn = (...languages: string[]) => {
    vi.stubGlobal('navigator', { languages });
    return findStartLanguage();
  };
  expect(startIn('is', 'de-AT')).toBe('de-AT');
  // This choice equals the device's language, so it is forgotten, and the next start follows `fr`.
  // `nl` differs from the device and is stored, so it outlives the move to `de`.
  await localization.change('de-AT');
  expect(startIn('fr')).toBe('fr');
  await localization.change('nl');
  expect(startIn('de')).toBe('nl');
});

// Spanish puts a million in the plural category `many`, which its catalogue here lacks, so the
// `other` form is expected. Russian takes `few` for 22, Czech `many` for 1.5, Chinese `other` even
// for 1.
test.each([
  ['es', 1_000_000, '1000000 cursos'],
  ['ru', 22, '22 курса'],
  ['cs', 1.5, '1,5 kurzu'],
  ['zh-TW', 1, '1 門課程'],
])('%s counts %d', async (language, count, text) => {
  const plural = (forms: object) => ({ collections: forms });
  serve({
    'es/learners-experience': plural({ courseCount_one: '{{count}} curso', courseCount_other: '{{count}} cursos' }),
    'ru/learners-experience': plural({ courseCount_few: '{{count}} курса', courseCount_other: '{{count}} курсов' }),
    'cs/learners-experience': plural({ courseCount_many: '{{count}} kurzu', courseCount_other: '{{count}} kurzů' }),
    'zh-tw/learners-experience': plural({ courseCount_other: '{{count}} 門課程' }),
  });
  await localization.change(language);
  expect(__l10n.t('collections.courseCount', { count })).toBe(text);
});

test('a catalogue is asked for again when the connection fails', async () => {
  vi.useFakeTimers();
  const answer = vi.fn(async () => new Response('{ "home": { "search": "Cerca" } }'));
  vi.stubGlobal('fetch', answer.mockRejectedValueOnce(new TypeError('Failed to fetch')));

  localization.change('it');
  // A retry waits on a timer, which is faked here; `vi.waitFor` moves fake timers on between its
  // checks.
  await vi.waitFor(() => expect(__l10n.t('home.search')).toBe('Cerca'));
  vi.useRealTimers();
});

test('texts that did not come without a line are there once it is back', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', vi.fn().mockRejectedValue(new TypeError('Failed to fetch')));
  localization.change('pl');
  await vi.waitFor(() => expect(document.documentElement.lang).toBe('pl'), 60_000);
  expect(__l10n.t('home.search')).toBe('Search');
  vi.useRealTimers();
  serve({ 'pl/learners-experience': { home: { search: 'Szukaj' } } });
  AppEventBus.emit('line-back');
  // Without a language this returns the end of the queue, to which the event has added the reload,
  // so it must come after the emit.
  await localization.change();
  expect(__l10n.t('home.search')).toBe('Szukaj');
});

test('a picked title is one of the list, the outer ones half as often', () => {
  // With five titles the index is the chance × 4, rounded: 0.12 gives 0.48 and so 0, 0.13 gives
  // 0.52 and so 1, 0.88 gives 3.52 and so 4.
  const titles = [0, 0.12, 0.13, 0.5, 0.87, 0.88, 0.999].map((chance) => {
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    return pickRandomTranslation('dialog.error.titles');
  });
  expect(titles).toEqual([
    ...['Dagnabbit!', 'Dagnabbit!', 'Nuts and bolts!', 'Uh oh!', 'Hmmm...', 'What the..!?', 'What the..!?'],
  ]);
});

// A refused address leaves the stored value alone (`%C3%A7` is ç, which `\w` does not match),
// while a refused stored value is removed.
test.each([
  ['?lang=fr', 'kept', 'fr', 'fr'],
  ['', 'kept', 'kept', 'kept'],
  ['?lang=fran%C3%A7ais', 'kept', undefined, 'kept'],
  ['', 'a\nb', undefined, null],
  ['#/home?lang=de', null, 'de', 'de'],
])('address %j over stored %j gives %j', (address, stored, given, kept) => {
  history.replaceState(null, '', `/${address}`);
  if (stored) localStorage.setItem('key', stored);
  expect(rememberQueryParam('lang', 'key', (value) => /^\w+$/.test(value))).toBe(given);
  expect(localStorage.getItem('key')).toBe(kept);
});
