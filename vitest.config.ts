import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // Loading the modules once saves most of the time; a test puts back the mode that it sets in one.
    isolate: false,
    pool: 'threads',
    maxWorkers: 4,
    reporters: ['default', './scripts/summary-reporter.ts'],
    projects: [
      {
        test: {
          name: 'unit',
          include: ['apps/**/*.test.ts'],
          // A busy machine is slow, not wrong.
          testTimeout: 60_000,
          benchmark: { include: ['apps/**/*.bench.ts'] },
        },
      },
      {
        test: {
          name: 'pages',
          include: ['tests/browser/**/*.test.ts'],
          benchmark: { include: ['tests/browser/**/*.bench.ts'] },
          globalSetup: ['tests/browser/serve.ts'],
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
