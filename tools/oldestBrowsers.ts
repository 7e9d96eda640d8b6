import type { Plugin } from 'vite';

/** The oldest browsers that run the app and the player. README names them too. */
const OLDEST = ['safari15.5', 'chrome108', 'firefox121'];

/** What one of them lacks, and what the build can't write otherwise. A pattern that looks back stops a whole file. */
const MISSING =
  /\(\?<[=!]|\bAbortSignal\.(?:any|timeout)\b|\.(?:toReversed|toSorted|toSpliced)\(|\b(?:Map|Object)\.groupBy\b|\bPromise\.(?:try|withResolvers)\b|\bURL\.canParse\b|\bArray\.fromAsync\b/g;

/** Builds for them, and fails where something newer has come in, be it with a package. */
export const oldestBrowsers = (): Plugin => ({
  name: 'oldest-browsers',
  apply: 'build',
  config: () => ({
    build: {
      target: OLDEST,
      // Safari 15 gets class fields wrong. None here hides an accessor, so constructors may simply set them.
      rolldownOptions: { transform: { assumptions: { setPublicClassFields: true } } },
    },
  }),
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) {
      const found = file.type === 'chunk' && file.code.match(MISSING);
      if (found) this.error(`${OLDEST.join(', ')} can't run ${file.fileName}: ${[...new Set(found)].join(' ')}`);
    }
  },
});
