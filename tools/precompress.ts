import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import type { Plugin } from 'vite';

const compress = promisify(brotliCompress);

/** A deployment replaces its settings: a server would go on sending the compressed copy of the old ones. */
const isCopied = (file: string) => /\.(?:js|css|json|svg)$/.test(file) && !file.endsWith('settings.js');

/** Puts a compressed copy beside each text file of a build. Servers send it instead: an eighth less to wait for. */
export function precompress(): Plugin {
  let folder = '';
  return {
    name: 'precompress',
    apply: 'build',
    configResolved: ({ root, build }) => {
      folder = resolve(root, build.outDir);
    },
    async closeBundle() {
      const files = await readdir(folder, { recursive: true });
      const texts = files.filter(isCopied).map((file) => join(folder, file));
      await Promise.all(texts.map(async (file) => writeFile(`${file}.br`, await compress(await readFile(file)))));
    },
  };
}
