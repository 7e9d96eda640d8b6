import type { Plugin } from 'vite';

/** How the build tool begins what loads code, which is put in place of it. */
const LOADER = 'export const __vitePreload';

/**
 * A browser remembers code that did not arrive, and an `import()` of it fails from then on until the page is reloaded.
 * So its files are fetched before, which can be tried again, and the import finds them in the browser's cache. The failure
 * tells the "status" with which the server refuses: what a new release has replaced is gone, and no try brings it.
 */
const FETCH_FIRST = `
const fetchWhole = async (url) => {
  const response = await fetch(url);
  if (!response.ok) throw Object.assign(new Error('Failed to fetch ' + url), { status: response.status });
  await response.arrayBuffer();
};
const fetched = new Map();
const fetchOnce = (url) => {
  if (!fetched.has(url)) fetched.set(url, fetchWhole(url));
  fetched.get(url).catch(() => fetched.delete(url));
  return fetched.get(url);
};
const isStyle = (file) => file.endsWith('.css');
${LOADER} = (load, files = [], importer) => {
  const code = files.filter((file) => !isStyle(file)).map((file) => fetchOnce(assetsURL(file, importer)));
  return loadStyles(() => Promise.all(code).then(load), files.filter(isStyle), importer);
};
`;

/** `isThere` names the files that are there before anything is imported: they come with the page. */
export function retriableImports(isThere: RegExp): Plugin {
  let isRewritten = false;
  return {
    name: 'retriable-imports',
    apply: 'build',
    config: () => ({
      build: {
        modulePreload: {
          // A browser that can't load ahead loads when the code is needed.
          polyfill: false,
          // The build tool lists no files for an import without dependencies, so the file itself is added.
          resolveDependencies: (imported, files, { hostType }) =>
            hostType === 'html'
              ? files
              : [...new Set([imported, ...files])].filter((file) => file.endsWith('.css') || !isThere.test(file)),
        },
      },
    }),
    transform: {
      filter: { id: /vite\/preload-helper\.js$/ },
      handler(code) {
        isRewritten = code.includes(LOADER);
        return code.replace(LOADER, 'const loadStyles') + FETCH_FIRST;
      },
    },
    buildEnd(error) {
      if (!error && !isRewritten) this.error(`"${LOADER}" is gone: code that did not arrive would stay lost`);
    },
  };
}
