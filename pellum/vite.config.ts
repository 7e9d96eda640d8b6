import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { precompress } from '../tools/precompress.ts';

const page = (name: string) => fileURLToPath(new URL(name, import.meta.url));

// Relative addresses: the same files are served under a versioned path on the web and packaged with the app on phones.
export default defineConfig({
  root: page('.'),
  base: './',
  plugins: [precompress()],
  resolve: { tsconfigPaths: true },
  build: {
    outDir: '../dist/pellum',
    emptyOutDir: true,
    target: 'es2022',
    sourcemap: true,
    rolldownOptions: { input: [page('index.html'), page('player.html')] },
  },
});
