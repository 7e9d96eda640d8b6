import { defineConfig, devices } from '@playwright/test';

// Not the port of `npm start`, so that tests never meet an app that happens to run.
const port = Number(process.env.PORT ?? 4010);

/** Another browser, such as "Desktop Safari", has to be installed with the test tool. */
const device = devices[process.env.TEST_DEVICE ?? 'Desktop Chrome'];
const browser = device?.defaultBrowserType;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: process.env.CI ? 1 : 0,
  workers: process.env.CI ? '75%' : '50%',
  reporter: process.env.CI ? [['list'], ['./e2e/lastPages.ts']] : [['line']],
  // A busy machine takes its time, and waiting longer costs nothing where nothing is wrong.
  timeout: 240_000,
  expect: { timeout: 30_000 },
  use: {
    baseURL: `http://localhost:${port}`,
    trace: 'retain-on-failure',
    launchOptions:
      browser === 'chromium'
        ? {
            // The machine's own browser; `tools/run.mjs` finds or installs it and names it here.
            executablePath: process.env.CHROMIUM,
            args: ['--disable-background-networking', '--disable-component-update', '--disable-quic', '--no-first-run'],
          }
        : {},
  },
  projects: [{ name: browser, use: { ...device } }],
  webServer: {
    command: 'node --import tsx backend/main.ts',
    env: { PORT: String(port) },
    url: `http://localhost:${port}`,
    // Whoever names a port may have a server there.
    reuseExistingServer: Boolean(process.env.PORT),
  },
});
