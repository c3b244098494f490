/*
 * Builds the site, runs the benchmarks and prints the median of each in milliseconds. The figures
 * travel through a JSON report in a temporary folder, and the exit code is 0 only if the run
 * passed.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installBrowser, installPackages, run } from './install.mjs';

installPackages();
// Set before the first `run`, because child processes inherit this environment.
process.env.CHROMIUM_PATH = installBrowser();
if (!run('npx', ['--no-install', 'vite', 'build', '--logLevel', 'warn'])) process.exit(1);
const folder = mkdtempSync(join(tmpdir(), 'lumora-bench-'));
const report = join(folder, 'report.json');
const args = ['--no-install', 'vitest', 'bench', '--run', '--outputJson', report];
const passed = run('npx', args);
// A failed run may leave no report to read.
if (passed) {
  const { files } = JSON.parse(readFileSync(report, 'utf8'));
  const benchmarks = files.flatMap((file) => file.groups).flatMap((group) => group.benchmarks);
  console.log('Medians');
  for (const { name, median } of benchmarks) console.log(`  ${median.toFixed(4)} ms  ${name}`);
}
// Has to precede process.exit, which ends the script at once.
rmSync(folder, { recursive: true, force: true });
process.exit(passed ? 0 : 1);
