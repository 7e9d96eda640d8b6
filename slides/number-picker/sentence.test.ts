/*
 * Checks where a sentence is cut for the wheels: hashes win over a digit that comes earlier, 99
 * isn't found inside 1999, and 1,999 is found as 1999.
 */
import { expect, test } from 'vitest';
import { splitAtNumber } from './sentence';

test.each([
  ['We sell ## lamps', { value: 3 }, 'We sell', 'lamps'],
  ['5 lamps and ## mugs', { value: 5 }, '5 lamps and', 'mugs'],
  ['It costs $99, with a bulb', { value: 99, prefix: '$', suffix: ',' }, 'It costs', 'with a bulb'],
  ['In 1999 we sold 99', { value: 99 }, 'In 1999 we sold', ''],
  ['We sold 1,999 lamps', { value: 1999 }, 'We sold', 'lamps'],
  ['Don&#39;t guess', { value: 5 }, "Don't guess", ''],
  ['<span style="color: #ffcc00">We sell</span> ## lamps', {}, '<span style="color: #ffcc00">We sell</span>', 'lamps'],
  [
    '<p class="a">We sell <b>##</b> lamps</p>',
    {},
    '<p class="a">We sell <b></b></p>',
    '<p class="a"><b></b> lamps</p>',
  ],
  // Cut as text, this would leave an element that runs code.
  [
    '<a title="## <img src=x onerror=alert(1)>">We sell</a>',
    {},
    '<a title="## <img src=x onerror=alert(1)>">We sell</a>',
    '',
  ],
])('%s', (sentence, number, before, after) => {
  // The sentence is parsed as HTML and written out again, so an entity such as that in "Don&#39;t"
  // comes back as a plain apostrophe.
  expect(splitAtNumber(sentence, number)).toEqual({ before, after });
});
