import { playwright } from '@vitest/browser-playwright';
import type { Plugin, PreviewServer, ViteDevServer } from 'vite';
import { defineConfig } from 'vitest/config';
import { HOUR } from './src/core/timeUnits.ts';
import { MISSING } from './src/kit/host/warnMissing.ts';
import { askRealm } from './tools/askRealm.ts';
import { testBrowser, ZONE } from './tools/chromium.ts';
import { edges } from './tools/edges.ts';
import { endSilence } from './tools/endSilence.ts';
import { LongestFirst } from './tools/longestFirst.ts';
import { mockingTests } from './tools/mockingTests.ts';
import { contentFolder, serveFiles } from './tools/serveFiles.ts';
import { takes } from './tools/takes.ts';
import { tellFailures } from './tools/tellFailures.ts';
import { tellRetries } from './tools/tellRetries.ts';

/** Serves what the content builder made under /web/, where the page configuration looks for it. */
function gameContent(): Plugin {
  const serve = ({ middlewares }: ViteDevServer | PreviewServer) => {
    middlewares.use('/web', serveFiles({ '/': contentFolder }));
  };
  return { name: 'game-content', configureServer: serve, configurePreviewServer: serve };
}

/** The messages' descriptions stand in their code as base 64, which compresses badly: 20 KB more for the player. */
function plainDescriptions(): Plugin {
  const plain = (_: string, base64: string) => `fileDesc(btoa(${JSON.stringify(atob(base64))})`;
  return {
    name: 'plain-descriptions',
    apply: 'build',
    enforce: 'pre',
    transform: {
      filter: { id: /proto\/gen\/\w+_pb\.ts$/ },
      handler: (code) => ({ code: code.replace(/fileDesc\("([^"]+)"/, plain), map: null }),
    },
  };
}

/** A run ends with what failed, not with pages that were still opening and found the server closed. */
function quietEnd(): Plugin {
  return {
    name: 'quiet-end',
    configResolved({ logger }) {
      const { error } = logger;
      logger.error = (words, options) => {
        if (!words.includes('The server is being restarted or closed')) error(words, options);
      };
    },
  };
}

/**
 * On a shared machine a browser may starve for a minute. There a test that uses one gets a second try, and what the
 * first one met is told; at a desk every failure counts.
 */
const retry = process.env.CI ? 1 : 0;

const logic = ['{src,gallery,realm,tools}/**/*.test.ts'];
const mocking = mockingTests('src', 'realm', 'tools');
/** They play for minutes: too long for whoever wants to know at once whether he broke something. */
const audits = ['realm/server/audit/{killed,newcomer,progress,randomRequests,redDots,uninvited}.test.ts'];
/** That nobody loses what he has. Who changes the realm wants to know this at once all the same. */
const keeping = ['realm/server/audit/{killed,progress}.test.ts'];
const forAudits = {
  environment: 'node' as const,
  setupFiles: ['tools/patience.ts', 'tools/endLoops.ts'],
  env: { LOOP_LIMIT: '3600' },
};
/** Files that follow each other in one process save its start, and still begin with modules of their own. */
const oneAfterTheOther = {
  isolate: false,
  setupFiles: ['tools/ownModules.ts', 'tools/patience.ts', 'tools/leaveNoTrace.ts', 'tools/endLoops.ts'],
};

export default defineConfig({
  plugins: [gameContent(), plainDescriptions(), quietEnd()],
  // The built client runs from any folder of a site.
  base: './',
  publicDir: false,
  server: {
    // Every file of the project is served but these: Vite's own list, and the realm's accounts.
    fs: {
      deny: [
        '.env',
        '.env.*',
        '*.{crt,pem,key,p12,pfx,cer,der}',
        '.npmrc',
        '.yarnrc.yml',
        '**/.git/**',
        '**/build/realm/**',
      ],
    },
  },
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
    rolldownOptions: {
      input: { index: 'index.html' },
      // A feature's numbers and names stand beside its rules: who needs one of them does not load the others.
      optimization: { inlineConst: { mode: 'all', pass: 2 } },
    },
  },
  test: {
    // Limits are there to end a test that hangs, not one that is slow on a busy machine: the longest has taken twenty
    // minutes. No wait counts seconds either.
    testTimeout: HOUR,
    hookTimeout: HOUR,
    // This one is read here, not in the project.
    browser: { connectTimeout: HOUR },
    // Tests with made-up content miss a lot; the stories, which have the real one, fail on it.
    onConsoleLog: (log) => !log.startsWith(MISSING),
    // Whole lists are told, but not whatever hangs on a node: with every try of a wait that took minutes.
    chaiConfig: { truncateThreshold: 10_000 },
    includeTaskLocation: true,
    silent: process.env.QUICK ? 'passed-only' : false,
    reporters: ['default', tellRetries, endSilence, tellFailures],
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        extends: true,
        test: {
          name: 'logic',
          environment: 'node',
          ...oneAfterTheOther,
          setupFiles: [...oneAfterTheOther.setupFiles, 'tools/endWaits.ts'],
          include: logic,
          exclude: ['**/*.browser.test.ts', 'node_modules/**', ...mocking, ...audits],
        },
      },
      {
        extends: true,
        test: {
          name: 'logic-mocks',
          environment: 'node',
          setupFiles: ['tools/patience.ts', 'tools/endLoops.ts', 'tools/endWaits.ts'],
          include: mocking,
          exclude: audits,
        },
      },
      {
        extends: true,
        test: { name: 'audit', ...forAudits, include: audits, exclude: keeping },
      },
      {
        extends: true,
        test: { name: 'keeping', ...forAudits, include: keeping },
      },
      {
        extends: true,
        plugins: [edges(), takes()],
        test: {
          name: 'browser',
          setupFiles: ['tools/patience.ts', 'tools/endWaits.ts', 'tools/emptyStorage.ts'],
          // A page has no environment of its own.
          env: { ONLY: process.env.SHOWN ?? process.env.ONLY ?? '' },
          include: ['{src,gallery}/**/*.browser.test.ts'],
          retry,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            commands: { askRealm },
            viewport: { width: 1280, height: 720 },
            provider: playwright({ launchOptions: testBrowser, contextOptions: { timezoneId: ZONE } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        extends: true,
        test: {
          name: 'play',
          ...oneAfterTheOther,
          retry,
          globalSetup: ['e2e/harness/bundle.ts'],
          environment: 'node',
          include: ['e2e/**/*.test.ts'],
        },
      },
    ],
  },
});
