// Makes the files in src/design/fonts: `node tools/fonts.mjs`. The font package's own file for Latin letters beyond
// English weighs 57 kB, nearly all of it for phonetic signs; these hold the letters of the European languages in 8 kB.
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';

const target = 'src/design/fonts';
const source = 'node_modules/@fontsource/noto-sans';

const { european } = JSON.parse(readFileSync(`${target}/ranges.json`, 'utf8'));

/** "U+0041-0043" names the letters "ABC". */
function lettersOf(range) {
  const [first, last = first] = range.replace('U+', '').split('-');
  const start = Number.parseInt(first, 16);
  const count = Number.parseInt(last, 16) - start + 1;
  return Array.from({ length: count }, (_, i) => String.fromCodePoint(start + i)).join('');
}

const letters = european.split(',').map(lettersOf).join('');
for (const face of ['300-normal', '400-normal', '400-italic', '500-normal', '500-italic', '600-normal', '700-normal']) {
  const whole = readFileSync(`${source}/files/noto-sans-latin-ext-${face}.woff2`);
  writeFileSync(
    `${target}/noto-sans-european-${face}.woff2`,
    await subsetFont(whole, letters, { targetFormat: 'woff2' }),
  );
}
copyFileSync(`${source}/LICENSE`, `${target}/LICENSE`);
