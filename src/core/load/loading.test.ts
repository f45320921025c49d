/*
 * Runs the loading helpers against a loader whose methods are mostly spied on: versions in
 * addresses, the delayed release of pictures, cancelled loads, the object pool and configuration
 * lists. Time is driven by hand through Global.currentTime and the argument of checkCanClear, so
 * nothing waits for a real clock. Global and the static lists of the managers live on from test to
 * test, which is why each test uses addresses of its own or sets the versions it needs.
 */
import { create, toBinary } from '@bufbuild/protobuf';
import { zlibSync } from 'fflate';
import { afterEach, expect, test, vi } from 'vitest';
import { SC314_InitItemsSchema } from '#proto/item';
import { ByteStream } from '../../kit/bytes/ByteStream';
import { loader } from '../../kit/load/Loader';
import { Global } from '../Global';
import { GameConfigMgr } from '../spare/GameConfigMgr';
import { LoaderManager } from '../spare/LoaderManager';
import { PoolUtils } from './PoolUtils';

// Puts back the loader's methods and the page's globals only; versions, times and pools stay as a
// test left them.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('addresses carry the version of their file', () => {
  Global.version = '10000';
  Object.assign(Global.versions, { '/assets/a.png': 7, '/assets/data/all.data': 345 });
  const versions = () => ['assets/A.png', 'b.png', 'assets/data/all.data'].map(LoaderManager.getVersion);
  // The look-up is in lower case while the address keeps its spelling: "assets/A.png" finds
  // "/assets/a.png". "b.png" has no entry and takes the general version.
  expect(versions()).toEqual(['assets/A.png?v=7', 'b.png?v=10000', 'assets/data/all.data?v=345']);
  // A number will do, since the setting is compared as text. The file's own version then moves
  // into its name, and the query carries the general one.
  vi.stubGlobal('allDataLoadType', 1);
  expect(versions()).toEqual(['assets/A.png?v=7', 'b.png?v=10000', 'assets/data/all345.data?v=10000']);
});

test('pictures go when their time is over, one at a time, unless somebody shows them', () => {
  const released = vi.spyOn(loader, 'releaseTextures').mockReturnValue();
  const users = vi.spyOn(loader, 'users').mockImplementation((url) => (url === 'shown' ? 1 : 0));
  Global.currentTime = 0;
  // Each time is counted from currentTime at this call, so all three run out at 100.
  for (const url of ['a', 'shown', 'b']) LoaderManager.setCleanTime(url, 100);
  Global.currentTime = 20_000;
  LoaderManager.checkCanClear(20_000);
  users.mockReturnValue(0);
  // "shown" has no user any more, but one millisecond short of ten seconds after the last check it
  // is still kept.
  LoaderManager.checkCanClear(29_999);
  // Each call releases one address at most; the third finds nothing left.
  for (let i = 0; i < 3; i++) LoaderManager.checkGC();
  expect(released.mock.calls).toEqual([['a'], ['b']]);
  LoaderManager.checkCanClear(30_000);
  LoaderManager.checkGC();
  expect(released.mock.lastCall).toEqual(['shown']);
});

test('a file may be loaded for a while, and let go before its time', async () => {
  const released = vi.spyOn(loader, 'releaseTextures').mockReturnValue();
  const load = vi.spyOn(loader, 'load').mockResolvedValue(undefined as never);
  Global.currentTime = 100_000;
  await LoaderManager.load(['a', { url: 'b', type: 'bytes' }], { clearLater: true, cache: false });
  await LoaderManager.load('c');
  // clearLater is for the manager alone: the loader gets the other options, or an empty object.
  expect(load.mock.calls).toEqual([
    [['a', { url: 'b', type: 'bytes' }], { cache: false }],
    ['c', {}],
  ]);
  LoaderManager.clearByHide('a');
  LoaderManager.clearByHide('bigImage/GameMain/SubmenuBg.png');
  Global.currentTime = 200_000;
  LoaderManager.checkCanClear(200_000);
  for (let i = 0; i < 3; i++) LoaderManager.checkGC();
  // "c" was loaded without clearLater and so has no time to run out. The hidden background is not
  // released either, though a third call was there to take it.
  expect(released.mock.calls).toEqual([['a'], ['b']]);
});

test('a kept file is there until it is cleared, and a load can be called off', async () => {
  // The loader itself is real in this test; only the network answer is made up.
  vi.stubGlobal('fetch', async () => new Response('text'));
  await LoaderManager.load('kept.txt');
  expect(LoaderManager.getRes('kept.txt')).toBe('text');
  LoaderManager.clearRes('kept.txt');
  expect(LoaderManager.getRes('kept.txt')).toBeUndefined();
  const load = LoaderManager.load('late.txt');
  LoaderManager.cancelLoadByUrl('late.txt');
  // A cancelled load resolves with nothing instead of rejecting, so callers have to check the
  // result.
  expect(await load).toBeUndefined();
});

test('a plain list of versions: the default one, then each file with its own', () => {
  const bytes = new ByteStream();
  for (const text of ['20000', '/assets/plain.png', '8']) bytes.writeString(text);
  // Writing leaves the position at the end, and reading starts from the position.
  bytes.position = 0;
  LoaderManager.initVersion(bytes);
  const addresses = ['assets/Plain.png', 'other.png'].map(LoaderManager.getVersion);
  expect(addresses).toEqual(['assets/Plain.png?v=8', 'other.png?v=20000']);
});

test('an object that is given back twice is told', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const object = PoolUtils.getItemByClass('Map', Map);
  PoolUtils.recover('Map', object);
  expect(report).not.toHaveBeenCalled();
  PoolUtils.recover('Map', object);
  // The first return took the object off the list of those in use, so the second finds it missing
  // and reports it.
  expect(report).toHaveBeenCalledOnce();
  expect(PoolUtils.getItemByClass('Map', Map)).toBe(object);
  // Both returns reached the pool, yet it hands the object out once only; the next request has to
  // make a new one.
  expect(PoolUtils.getItemByClass('Map', Map)).not.toBe(object);
});

test('configuration lists are found by their key and by other fields', async () => {
  const items = [
    { id: 'I1', count: 2 },
    { id: 'I2', count: 2 },
  ];
  const content = toBinary(SC314_InitItemsSchema, create(SC314_InitItemsSchema, { items }));
  // Both files get the same bytes, so only the registration makes them differ.
  vi.spyOn(loader, 'load').mockResolvedValue(zlibSync(content) as never);
  const lists = GameConfigMgr.instance;
  // Has to come before initSheet, which decides on arrival whether a file is decoded or kept raw.
  lists.registerCls('bullets', SC314_InitItemsSchema);
  await lists.initSheet(['bullets', 'raw']);
  expect(lists.getItemOneById('bullets', 'I2')).toMatchObject(items[1]);
  expect(lists.getItemList('bullets', 'count', '2')).toHaveLength(2);
  // Null means that the list has no such record; undefined, as below, that there is no decoded
  // list.
  expect(lists.getItemOne('bullets', 'count', 3)).toBeNull();
  expect(lists.getItemOneById('raw', 1)).toBeUndefined();
  // This also drops the raw bytes, as del is true by default: a second call would give undefined.
  expect(lists.getConfigBytes('raw')).toEqual(content);
});
