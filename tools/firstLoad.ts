import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';

/**
 * The first load comes in two halves: the start runs with the one while the other, which draws, is on its way. Each file
 * takes along whatever its modules import. Few releases change the libraries, so a returning learner has them already.
 */
const FILES = {
  libraries: /node_modules\/(react|redux|@reduxjs|redux-saga|@redux-saga|reselect|immer)\//,
  'drawing-libraries': /node_modules\/(react-dom|scheduler|final-form|react-final-form)\//,
  start: /src\/app\/main\.ts/,
  drawing: /src\/(app\/drawing|session\/login\/Login)\.tsx/,
};

/** What only a signed-in learner needs comes while the sign-in form shows. Other languages need the dates before. */
const SECOND_LOAD = {
  dates: /node_modules\/date-fns\/(?!locale\/(?!_lib|en-US))/,
  // The menus need the other two, which are too small for files of their own.
  learner: /\/(early|games\/selectors|offline\/Asset)\.ts$/,
};

/** What many screens are made of comes in one file: most of these parts weigh less than the request for one. */
const PARTS = { name: 'parts', test: /\/src\/design\//, minShareCount: 8 };

const groups = [...Object.entries({ ...FILES, ...SECOND_LOAD }).map(([name, test]) => ({ name, test })), PARTS];

/** Browsers compile all of such a file while it arrives, in place of reading it a second time when it runs. */
const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

/**
 * What the start page does to load the app. The libraries run without the settings, which the rest of the start needs. Once
 * the first of them has loaded, the line is free for the code that draws.
 */
const loadInOrder = (base: string, names: Record<string, string>) => `
      const isPageThere = new Promise((done) => {
        if (document.readyState !== 'loading') done();
        document.addEventListener('readystatechange', done);
      });
      const isDrawn = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
      const loadCodeAhead = (name) => loadAhead('modulepreload', '${base}' + name);
      try {
        if (isFormFirst) {
          await isPageThere;
          loadTextsAhead();
        }
        loadCodeAhead('${names.libraries}');
        loadCodeAhead('${names.start}');
        if (isFormFirst && !document.hidden) await isDrawn();
        await import('${base}${names.libraries}');
        import('${base}${names['drawing-libraries']}').catch(() => undefined);
        loadCodeAhead('${names.drawing}');
        await isPageThere;
        await import('${base}${names.start}');
      } catch {
        showLoadFailure();
      }
    `;

/** Divides the code that the start page needs, and asks for it in the order in which it is used. */
export function firstLoad(): Plugin {
  let base = '/';
  let names: Record<string, string> = {};
  return {
    name: 'first-load',
    // The gallery, which names its page, is none of the app's.
    apply: ({ build }, { command }) => command === 'build' && !build?.rolldownOptions?.input,
    config: () => ({ build: { rolldownOptions: { output: { codeSplitting: { groups } } } } }),
    configResolved: (config) => {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
        names = Object.fromEntries(
          chunks.filter(({ name }) => name in FILES).map((file) => [file.name, file.fileName]),
        );
        const styles = chunks.find(({ name }) => name === 'drawing')?.viteMetadata?.importedCss ?? [];
        const tags: HtmlTagDescriptor[] = [...styles].map((name) => {
          return { tag: 'link', attrs: { rel: 'stylesheet', crossorigin: true, href: base + name } };
        });
        tags.push({ tag: 'script', attrs: { type: 'module', async: true }, children: loadInOrder(base, names) });
        return {
          html: html.replace(/<script type="module" crossorigin src=.*?<\/script>\s*/g, ''),
          tags: tags.map((tag) => ({ ...tag, injectTo: 'head' })),
        };
      },
    },
    async writeBundle({ dir = '' }) {
      for (const name of Object.values(names)) {
        const file = join(dir, name);
        await writeFile(file, COMPILE_AT_ONCE + (await readFile(file, 'utf8')));
        const map = JSON.parse(await readFile(`${file}.map`, 'utf8'));
        await writeFile(`${file}.map`, JSON.stringify({ ...map, mappings: `;${map.mappings}` }));
      }
    },
  };
}
