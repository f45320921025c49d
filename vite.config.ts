import { createReadStream, existsSync, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { playwright } from '@vitest/browser-playwright';
import type { Plugin, PreviewServer, ViteDevServer } from 'vite';
import { defineConfig } from 'vitest/config';

const content = join(import.meta.dirname, 'build/content');

const types: Record<string, string> = {
  '.json': 'application/json',
  '.atlas': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.woff2': 'font/woff2',
};

/** Serves what the content builder made under /web/, where the page configuration looks for it. */
function gameContent(): Plugin {
  const serve = ({ middlewares }: ViteDevServer | PreviewServer) => {
    middlewares.use('/web', (request, response, next) => {
      const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname));
      const file = join(content, path);
      if (!file.startsWith(content) || !existsSync(file) || !statSync(file).isFile()) {
        response.statusCode = 404;
        response.end();
        return;
      }
      response.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
      response.setHeader('Cache-Control', 'no-cache');
      createReadStream(file).on('error', next).pipe(response);
    });
  };
  return { name: 'game-content', configureServer: serve, configurePreviewServer: serve };
}

/** WebGL without a graphics card, as in a test machine. */
const softwareGl = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'];

export default defineConfig({
  plugins: [gameContent()],
  publicDir: false,
  optimizeDeps: {
    // Named here, so that no server finds one late and makes open pages load everything again.
    include: [
      'pixi.js',
      'fflate',
      '@bufbuild/protobuf',
      '@bufbuild/protobuf/codegenv2',
      '@noble/hashes/legacy.js',
      '@noble/hashes/utils.js',
    ],
    noDiscovery: true,
  },
  build: {
    outDir: 'build/client',
    target: 'es2022',
    rolldownOptions: { input: { index: 'index.html' } },
  },
  test: {
    setupFiles: ['tools/patience.ts'],
    projects: [
      {
        extends: true,
        test: {
          name: 'logic',
          sequence: { groupOrder: 1 },
          environment: 'node',
          include: ['{src,realm,tools}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts', 'node_modules/**'],
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          // One kind after the other: drawing in software takes all cores.
          sequence: { groupOrder: 2 },
          include: ['src/**/*.browser.test.ts'],
          testTimeout: 30_000,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 1280, height: 720 },
            provider: playwright({
              launchOptions: {
                executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
                args: softwareGl,
              },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        extends: true,
        test: {
          name: 'play',
          sequence: { groupOrder: 3 },
          maxWorkers: 2,
          environment: 'node',
          include: ['e2e/**/*.test.ts'],
          testTimeout: 120_000,
          hookTimeout: 180_000,
        },
      },
    ],
  },
});
