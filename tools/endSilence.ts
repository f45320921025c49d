import type { BrowserProvider, Reporter, TestModule } from 'vitest/node';

// A browser test in an endless loop lets nothing else run in its page, not even its own time limit.

const LOOK = 5000;
/** So many looks without a word from any browser test: ten minutes unless told, and more where this process has to wait, too. */
const SILENT_LOOKS = (Number(process.env.SILENCE ?? 10) * 60_000) / LOOK;

const running = new Set<TestModule>();
let silentLooks = 0;
let watch: NodeJS.Timeout | undefined;

function look() {
  if (!running.size || ++silentLooks < SILENT_LOOKS) return;
  silentLooks = 0;
  const providers = new Set<BrowserProvider | undefined>();
  for (const { project, moduleId } of running) {
    console.error(`In an endless loop, and ended: ${moduleId}`);
    providers.add(project.browser?.provider);
  }
  running.clear();
  for (const provider of providers) void provider?.close();
}

/** Closes the browser of tests that are silent for good: then they fail, and the run goes on. */
export const endSilence: Reporter = {
  onTestRunStart() {
    watch ??= setInterval(look, LOOK).unref();
  },
  onTestModuleQueued(module) {
    silentLooks = 0;
    if (module.project.browser) running.add(module);
  },
  onTestCaseResult() {
    silentLooks = 0;
  },
  onTestModuleEnd(module) {
    silentLooks = 0;
    running.delete(module);
  },
};
