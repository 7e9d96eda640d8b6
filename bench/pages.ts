import { type ChildProcess, spawn } from 'node:child_process';
import { serve } from '@hono/node-server';
import { type Browser, chromium } from '@playwright/test';
import { build } from 'vite';
import { webApp } from '../backend/webApp';
import { precompress } from '../tools/precompress';

export const openBrowser = () => chromium.launch({ executablePath: process.env.CHROMIUM });

/** Ports of its own, so that a running app is not in the way. */
const APP_PORT = 4900;

export type Pages = { app: string; bare: string; close: () => void };

async function untilServed(address: string): Promise<void> {
  for (;;) {
    try {
      await fetch(address);
      return;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
}

/** The app with its back end, and beside it a bare React page behind the same kind of server. */
export async function servePages(): Promise<Pages> {
  await build({
    root: 'bench/bare',
    configFile: false,
    logLevel: 'warn',
    plugins: [precompress()],
    build: { outDir: '../../dist/bare', emptyOutDir: true },
  });
  const backend: ChildProcess = spawn('node', ['--import', 'tsx', 'backend/main.ts'], {
    env: { ...process.env, PORT: String(APP_PORT) },
  });
  const bare = serve({ fetch: webApp('dist/bare').fetch, port: APP_PORT + 2 });
  const pages = { app: `http://localhost:${APP_PORT}`, bare: `http://localhost:${APP_PORT + 2}` };
  await untilServed(pages.app);
  return {
    ...pages,
    close: () => {
      backend.kill();
      bare.close();
    },
  };
}

/** A fresh visit, with nothing cached: until `field` can be used, in milliseconds, and the script that it took. */
export async function firstVisit(browser: Browser, address: string, field: string) {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  const seen = await page.waitForFunction(
    (selector) => document.querySelector(selector)?.checkVisibility({ visibilityProperty: true }) && performance.now(),
    field,
    { polling: 'raf' },
  );
  const time = Number(await seen.jsonValue());
  const scriptBytes = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  );
  await context.close();
  return { time, scriptBytes };
}

export const median = (values: number[]) => {
  const sorted = [...values].sort((a, b) => a - b);
  const middle = sorted.length / 2;
  return ((sorted[Math.floor(middle)] ?? 0) + (sorted[Math.ceil(middle) - 1] ?? 0)) / 2;
};
