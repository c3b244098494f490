import { defineConfig } from 'vite';
import { pageCaches } from './scripts/page-caches.ts';

/** One entry a page; the key is where its script lands. */
const pages = {
  index: 'index.html',
  'apps/ziwei/index': 'apps/ziwei/index.html',
  'apps/ziwei/ov/index': 'apps/ziwei/ov/index.html',
  'apps/hepan/index': 'apps/hepan/index.html',
  'apps/liuren/index': 'apps/liuren/index.html',
};

export default defineConfig({
  appType: 'mpa',
  base: './',
  plugins: [pageCaches()],
  build: {
    target: 'es2022',
    // In kB. The Ziwei tool is mostly texts, which it needs without a network too.
    chunkSizeWarningLimit: 1100,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: pages,
      // A file's name carries its content, so that a page never gets a file of another release.
      output: {
        // The licences of what is built in ask for their notices.
        comments: { legal: true, annotation: false, jsdoc: false },
        entryFileNames: '[name]-[hash].js',
        chunkFileNames: 'apps/shared/[name]-[hash].js',
        // A page's styles stand beside its script.
        assetFileNames: ({ originalFileNames: [source] }) =>
          `${source?.endsWith('.html') ? source.slice(0, -5) : 'apps/shared/[name]'}-[hash][extname]`,
      },
    },
  },
});
