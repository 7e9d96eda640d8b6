import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { defineConfig, type Plugin } from 'vite';
import { oldestBrowsers } from '../tools/oldestBrowsers.ts';
import { precompress } from '../tools/precompress.ts';
import { retriableImports } from '../tools/retriableImports.ts';

/** What the slide types of only one category stand on comes with the first of them. */
const bases = {
  advanced: /\/pellum\/slide\/(FrameView|PackageView)\.ts$/,
  game: /\/(pellum\/slide\/GameView|slides\/markup\/game)\.ts$/,
  numbers: /\/pellum\/slide\/(DialView|ValueView|turning)\.ts$/,
};

/** Slide types of a category often stand side by side in a lesson: they come in one file. */
function categoryOf(file: string): string | null {
  for (const [category, files] of Object.entries(bases)) if (files.test(file)) return category;
  const folder = file.match(/^(.*\/slides\/[^/]+)\/(?:view|template|style|questions)\./)?.[1];
  const record = folder && `${folder}/record.ts`;
  if (!record || !existsSync(record)) return null;
  const category = readFileSync(record, 'utf8').match(/category: '(.+)'/)?.[1] ?? 'other';
  return category.toLowerCase().replace(/\W+/g, '-');
}

const page = (name: string) => fileURLToPath(new URL(name, import.meta.url));

/** The local back end passes the player's pages on from here, as if they were built. */
const livePort = Number(process.env.PORT ?? 4000) + 2;

/** The kinds with which most lessons begin. */
const firstKinds = /\/(rolldown-runtime|slides|content|multiple-choice)-[^/]+\.(js|css)$/;

/** The player learns only from its host which slides there are. What the first one needs is on its way by then. */
const preloadFirstKinds: Plugin = {
  name: 'preload-first-kinds',
  transformIndexHtml: {
    order: 'post',
    handler: (_, { bundle = {} }) =>
      Object.keys(bundle)
        .filter((file) => firstKinds.test(file))
        .map((file) => {
          // Not as a script: one that fails to arrive could not be asked for again.
          const as = file.endsWith('.js') ? 'fetch' : 'style';
          return { tag: 'link', attrs: { rel: 'preload', as, crossorigin: true, href: `./${file}` }, injectTo: 'head' };
        }),
  },
};

export default defineConfig(({ command }) => ({
  root: page('.'),
  // Relative addresses: the same files are served under a versioned path on the web and packaged with the app on phones.
  base: command === 'build' ? './' : '/pellum-builds/latest/build/',
  plugins: [preloadFirstKinds, retriableImports(/\/start-/), oldestBrowsers(), precompress()],
  resolve: { tsconfigPaths: true },
  server: { port: livePort, strictPort: true, hmr: { clientPort: livePort }, fs: { allow: ['..'] } },
  build: {
    outDir: '../dist/pellum',
    emptyOutDir: true,
    sourcemap: 'hidden',
    rolldownOptions: {
      input: [page('index.html'), page('player.html')],
      // Few files, so that a slow line is asked seldom: what every lesson starts with, what slide types stand on, and
      // the types by their category.
      output: {
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [
            // Not the pages' own entries: each page runs only its own.
            { name: 'start', tags: ['$initial'], test: /^(?!.*\/pellum\/(?:index|player)\.)/, priority: 2 },
            // What few kinds of question ask for. It comes with the first of them.
            {
              name: 'moving',
              test: /\/pellum\/slide\/(Drawing|Stroke|SortableLists|DragAndDrop|homes)\.ts$/,
              priority: 2,
            },
            {
              name: 'slides',
              // The controls of videos come with the first of them, and so does what other services understand.
              test: /\/pellum\/(slide\/(?!videoControls)|social\/)|\/slides\/(markup\/\w+|questions|regions|scale|text)\.ts$/,
              priority: 1,
            },
            { name: categoryOf, debugName: 'categories', priority: 2 },
          ],
        },
      },
    },
  },
}));
