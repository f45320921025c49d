import { create, toBinary } from '@bufbuild/protobuf';
import { zlibSync } from 'fflate';
import { afterEach, expect, test, vi } from 'vitest';
import { SC314_InitItemsSchema } from '#proto/item';
import { loader } from '../../kit/load/Loader';
import { Global } from '../Global';
import { GameConfigMgr } from '../spare/GameConfigMgr';
import { LoaderManager } from '../spare/LoaderManager';
import { PoolUtils } from './PoolUtils';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('addresses carry the version of their file', () => {
  Global.version = '10000';
  Object.assign(Global.versions, { '/assets/a.png': 7, '/assets/data/all.data': 345 });
  const versions = () => ['assets/A.png', 'b.png', 'assets/data/all.data'].map(LoaderManager.getVersion);
  expect(versions()).toEqual(['assets/A.png?v=7', 'b.png?v=10000', 'assets/data/all.data?v=345']);
  vi.stubGlobal('allDataLoadType', 1);
  expect(versions()[2]).toBe('assets/data/all345.data?v=10000');
});

test('pictures go when their time is over, one at a time, unless somebody shows them', () => {
  const released = vi.spyOn(loader, 'releaseTextures').mockReturnValue();
  const users = vi.spyOn(loader, 'users').mockImplementation((url) => (url === 'shown' ? 1 : 0));
  Global.currentTime = 0;
  for (const url of ['a', 'shown', 'b']) LoaderManager.setCleanTime(url, 100);
  Global.currentTime = 20_000;
  LoaderManager.checkCanClear(20_000);
  users.mockReturnValue(0);
  LoaderManager.checkCanClear(29_999);
  for (let i = 0; i < 3; i++) LoaderManager.checkGC();
  expect(released.mock.calls).toEqual([['a'], ['b']]);
  LoaderManager.checkCanClear(30_000);
  LoaderManager.checkGC();
  expect(released.mock.lastCall).toEqual(['shown']);
});

test('an object that is given back twice is told', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const object = PoolUtils.getItemByClass('Map', Map);
  PoolUtils.recover('Map', object);
  expect(report).not.toHaveBeenCalled();
  PoolUtils.recover('Map', object);
  expect(report).toHaveBeenCalledOnce();
  expect(PoolUtils.getItemByClass('Map', Map)).toBe(object);
  expect(PoolUtils.getItemByClass('Map', Map)).not.toBe(object);
});

test('configuration lists are found by their key and by other fields', async () => {
  const items = [
    { id: 'I1', count: 2 },
    { id: 'I2', count: 2 },
  ];
  const content = toBinary(SC314_InitItemsSchema, create(SC314_InitItemsSchema, { items }));
  vi.spyOn(loader, 'load').mockResolvedValue(zlibSync(content) as never);
  const lists = GameConfigMgr.instance;
  lists.registerCls('bullets', SC314_InitItemsSchema);
  await lists.initSheet(['bullets', 'raw']);
  expect(lists.getItemOneById('bullets', 'I2')).toMatchObject(items[1]);
  expect(lists.getItemList('bullets', 'count', '2')).toHaveLength(2);
  expect(lists.getItemOne('bullets', 'count', 3)).toBeNull();
  expect(lists.getItemOneById('raw', 1)).toBeUndefined();
  expect(lists.getConfigBytes('raw')).toEqual(content);
});
