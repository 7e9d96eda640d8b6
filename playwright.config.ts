import { defineConfig, devices } from '@playwright/test';

const port = Number(process.env.PORT ?? 4000);

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: process.env.CI ? 1 : 0,
  workers: process.env.CI ? 6 : 4,
  reporter: process.env.CI ? [['list']] : [['line']],
  use: {
    baseURL: `http://localhost:${port}`,
    trace: 'retain-on-failure',
    launchOptions: {
      // The machine's own browser; `tools/run.mjs` finds or installs it and names it here.
      executablePath: process.env.CHROMIUM,
      args: ['--disable-background-networking', '--disable-component-update', '--disable-quic', '--no-first-run'],
    },
  },
  projects: [{ name: 'chromium', use: { ...devices['Desktop Chrome'] } }],
  webServer: {
    command: 'npx tsx backend/main.ts',
    env: { PORT: String(port), SERVICE_PORT: String(port + 1) },
    url: `http://localhost:${port}`,
    reuseExistingServer: !process.env.CI,
  },
});
