import ranges from '@fontsource/noto-sans/unicode.json';
import { globalFontFace } from '@vanilla-extract/css';
import { european } from './ranges.json';

/** Each file loads when the first of its letters shows. Where two hold a letter, the later one gives it. */
const scripts = [
  { name: 'vietnamese', range: ranges.vietnamese },
  { name: 'greek', range: ranges.greek },
  { name: 'cyrillic', range: ranges.cyrillic },
  { name: 'european', range: european },
  { name: 'latin', range: ranges.latin },
];

const faces = [
  { fontWeight: 300, fontStyle: 'normal' },
  { fontWeight: 400, fontStyle: 'normal' },
  { fontWeight: 400, fontStyle: 'italic' },
  { fontWeight: 500, fontStyle: 'normal' },
  { fontWeight: 500, fontStyle: 'italic' },
  { fontWeight: 600, fontStyle: 'normal' },
  { fontWeight: 700, fontStyle: 'normal' },
];

for (const { name, range } of scripts) {
  const folder = name === 'european' ? '.' : '@fontsource/noto-sans/files';
  globalFontFace(
    'Noto Sans',
    faces.map((face) => ({
      ...face,
      src: `url("${folder}/noto-sans-${name}-${face.fontWeight}-${face.fontStyle}.woff2") format("woff2")`,
      unicodeRange: range,
    })),
  );
}

// Hebrew letters come from the device.
globalFontFace(
  'Noto Sans',
  [300, 400, 500, 600, 700].map((fontWeight) => ({
    fontWeight,
    src: 'local("Arial")',
    unicodeRange: 'U+0590-05FF,U+FB1D-FB4F',
  })),
);

// "block" shows nothing while the font loads: a fallback font would show wrong characters.
globalFontFace('icons', { src: 'url("./icons.woff2") format("woff2")', fontDisplay: 'block' });
