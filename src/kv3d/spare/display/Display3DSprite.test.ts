import { afterEach, expect, test } from 'vitest';
import { Scene_data } from '../../base/Scene_data';
import { TexType, type MaterialFile } from '../../files/MaterialFile';
import { GpuTexture } from '../../gl/GpuTexture';
import { Material } from '../../res/Material';
import { figureMaterial } from '../../testing/makeRole';
import { serveFiles } from '../../testing/memoryFiles';
import { settle } from '../../testing/settle';
import { Display3DSprite } from './Display3DSprite';

const picture = () => ({ width: 64, height: 64, close() {} });

afterEach(() => {
  Scene_data.pubLut = Scene_data.skyCubeMap = null;
});

test('a material is complete when each slot has its picture, whoever supplies it', async () => {
  serveFiles({ 'light.png': picture });
  const [slot] = figureMaterial.texList;
  const materialWith = (type: number, own: Partial<MaterialFile> = {}) =>
    new Material('', { ...figureMaterial, ...own, texList: [{ ...slot!, type }] });
  const sprite = new Display3DSprite();
  const kinds = [TexType.LIGHTMAP, TexType.LTUMAP, TexType.CUBEMAP, TexType.ORDINARY];
  const complete = () => kinds.map((type) => sprite.checkMaterialTexture(materialWith(type)));
  expect(complete()).toEqual([false, false, false, false]);
  expect(sprite.checkMaterialTexture(materialWith(TexType.CUBEMAP, { useDynamicIBL: true }))).toBe(true);
  sprite.setLightMapUrl('light.png');
  await settle();
  Scene_data.pubLut = new GpuTexture(null);
  Scene_data.skyCubeMap = [];
  expect(complete()).toEqual([true, true, false, false]);
  sprite.destory();
});
