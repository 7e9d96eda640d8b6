/*
 * Pins down how `decodeReply` treats `null`: which fields become empty values, which become
 * `undefined`, and that data on slides keeps its own.
 */
import { expect, test } from 'vitest';
import { decodeReply } from './encoding';

test('a slide on which its author has left nothing is an empty one, and what stands on others stays as it is', () => {
  const slides = [{ id: 'a', data: null }, null, { id: 'b', data: { title: null } }];
  expect(decodeReply(JSON.stringify({ configuration: { slides } }))).toEqual({
    configuration: {
      slides: [
        { id: 'a', data: {} },
        { id: 'b', data: { title: null } },
      ],
    },
  });
});

test('what comes as null is absent, and empties the field of an older record; what slides hold stays', () => {
  const slides = [{ data: { title: null, answers: [null, 1] } }];
  const reply = {
    title: null,
    link: null,
    posts: [null, { content: null }],
    quiz: { slides, styleConfiguration: null },
    items: null,
  };
  // The older record is spread first, so `link` loses its address only because the decoded reply
  // still has that key, with `undefined`. `toStrictEqual` is needed to tell such a key from a
  // missing one.
  expect({ link: 'https://example.com', ...(decodeReply(JSON.stringify(reply)) as object) }).toStrictEqual({
    title: '',
    link: undefined,
    posts: [{ content: '' }],
    quiz: { slides, styleConfiguration: {} },
    items: [],
  });
  expect(decodeReply('[null,{"courses":[{},null]}]')).toEqual([{ courses: [{}] }]);
});
