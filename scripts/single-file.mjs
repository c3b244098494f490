import { mkdirSync, writeFileSync } from 'node:fs';
import { build } from 'vite';

/** Writes the Ziwei tool, its chart face included, as one page that opens from disk. */

const TARGET = 'dist-single/ziwei.html';

const textOf = (asset) =>
  typeof asset.source === 'string' ? asset.source : new TextDecoder().decode(asset.source);

/** Inside a script element, these sequences would end the element or change how it is read. */
const inScript = (code) => code.replace(/<(?=\/script|script|!--)/gi, '\\x3C');

/** A page built with everything it loads put into its text; links to other files are dropped. */
async function inlinePage(page) {
  const [result] = [
    await build({
      configFile: false,
      base: './',
      publicDir: false,
      logLevel: 'warn',
      build: {
        write: false,
        target: 'es2022',
        modulePreload: false,
        assetsInlineLimit: Number.POSITIVE_INFINITY,
        chunkSizeWarningLimit: 4000,
        rolldownOptions: {
          input: page,
          output: { codeSplitting: false, comments: { legal: true, annotation: false, jsdoc: false } },
        },
      },
    }),
  ].flat();
  if (!result || !('output' in result)) throw new Error(`${page} was not built`);

  const script = result.output.find((file) => file.type === 'chunk')?.code ?? '';
  const assets = result.output.filter((file) => file.type === 'asset');
  const styles = assets.filter((file) => file.fileName.endsWith('.css')).map(textOf);
  const html = assets.find((file) => file.fileName.endsWith('.html'));
  if (!html) throw new Error(`${page} has no page text`);
  return textOf(html)
    .replace(/<script type="module"[^>]*src=[^>]*><\/script>|<link[^>]*href=[^>]*>/g, '')
    .replace('</head>', () => `<style>${styles.join('\n')}</style></head>`)
    .replace('</body>', () => `<script type="module">${inScript(script)}</script></body>`);
}

export async function buildSingleFile(stamp) {
  const face = await inlinePage('apps/ziwei/ov/index.html');
  const tool = await inlinePage('apps/ziwei/index.html');
  const hooks = `globalThis.__ZW_BUILD__ = ${JSON.stringify(stamp)}; globalThis.__ZW_FACE__ = ${JSON.stringify(face)};`;
  mkdirSync('dist-single', { recursive: true });
  writeFileSync(
    TARGET,
    tool.replace('<head>', () => `<head><script>${inScript(hooks)}</script>`),
  );
  console.log(`${TARGET} opens from disk`);
}
