/*
 * Installs the packages, then builds the site, or the single-file form dated by the UTC day when
 * --single is given.
 */
import { installPackages } from './install.mjs';

// Comes before the dynamic import of vite, which may not be installed until now.
installPackages();
if (process.argv.includes('--single')) {
  const { buildSingleFile } = await import('./single-file.mjs');
  await buildSingleFile(new Date().toISOString().slice(0, 10));
} else {
  const { build } = await import('vite');
  await build();
}
