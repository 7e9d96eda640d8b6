import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { NAMESPACES } from '../src/core/texts/keys.ts';

const SOURCE = 'www/locales';

/** The texts that the learner app reads: { "de/tq-web-ui.json": "{…}" }. */
function readTexts(): Record<string, string> {
  const names = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' }).sort();
  const isRead = (name: string) => NAMESPACES.some((namespace) => name.endsWith(`/${namespace}.json`));
  return Object.fromEntries(names.filter(isRead).map((name) => [name, readFileSync(`${SOURCE}/${name}`, 'utf8')]));
}

/**
 * Puts the app's texts into a folder that is named after their content, `import.meta.env.TEXTS`, which browsers keep for
 * good: nobody finds old texts under a new address, and those of a release that is still being copied are missing.
 */
export function versionedTexts(): Plugin {
  const texts = readTexts();
  const version = createHash('sha256').update(JSON.stringify(texts)).digest('hex').slice(0, 8);
  const folder = `assets/locales-${version}`;
  return {
    name: 'versioned-texts',
    // The test tool takes over only what is defined before its turn.
    enforce: 'pre',
    config: (_, { command }) => ({
      define: { 'import.meta.env.TEXTS': JSON.stringify(command === 'build' ? folder : 'locales') },
    }),
    generateBundle() {
      // The gallery, which has no public files, reads the app's.
      if (!this.environment.config.publicDir) return;
      for (const [name, source] of Object.entries(texts))
        this.emitFile({ type: 'asset', fileName: `${folder}/${name}`, source });
    },
  };
}
