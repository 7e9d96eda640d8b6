import { expect, test, vi } from 'vitest';
import { rewriteImageUrl, transformImageUrl } from './imageUrls';

const delivery = { baseUrl: 'https://media.test', transformedHostnames: ['pictures.test'] };

test.each([
  ['https://pictures.test/image/upload/v1/a.png?x=1#y', 'https://media.test/t_small/v1/a.png'],
  ['https://ada:pass@pictures.test:8080/v1/a.png', 'https://media.test/t_small/v1/a.png'],
  ['pictures.test/v1/a.png', 'https://media.test/t_small/v1/a.png'],
  ['/image/upload/a.png', 'https://media.test/t_small/a.png'],
  ['image/upload/a.png', 'https://media.test/t_small/image/upload/a.png'],
  ['https://elsewhere.test/image/upload/a.png', 'https://elsewhere.test/image/upload/a.png'],
  ['a.png', 'a.png'],
  ['file:///data/images/a.png', 'file:///data/images/a.png'],
  ['data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
])('%s is delivered from %s', (address, expected) => {
  expect(rewriteImageUrl(address, { ...delivery, transformation: 'small' })).toBe(expected);
});

test.each([
  [743, 'https://m.test/image/upload/c_limit,h_850/a/image/upload/b.png'],
  [744, 'https://m.test/image/upload/c_limit,h_2000/a/image/upload/b.png'],
])('a window of %i px loads %s', (innerWidth, expected) => {
  vi.stubGlobal('window', { innerWidth });
  expect(transformImageUrl('https://m.test/image/upload/a/image/upload/b.png')).toBe(expected);
});
