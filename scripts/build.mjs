import { installPackages } from './install.mjs';

installPackages();
const { build } = await import('vite');
await build(process.argv.includes('--single') ? { configFile: 'vite.single.config.ts' } : {});
