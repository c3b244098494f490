import { installPackages, run } from './install.mjs';

installPackages();
process.exit(run('npx', ['--no-install', 'vitest', 'bench', '--run', '--project', 'unit']) ? 0 : 1);
