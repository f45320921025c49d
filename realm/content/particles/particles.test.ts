/*
 * Encodes each effect, decodes it again and hands it to the engine's reader, with materials and
 * pictures served from memory. It passes only if nothing is logged and no item gets lost on the
 * way.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../../../src/kv3d/base/log';
import { CombineParticleData } from '../../../src/kv3d/effect/CombineParticleData';
import { decodeEffect, ParticleType } from '../../../src/kv3d/files/EffectFile';
import { encodeMaterial } from '../../../src/kv3d/files/MaterialFile';
import { serveFiles } from '../../../src/kv3d/testing/memoryFiles';
import { settle } from '../../../src/kv3d/testing/settle';
import { materialFile, materialUrl } from './materials';
import { pictureUrl } from './Picture';
import { allEffects, effectFile } from './writer';

test('the engine takes every item of every effect, and all kinds occur', async () => {
  const told = vi.spyOn(output, 'write').mockReturnValue();
  const effects = [...(await allEffects())];
  const layers = effects.flatMap(([, layers]) => layers);
  // Layers often share a URL; `Object.fromEntries` then keeps the last entry, which is harmless
  // for materials, as source and output determine both URL and text.
  const files = layers.flatMap(({ material, picture }) => [
    [materialUrl(material), encodeMaterial(materialFile(material))],
    [pictureUrl(picture), () => ({ width: 1, height: 1 })],
  ]);
  serveFiles(Object.fromEntries(files));
  const read = effects.map(
    ([name, layers]) => new CombineParticleData(decodeEffect(effectFile(layers)), name),
  );
  await settle();
  expect(told.mock.calls).toEqual([]);
  expect(read.flatMap(({ dataAry }) => dataAry).filter(({ materialParam }) => materialParam)).toHaveLength(
    layers.length,
  );
  // Sets are compared both ways, so a particle type that no effect uses fails here too.
  expect(new Set(layers.map(({ item }) => item.type))).toEqual(new Set(Object.values(ParticleType)));
});
