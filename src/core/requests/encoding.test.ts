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
