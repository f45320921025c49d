// Plays one evening in a process of its own: `evenings.ts` starts several.
import { closeBrowser } from '../e2e/harness/browser';
import { Evening } from '../e2e/harness/Evening';
import { contentFolder, serveFiles } from '../tools/serveFiles';

const [folder, seed] = process.argv.slice(2);
const client = serveFiles({ '/web/': contentFolder, '/': folder }, true);
const minutes = Number(process.env.MINUTES) || undefined;
const evening = new Evening({
  seed: Number(seed),
  client,
  minutes,
  onFinding: (finding) => process.send!({ finding }),
});
const report = await evening.play().catch((error) => {
  process.send!({ finding: { what: String(error.stack), steps: [] } });
  return evening.report;
});
await closeBrowser();
process.send!({ report }, () => process.exit());
