import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  timeout: 120_000,
  expect: { timeout: 10_000 },
  fullyParallel: true,
  // Real cameras and encoders stall on a busy machine. The report names what needed a second go.
  retries: process.env['CI'] ? 1 : 0,
  workers: '50%',
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    actionTimeout: 30_000,
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env['BROWSER_PATH'] || undefined,
      args: ['--disable-background-networking', '--autoplay-policy=no-user-gesture-required'],
    },
  },
});
