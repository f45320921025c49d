import { expect, test } from 'vitest';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { bundledClient } from './harness/bundledClient';
import { Evening } from './harness/Evening';

test('somebody new gets through the first tasks by what the game shows him', async () => {
  const client = serveFiles({ '/web/': contentFolder, '/': await bundledClient() }, true);
  const evening = new Evening({
    seed: 1,
    client,
    minutes: 20,
    hasWhims: false,
    isOver: ({ lv }) => lv >= 15,
  });
  const { lv, findings } = await evening.play();
  expect(findings).toEqual([]);
  expect(lv).toBeGreaterThanOrEqual(15);
});
