/*
 * Installs the packages first, so the dynamic import below can find vite.
 */
import { installPackages } from './install.mjs';

installPackages();
const { createServer } = await import('vite');
const server = await createServer({ server: { open: !process.env.CI && process.stdout.isTTY } });
await server.listen();
server.printUrls();
