/*
 * Builds the `index.ts` beside it into a single script, `dist/device/cordova.js`; the input path
 * is resolved from this config's own place, not the working directory.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { oldestBrowsers } from '../tools/oldestBrowsers.ts';

export default defineConfig({
  publicDir: false,
  plugins: [oldestBrowsers()],
  resolve: { tsconfigPaths: true },
  build: {
    outDir: 'dist/device',
    rolldownOptions: {
      input: fileURLToPath(new URL('index.ts', import.meta.url)),
      // The page loads it as a plain script.
      output: { format: 'iife', entryFileNames: 'cordova.js' },
    },
  },
});
