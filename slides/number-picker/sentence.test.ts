import { expect, test } from 'vitest';
import { splitAtNumber } from './sentence';

test.each([
  ['We sell ## lamps', { value: 3 }, 'We sell', 'lamps'],
  ['5 lamps and ## mugs', { value: 5 }, '5 lamps and', 'mugs'],
  ['It costs $99, with a bulb', { value: 99, prefix: '$', suffix: ',' }, 'It costs', 'with a bulb'],
  ['In 1999 we sold 99', { value: 99 }, 'In 1999 we sold', ''],
  ['Don&#39;t guess', { value: 5 }, 'Don&#39;t guess', ''],
])('%s', (sentence, number, before, after) => {
  expect(splitAtNumber(sentence, number)).toEqual({ before, after });
});
