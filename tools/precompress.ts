import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import type { Plugin } from 'vite';

const compress = promisify(brotliCompress);

/**
 * Puts a compressed copy beside each text file that never changes: of one that a deployment replaces, a server would go on
 * sending the old copy. Servers send it instead: an eighth less to wait for.
 */
export function precompress(): Plugin {
  let folder = '';
  let isWritten = false;
  return {
    name: 'precompress',
    apply: 'build',
    configResolved: ({ root, build }) => {
      folder = resolve(root, build.outDir, build.assetsDir);
    },
    writeBundle: () => {
      isWritten = true;
    },
    async closeBundle() {
      if (!isWritten) return;
      const files = await readdir(folder, { recursive: true });
      const texts = files.filter((file) => /\.(?:js|css|json|svg)$/.test(file)).map((file) => join(folder, file));
      await Promise.all(texts.map(async (file) => writeFile(`${file}.br`, await compress(await readFile(file)))));
    },
  };
}
