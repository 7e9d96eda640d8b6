import { type ChildProcess, spawn } from 'node:child_process';
import { serve } from '@hono/node-server';
import { type BrowserContext, type CDPSession, chromium, type Page } from '@playwright/test';
import { build } from 'vite';
import { webApp } from '../backend/webApp';
import { precompress } from '../tools/precompress';

export const openBrowser = () => chromium.launch({ executablePath: process.env.CHROMIUM });

/** Ports of its own, so that a running app is not in the way. */
const APP_PORT = Number(process.env.PORT ?? 4900);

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

/** Through the form, as the sample learner. */
export async function signIn(page: Page) {
  for (const [name, value] of Object.entries({ username: 'ada@example.com', password: 'learn' })) {
    const field = page.locator(`input[name=${name}]:visible`);
    await field.fill(value);
    await field.press('Enter');
  }
  await page.waitForURL('**/home');
}

/** A line as phones have it in many places, and a processor four times slower than this one. */
export const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 };
export const SLOWDOWN = 4;

async function slowDown(page: Page): Promise<CDPSession> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', SLOW_LINE);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return devtools;
}

/** A page on a slow phone, and what it has asked for: when, and its size as it came over the line, in bytes. */
export async function openOnPhone(context: BrowserContext) {
  const page = await context.newPage();
  await page.setViewportSize({ width: 390, height: 844 });
  const devtools = await slowDown(page);
  const requests: { url: string; type: string; sent: number; size: number }[] = [];
  const byId = new Map<string, (typeof requests)[number]>();
  devtools.on('Network.requestWillBeSent', ({ requestId, request, type = '', wallTime }) => {
    const entry = { url: request.url, type, sent: 1000 * wallTime, size: 0 };
    byId.set(requestId, entry);
    requests.push(entry);
  });
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    const entry = byId.get(requestId);
    if (entry) entry.size = encodedDataLength;
  });
  return { page, requests };
}

export const median = (values: number[]) => {
  const sorted = [...values].sort((a, b) => a - b);
  const middle = sorted.length / 2;
  return ((sorted[Math.floor(middle)] ?? 0) + (sorted[Math.ceil(middle) - 1] ?? 0)) / 2;
};
