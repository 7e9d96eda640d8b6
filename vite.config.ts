import { spawnSync } from 'node:child_process';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { firstLoad } from './tools/firstLoad.ts';
import { oldestBrowsers } from './tools/oldestBrowsers.ts';
import { precompress } from './tools/precompress.ts';
import { retriableImports } from './tools/retriableImports.ts';
import { signInPage } from './tools/signInPage.ts';
import { versionedTexts } from './tools/versionedTexts.ts';

// A style that is given a name, `style({…}, 'Card__Title')`, keeps it in production: restyled components, tests and
// the browser's inspector know a part by it.
const identifiers = ({ hash, debugId }: { hash: string; debugId?: string }) => `${debugId ?? ''}_${hash}`;

// Monitoring reports name the revision that was built; outside a repository there is none.
const revision = spawnSync('git', ['rev-parse', 'HEAD'], { encoding: 'utf8' }).stdout?.trim() ?? '';

export default defineConfig({
  plugins: [
    react(),
    vanillaExtractPlugin({ identifiers }),
    firstLoad(),
    signInPage({ identifiers }),
    versionedTexts(),
    retriableImports(/\/(libraries|drawing|drawing-libraries|start)-/),
    oldestBrowsers(),
    precompress(),
  ],
  publicDir: 'www',
  define: {
    'import.meta.env.REVISION': JSON.stringify(revision),
  },
  resolve: { tsconfigPaths: true },
  server: { port: Number(process.env.PORT ?? 4000), strictPort: true },
  build: {
    outDir: 'dist/app',
    sourcemap: 'hidden',
  },
  test: {
    include: ['{src,slides,pellum,backend,tools}/**/*.test.{ts,tsx}'],
    setupFiles: ['src/core/testing/setup.ts', 'src/app/features.ts'],
    environment: 'jsdom',
    // A process and a window for each file would take most of the time; setup.ts clears them between files.
    isolate: false,
    restoreMocks: true,
    // A busy machine takes its time, and waiting longer costs nothing where nothing is wrong.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    silent: 'passed-only',
  },
});
