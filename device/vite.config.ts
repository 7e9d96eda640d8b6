import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

export default defineConfig({
  publicDir: false,
  resolve: { tsconfigPaths: true },
  build: {
    outDir: 'dist/device',
    target: 'es2022',
    rolldownOptions: {
      input: fileURLToPath(new URL('index.ts', import.meta.url)),
      // The page loads it as a plain script.
      output: { format: 'iife', entryFileNames: 'cordova.js' },
    },
  },
});
