/*
 * Covers two sprites: when `Display3DSprite` counts a material's slots as filled, and how
 * `Display3DUISprite` deals with overlapping loads and with sharing a draw call. Files come from
 * memory, and `settle` gives pending loads time to finish before the checks.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { TexType, type MaterialFile } from '../../files/MaterialFile';
import { fileSection, imageSection, SectionTag } from '../../files/sections';
import { GpuTexture } from '../../gl/GpuTexture';
import { Material } from '../../res/Material';
import { getModelUrl } from '../../res/UnitFunction';
import { figureMaterial } from '../../testing/makeRole';
import { serveFiles } from '../../testing/memoryFiles';
import { settle } from '../../testing/settle';
import { encodeModel } from '../files/ModelFile';
import { Display3DSprite } from './Display3DSprite';
import { Display3DUISprite } from './Display3DUISprite';

// The models below have neither mesh nor material.
vi.spyOn(output, 'write').mockReturnValue();
const picture = () => ({ width: 64, height: 64, close() {} });

// The lookup and sky pictures are global to `Scene_data`, so what one test sets would fill slots
// in the next.
afterEach(() => {
  Scene_data.pubLut = Scene_data.skyCubeMap = null;
});

test('a material is complete when each slot has its picture, whoever supplies it', async () => {
  serveFiles({ 'light.png': picture });
  const [slot] = figureMaterial.texList;
  // Each material has a single slot that differs only in its type, so a result speaks for that
  // type alone.
  const materialWith = (type: number, own: Partial<MaterialFile> = {}) =>
    new Material('', { ...figureMaterial, ...own, texList: [{ ...slot!, type }] });
  const sprite = new Display3DSprite();
  const kinds = [TexType.LIGHTMAP, TexType.LTUMAP, TexType.CUBEMAP, TexType.ORDINARY];
  // Builds new materials on each call but asks the same sprite, so the second call shows what the
  // sprite and the scene have gained.
  const complete = () => kinds.map((type) => sprite.checkMaterialTexture(materialWith(type)));
  expect(complete()).toEqual([false, false, false, false]);
  // A cube map slot without a picture still counts as filled when the material uses dynamic IBL.
  expect(sprite.checkMaterialTexture(materialWith(TexType.CUBEMAP, { useDynamicIBL: true }))).toBe(true);
  sprite.setLightMapUrl('light.png');
  await settle();
  Scene_data.pubLut = new GpuTexture(null);
  // An empty sky list supplies no picture, so the cube map slot stays incomplete below, while the
  // light map and the lookup picture now fill theirs.
  Scene_data.skyCubeMap = [];
  expect(complete()).toEqual([true, true, false, false]);
  sprite.destory();
});

test('a window shows the model that was asked for last, and shares its camera with nobody', async () => {
  const model = (objUrl: string) =>
    encodeModel({
      images: imageSection(),
      meshes: fileSection(SectionTag.OBJS_TYPE),
      materials: fileSection(SectionTag.MATERIAL_TYPE),
      objUrl,
      materialUrl: 'look',
      light: null,
    });
  // A promise runs its executor at once, so `arrive` is set before it is called below.
  let arrive!: () => void;
  const late = new Promise<void>((done) => (arrive = done));
  serveFiles({
    [getModelUrl('slow')]: () => late.then(() => model('slow').buffer),
    [getModelUrl('quick')]: model('quick'),
  });
  const [shown, other] = [new Display3DUISprite(), new Display3DSprite()];
  shown.loadRes('slow');
  // This replaces the wanted address while the first file is still held back. The quick model
  // arrives in the first `settle`, the slow one in the second, where its callback must change
  // nothing.
  shown.loadRes('quick');
  await settle();
  arrive();
  await settle();
  expect(shown.objurl).toBe('quick');

  // Even with a shared material the two must not match, from either side, because the window's
  // sprite is never plain. The last check shows that an ordinary sprite can match.
  shown.material = other.material;
  expect([shown.looksLike(other), other.looksLike(shown), other.looksLike(other)]).toEqual([
    false,
    false,
    true,
  ]);
});
