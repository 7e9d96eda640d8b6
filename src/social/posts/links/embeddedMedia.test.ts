/*
 * Checks which addresses become players and which don't. The first table compares the finished
 * player address, so it covers the pattern and the building of the address together; the second
 * expects no medium at all.
 */
import { expect, test, vi } from 'vitest';
import { findEmbeddedMedia } from './embeddedMedia';

// The Twitch players read the host name when their address is built, and their two rows expect
// this value as `parent`.
vi.stubGlobal('location', { hostname: 'app.example.com' });

// The Vimeo rows depend on the order of the services. `123456/a1b2` meets the pattern with a key
// first and becomes `123456?h=a1b2`. The channel address has no digits right after the host, so it
// falls through to the second pattern.
test.each([
  ['https://www.youtube.com/watch?t=5&v=abc-DEF_123', 'https://www.youtube.com/embed/abc-DEF_123'],
  ['https://youtu.be/abc123?si=x', 'https://www.youtube.com/embed/abc123'],
  ['https://m.youtube.com/shorts/abc123', 'https://www.youtube.com/embed/abc123'],
  [
    'https://soundcloud.com/some-one/a-track',
    'https://w.soundcloud.com/player/?url=https%3A%2F%2Fsoundcloud.com%2Fsome-one%2Fa-track&visual=true',
  ],
  ['https://vimeo.com/123456', 'https://player.vimeo.com/video/123456'],
  ['https://vimeo.com/123456/a1b2', 'https://player.vimeo.com/video/123456?h=a1b2'],
  ['https://vimeo.com/channels/staff/123456', 'https://player.vimeo.com/video/123456'],
  ['https://www.twitch.tv/videos/42', 'https://player.twitch.tv/?video=42&parent=app.example.com&autoplay=false'],
  ['https://twitch.tv/someone', 'https://player.twitch.tv/?channel=someone&parent=app.example.com&autoplay=false'],
  ['https://streamable.com/abc', 'https://streamable.com/e/abc'],
  ['https://dai.ly/x7abc', 'https://www.dailymotion.com/embed/video/x7abc'],
  ['https://www.mixcloud.com/some-one/a-show/', 'https://www.mixcloud.com/widget/iframe/?feed=%2Fsome-one%2Fa-show%2F'],
])('%s plays here', (address, player) => {
  expect(findEmbeddedMedia(address)?.address).toBe(player);
});

// Patterns are matched from the start of what follows the scheme. A service's name in a query,
// before a longer host or behind an `@` is therefore not enough, and neither is a host that merely
// ends like one. An address that isn't http or https leaves nothing to match.
test.each([
  'https://example.com/?next=https://www.youtube.com/watch?v=abc',
  'https://youtube.com.example.com/watch?v=abc',
  'https://example.com@youtube.com/watch?v=abc',
  'https://www.youtube.com/',
  'https://notvimeo.com/123456',
  'javascript:alert(1)//youtube.com/watch?v=abc',
])('%s does not', (address) => {
  expect(findEmbeddedMedia(address)).toBeUndefined();
});
