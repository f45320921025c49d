import { afterEach, expect, test } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { TextureManager } from '../res/TextureManager';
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
