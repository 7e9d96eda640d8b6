// Makes the files in src/design/fonts: `node tools/fonts.mjs`. The font package's own file for Latin letters beyond
// English weighs 57 kB, nearly all of it for phonetic signs; these hold the letters of the European languages in 8 kB.
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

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

/** The glyphs that a class draws, after the icons of the same name. */
const glyphs = { ChevronUpIcon: 0xf129, ChevronDownIcon: 0xf12a };
const icons = readFileSync('src/design/icons/icons.ts', 'utf8');
const EM = 960;

function glyph([name, codePoint]) {
  const [, path] = icons.match(new RegExp(`'${name}',\\s*'([^']+)'`));
  // In fonts y grows upwards.
  const outline = svgpath(path)
    .scale(EM / 24, -EM / 24)
    .translate(0, EM)
    .round(0);
  return `<glyph glyph-name="${name}" unicode="&#${codePoint};" horiz-adv-x="${EM}" d="${outline}"/>`;
}

const font = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font horiz-adv-x="${EM}">
<font-face font-family="icons" units-per-em="${EM}" ascent="${EM}" descent="0"/><missing-glyph/>
${Object.entries(glyphs).map(glyph).join('\n')}
</font></defs></svg>`;
const drawn = String.fromCodePoint(...Object.values(glyphs));
// A fixed time, so that the same drawings make the same file.
const whole = Buffer.from(svg2ttf(font, { ts: 0 }).buffer);
writeFileSync(`${target}/icons.woff2`, await subsetFont(whole, drawn, { targetFormat: 'woff2' }));
