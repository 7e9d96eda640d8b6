import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { precompress } from '../tools/precompress.ts';

const page = (name: string) => fileURLToPath(new URL(name, import.meta.url));

/** The local back end passes the player's pages on from here, as if they were built. */
const livePort = Number(process.env.PORT ?? 4000) + 2;

export default defineConfig(({ command }) => ({
  root: page('.'),
  // Relative addresses: the same files are served under a versioned path on the web and packaged with the app on phones.
  base: command === 'build' ? './' : '/pellum-builds/latest/build/',
  plugins: [precompress()],
  resolve: { tsconfigPaths: true },
  server: { port: livePort, strictPort: true, hmr: { clientPort: livePort }, fs: { allow: ['..'] } },
  build: {
    outDir: '../dist/pellum',
    emptyOutDir: true,
    target: 'es2022',
    sourcemap: true,
    rolldownOptions: { input: [page('index.html'), page('player.html')] },
  },
}));
