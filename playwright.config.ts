import { defineConfig } from '@playwright/test';

// Journeys share nothing, so each goes to the next worker that is free, whatever file it stands in.
export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  fullyParallel: true,
  workers: '100%',
  timeout: 120_000,
  // A busy machine can hold up one step out of thousands. Whoever passes only the second time is named in the summary.
  retries: 1,
  outputDir: 'e2e/.results/journeys',
  reporter: './e2e/reporter.ts',
});
