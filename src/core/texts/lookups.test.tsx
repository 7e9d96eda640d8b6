/*
 * One awkward value goes through the plain, HTML and rich lookups; then built markup, plural
 * forms, another namespace and unknown keys are tried against the English texts.
 */
import { trusted } from '@slides/markup/markup';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { RichText } from './RichText';

/**
 * Each piece could be altered on insertion: `&` and the tag by HTML, `{{course}}` and `$t(title)`
 * by i18next, `$&` by `String.replace`, which reads it as the matched text.
 */
const course = 'R&D <title>{{course}}</title> $t(title) $&';

test('a value reads as typed in plain, HTML and rich text', () => {
  const typed = 'R&amp;D &lt;title&gt;{{course}}&lt;/title&gt; $t(title) $&amp;';

  expect(__l10n.t('locked.course.expired', { date: course })).toBe(`This course expired on ${course}.`);
  expect(__l10n.html('locked.course.expired', { date: course })).toBe(`This course expired on ${typed}.`);
  expect(renderToStaticMarkup(<RichText text="rating.how-was" values={{ course }} tags={{ title: <b /> }} />)).toBe(
    `How was <b>${typed}</b>?`,
  );
});

test('markup that the app built stays markup in HTML', () => {
  // `asMarkup` hands on the `markup` property as it is; a bare string would be escaped.
  const prerequisites = { markup: trusted('<strong>Safety</strong>') };
  expect(__l10n.html('locked.lesson.prerequisites', { prerequisites })).toBe(
    'To access this lesson, you need to complete <strong>Safety</strong>.',
  );
});

test('a rich text is bold without being told', () => {
  expect(renderToStaticMarkup(<RichText text="freemium.individual.add-courses" />)).toBe(
    'Get started by choosing some <strong>courses to add.</strong>',
  );
});

test('plural forms, other namespaces and keys that no catalogue holds', () => {
  expect([0, 1, 1.5].map((count) => __l10n.t('course.lesson-count', { count }))).toEqual([
    '0 lessons',
    '1 lesson',
    '1.5 lessons',
  ]);
  expect(__l10n.t('button.add-filter', { ns: 'tq-web-ui' })).toBe('Add filter');
  // An undefined value ends as an empty string through `missingInterpolationHandler`, so the text
  // stops after its blank.
  expect(__l10n.t('virtual-classrooms.multipleUpcoming', { course_title: undefined })).toMatch(/scheduled in $/);
  // The library answers an unknown key with the key itself, so `exists` is the way to tell.
  expect(__l10n.exists('slide-types.types.hologram')).toBe(false);
  // @ts-expect-error A misspelt key does not pass the type check.
  expect(__l10n.t('login.titel')).toBe('login.titel');
  // @ts-expect-error A plural text needs its count.
  __l10n.t('course.lesson-count');
});
