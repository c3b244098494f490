import { readdirSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { build, type Plugin } from 'vite';
import { RELEASE } from '../release.ts';

const isScript = (file: string): boolean => /(^|\/)sw\.js$/.test(file);

/** A page is stored under its folder's address: hosts may redirect from ".../index.html". */
const address = (file: string): string => `./${file.replace(/(^|\/)index\.html$/, '$1')}`;

const builtFiles = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
    .filter((file) => !isScript(file))
    .sort();

/**
 * Compiles one page-cache script. Its head is added as plain text, since installed pages read the name from
 * there, in single quotes.
 */
async function buildWorker(source: string, target: string, cache: string, files: string[]): Promise<void> {
  const [result] = [
    await build({
      configFile: false,
      publicDir: false,
      logLevel: 'warn',
      build: {
        write: false,
        minify: false,
        target: 'es2022',
        rolldownOptions: { input: source, output: { format: 'iife' } },
      },
    }),
  ].flat();
  if (!result || !('output' in result)) throw new Error(`${source} was not built`);
  const head = `const CACHE = '${cache}';\nconst FILES = ${JSON.stringify(files, null, 2)};\n`;
  writeFileSync(target, head + result.output[0].code);
}

/** Writes the two page caches after the site, with the lists of the files that were really built. */
export function pageCaches(): Plugin {
  let outDir = '';
  return {
    name: 'page-caches',
    apply: 'build',
    configResolved: (config) => {
      outDir = join(config.root, config.build.outDir);
    },
    closeBundle: async () => {
      const files = builtFiles(outDir);
      const tool = files
        .filter((file) => /^apps\/(ziwei|shared)\//.test(file))
        .map((file) =>
          file.startsWith('apps/ziwei/') ? address(file.slice('apps/ziwei/'.length)) : `../${file.slice(5)}`,
        );
      const site = files.filter(
        (file) => !file.startsWith('icons/start-') && !file.endsWith('ov/index.html'),
      );
      await buildWorker('apps/ziwei/sw.ts', join(outDir, 'apps/ziwei/sw.js'), RELEASE.ziweiCache, tool);
      await buildWorker('sw.ts', join(outDir, 'sw.js'), RELEASE.rootCache, site.map(address));
    },
  };
}
