// What each window says of itself before it is shown: the layer it stands in, and how it behaves among others.
import { expect, test } from 'vitest';
import { gameWindows, tellFeatures } from '../src/app/game/features';
import { testStage } from '../src/kit/testing/stage';
import { layers } from '../src/ui/layers';
import { standWithoutGame } from './standWithoutGame';

await testStage();
await standWithoutGame();
tellFeatures('prepare');

test('every window stands in its layer, hides what it did, and can be returned to or not', async () => {
  const lines = await Promise.all(
    Object.entries(gameWindows).map(async ([name, load]) => {
      const type = await load();
      const window = new type();
      window.name = name;
      // Compared by identity: a parent that is none of the layers, or no parent at all, finds
      // nothing and reads as the usual layer.
      const layer = Object.values(layers).find((one) => one === window.parent);
      // Traits that don't hold leave false here and are filtered out, so a plain window gives just
      // its name and layer.
      const words = [
        layer?.name ?? 'the usual layer',
        window.needHideMain && 'hides the main screen',
        !window.canBack && 'no way back to it',
      ];
      return `${name}: ${words.filter(Boolean).join(', ')}\n`;
    }),
  );
  // Sorted, so that the order of entries in gameWindows doesn't matter to the snapshot.
  await expect(
    lines.sort().join(''),
    'A window stands elsewhere. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot('described/windows.txt');
});
