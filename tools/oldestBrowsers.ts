import type { Plugin } from 'vite';
import { newerFeatures } from './newerFeatures.ts';

/** The oldest browsers that run the app and the player. README names them too. */
const OLDEST = { safari: 15.5, chrome: 108, firefox: 121 };
const names = Object.entries(OLDEST).map(([browser, version]) => browser + version);

/** Builds for them, and fails where something newer has come in, be it with a package. */
export const oldestBrowsers = (): Plugin => ({
  name: 'oldest-browsers',
  apply: 'build',
  config: () => ({
    build: {
      target: names,
      // Safari 15 gets class fields wrong. None here hides an accessor, so constructors may simply set them.
      rolldownOptions: { transform: { assumptions: { setPublicClassFields: true } } },
    },
  }),
  generateBundle: {
    // Once all styles are there
    order: 'post',
    handler(_, bundle) {
      const { inScript, inStyles } = newerFeatures(OLDEST);
      const lacks = Object.values(bundle).flatMap((file) => {
        const isStyle = file.type === 'asset' && file.fileName.endsWith('.css');
        const found = file.type === 'chunk' ? inScript(file.code) : isStyle ? inStyles(String(file.source)) : [];
        return found.length ? [`${file.fileName}: ${found.join(', ')}`] : [];
      });
      if (lacks.length) this.error(`${names.join(', ')} don't all know\n${lacks.join('\n')}`);
    },
  },
});
