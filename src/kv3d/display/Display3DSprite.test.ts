import { afterEach, expect, test } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { TexType, type MaterialFile } from '../files/MaterialFile';
import { GpuTexture } from '../gl/GpuTexture';
import { Material } from '../res/Material';
import { TextureManager } from '../res/TextureManager';
import { figureMaterial } from '../testing/makeRole';
import { serveFiles } from '../testing/memoryFiles';
import { collect, settle } from '../testing/settle';
import { Display3DSprite } from './Display3DSprite';

const picture = () => ({ width: 64, height: 64, close() {} });

afterEach(() => {
  Scene_data.pubLut = Scene_data.skyCubeMap = null;
});

test('of several light maps the last one shows, and the others are given back', async () => {
  serveFiles({ 'a.png': picture, 'b.png': picture });
  const sprite = new Display3DSprite();
  sprite.setLightMapUrl('a.png');
  await settle();
  for (const url of ['b.png', 'a.png', 'b.png', '']) sprite.setLightMapUrl(url);
  await settle();
  const { _dic: pictures } = TextureManager.getInstance();
  expect(sprite.lightMapTexture).toBe(pictures.get('b.png')!.texture);
  collect();
  expect([...pictures.keys()]).toEqual(['b.png']);
  sprite.destory();
  collect();
  expect(pictures.size).toBe(0);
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
