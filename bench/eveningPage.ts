// Plays one evening in a process of its own: `evenings.ts` starts several.
import { readFileSync } from 'node:fs';
import { closeBrowser } from '../e2e/harness/browser';
import { Evening } from '../e2e/harness/Evening';
import { contentFolder, serveFiles } from '../tools/serveFiles';

/**
 * Takes the folder, seed, evening and file of the past from the command line, sends findings to
 * the parent process as they turn up, and the report last.
 */
const [folder, seed, evening, past] = process.argv.slice(2);
const client = serveFiles({ '/web/': contentFolder, '/': folder }, true);
const minutes = Number(process.env.MINUTES) || undefined;
const player = new Evening({
  seed: Number(seed),
  client,
  evening: Number(evening),
  past: evening === '1' ? undefined : JSON.parse(readFileSync(past, 'utf8')),
  minutes,
  onFinding: (finding) => process.send!({ finding }),
});
/**
 * An error becomes a finding, and the report so far is still sent.
 */
const report = await player.play().catch((error) => {
  process.send!({ finding: { what: String(error.stack), steps: [] } });
  return player.report;
});
await closeBrowser();
// Exits in the callback, as leaving sooner could lose the report.
process.send!({ report }, () => process.exit());
