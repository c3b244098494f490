/** Everything that must hold before a change lands: types, lint, rules, the build and the pages. */
import { installBrowser, installPackages, run } from './install.mjs';

installPackages();
process.env.CHROMIUM_PATH = installBrowser();

const steps = [
  ['tsc', '--noEmit'],
  ['biome', 'check', '.'],
  ['vite', 'build', '--logLevel', 'warn'],
  ['vitest', 'run'],
];
for (const [tool, ...args] of steps) {
  console.log(`\n— ${tool} ${args.join(' ')}`);
  if (!run('npx', ['--no-install', tool, ...args], { shell: process.platform === 'win32' })) process.exit(1);
}
