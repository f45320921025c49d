/*
 * Asks a static mesh for light maps, meshes and materials faster than they arrive, and checks that
 * the last request of each kind shows while the others go back to their managers. Files come from
 * memory, settle lets the loads finish, and collect clears the caches of what nobody uses.
 */
import { afterEach, expect, test } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { encodeMaterial } from '../files/MaterialFile';
import { encodeObj } from '../files/ObjFile';
import { ObjDataManager } from '../res/ObjDataManager';
import { TextureManager } from '../res/TextureManager';
import { figureMaterial } from '../testing/makeRole';
import { serveFiles } from '../testing/memoryFiles';
import { caches, collect, settle } from '../testing/settle';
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
  // The empty address returns early in setLightMapUrl and leaves b.png in place, so it doesn't
  // count as the last request.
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

test('of several meshes and materials the last ones show, whichever comes first', async () => {
  const obj = { version: 20, name: '', collisions: [], vertices: new Float32Array(15) };
  const mesh = encodeObj({ ...obj, indices: new Uint16Array(3) });
  const material = encodeMaterial(figureMaterial);
  // The files of a are held back until those of b have come. Their callbacks then find another
  // address in objurl or materialUrl and must give up what they were handed, without replacing
  // what shows.
  const late = (file: typeof mesh) => async () => (await settle(10), file.slice().buffer);
  serveFiles({ 'a.obj': late(mesh), 'b.obj': mesh, 'a_byte.txt': late(material), 'b_byte.txt': material });
  const sprite = new Display3DSprite();
  for (const name of ['a', 'b']) {
    sprite.setObjUrl(`${name}.obj`);
    sprite.setMaterialUrl(`${name}.txt`);
  }
  await settle();
  expect(sprite.material!.url).toBe('b_byte.txt');
  expect(sprite.objData).toBe(ObjDataManager.getInstance()._dic.get('b.obj'));
  sprite.destory();
  collect();
  expect(caches().flatMap(({ _dic }) => [..._dic.keys()])).toEqual([]);
});
