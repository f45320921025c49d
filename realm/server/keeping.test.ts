/*
 * Checks what of a realm outlasts it: the names of its records, the moment they are written, and
 * what a later start makes of them. The tests about saving act on a new file, then open the same
 * file with a second store or realm, so that nothing passes merely because it is still in memory.
 * Some replace a method of the store to see what happens while a write is under way or fails. The
 * last one asks a served realm for files that hold secrets.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import {
  CS154_PlayerMoveSchema,
  CS156_StopMoveSchema,
  CS6_PingSchema,
  SC353_UpdateAttributeSchema,
  SC6_PingSchema,
} from '#proto/common';
import { CS2890_ItemExtendGridSchema, CS316_ItemsMoveSchema, ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { DAY, HOUR, MINUTE } from '../../src/core/timeUnits';
import { messageId } from '../../src/net/messageId';
import { codeOf } from './audit/sources';
import { market } from './game/market/listings';
import { inventoryOf } from './items/Inventory';
import { startRealm } from './main';
import { calendarOf } from './rules/calendar';
import { relationsOf } from './rules/friends';
import { guildsOf } from './rules/guilds';
import { Store } from './Store';
import { newFile } from './testFile';
import { testRealm } from './testRealm';

const { BACKPACK, WAREHOUSE } = ItemContainerTypeEnum;

/**
 * Finds the calls that name a record. The first group is how it is kept, the second its name, past
 * type arguments, the player or an opening brace: some.daily<number>('runs', 0) gives some.daily
 * and 'runs'. Calls of super count only where the player and then a quoted name follow.
 */
const KEPT =
  /(\w+\.(?:keep|daily|weekly|visit)|Ladder|Collection|DailyChallenges|super(?=\(player, ['`]))(?:<[^(]*>)?\(\s*(?:player, |\{\s*(?:name: )?)?('.*?'|`.*?`|[\w.]+)/g;

test('what is kept changes its name or its end only on purpose', async () => {
  // The way of keeping is part of each line, so turning a daily record into a weekly one shows up
  // like a new name. Doubles are dropped and the rest sorted, so moving code about changes
  // nothing.
  const calls = Array.from(codeOf('realm/server').matchAll(KEPT), ([, how, name]) => `${how} ${name}\n`);
  // Under another name, nobody has what he had under the old one.
  await expect([...new Set(calls)].sort().join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot(
    'kept.txt',
  );
});

test('a purchase and a move are on disk before they are confirmed; a step is not', () => {
  const file = newFile();
  const realm = testRealm({ file });
  const hero = realm.play({ gold: 500 });
  const { store } = realm.game;
  // Bound before the spy takes its place: otherwise the mock would call itself without end.
  const save = store.save.bind(store);
  const heardBefore: number[][] = [];
  vi.spyOn(store, 'save').mockImplementation(() => (heardBefore.push(hero.order), save()));

  const { mapId, point } = hero.player.common;
  hero.ask(CS156_StopMoveSchema, { mapId, point });
  hero.ask(CS2890_ItemExtendGridSchema, { gridNum: 70 });
  const [[position, { id, realId }]] = inventoryOf(hero.player).cells(BACKPACK);
  const to = { targetItemContainerType: WAREHOUSE, targetPosition: 4 };
  hero.ask(CS316_ItemsMoveSchema, { itemContainerType: BACKPACK, position, realId, ...to });
  // Three requests, two saves: stopping caused none, and at the other two no answer had gone out
  // yet.
  expect(heardBefore).toEqual([[], []]);

  // The first realm is never stopped: it is as if killed.
  const { player } = testRealm({ file }).playAs(hero.player.id);
  // gridNum is the new size of the bag, not what is added to it; the purchase took 20 of the 500
  // gold.
  expect(player.state).toMatchObject({ gold: 480, packIndex: 70 });
  expect(inventoryOf(player).at(WAREHOUSE, 4)?.id).toBe(id);
});

test('a step is on disk five seconds later', () => {
  vi.useFakeTimers();
  const file = newFile();
  // With stoppedAt undefined the realm's clock isn't held at one moment, but follows the faked
  // time.
  const realm = testRealm({ file, stoppedAt: undefined });
  onTestFinished(() => realm.game.stop());
  const hero = realm.play();
  const { mapId, point } = hero.player.common;
  hero.ask(CS154_PlayerMoveSchema, { mapId, point: [point!, { ...point!, x: point!.x + 1 }] });
  vi.advanceTimersByTime(5000);
  // A second store reads the file while the realm still runs: what it finds was written without a
  // stop.
  const kept = new Store(file).characters.get(hero.player.id)?.state;
  expect(kept).toMatchObject({ playerData: { commonData: { point: { x: point!.x + 1 } } } });
});

test('whose realm was killed is away since then, and is paid for it', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const file = newFile();
  const killed = testRealm({ file, stoppedAt: undefined });
  onTestFinished(() => killed.game.stop());
  const [ann, bob] = [killed.play({ lv: 50 }), killed.play({ lv: 50 })].map(({ player }) => player.id);
  // Time for the running realm to save by itself; from the file the next one learns when it was
  // last alive.
  vi.advanceTimersByTime(MINUTE);

  // Date.now() is faked and stands at the last moment of the first realm, so exactly two hours lie
  // between them.
  const realm = testRealm({ file, stoppedAt: Date.now() + 2 * HOUR });
  const { state } = realm.playAs(ann);
  expect(state.offlineRevenueTotalTime).toBe(2 * HOUR);
  expect(relationsOf(realm.game.character(bob)!).leftAt).toBe(realm.game.now() - 2 * HOUR);
});

test('who has bought something hears nothing before it is on the disk, and all in its order', async () => {
  const file = newFile();
  const realm = testRealm({ store: new Store(file) });
  const [hero, other] = [realm.play({ gold: 500 }), realm.play({ gold: 500 })];
  await realm.game.save();

  hero.ask(CS2890_ItemExtendGridSchema, { gridNum: 70 });
  const isWritten = realm.game.save();
  const order = [messageId(SC353_UpdateAttributeSchema), messageId(SC6_PingSchema)];
  hero.send(CS6_PingSchema);
  // Nobody else waits.
  expect([hero.order, other.ask(CS6_PingSchema).order]).toEqual([[], order.slice(1)]);
  await isWritten;
  expect(new Store(file).characters.get(hero.player.id)?.state).toMatchObject({ gold: 480 });
  // The held messages go out after the write, perhaps among others. The Set keeps the first place
  // of each kind, so the attributes must come before the answer to the ping, though the ping
  // itself needed no write.
  await vi.waitFor(() => expect([...new Set(hero.order)].filter((id) => order.includes(id))).toEqual(order));
  await realm.game.store.close();
});

test('what cannot be written is not confirmed, and is written with what comes next', async () => {
  const file = newFile();
  const realm = testRealm({ store: new Store(file) });
  const hero = realm.play({ gold: 500 });
  await realm.game.save();
  vi.spyOn(realm.game.store['_file']!, 'batch').mockRejectedValueOnce(new Error('disk full'));
  hero.ask(CS2890_ItemExtendGridSchema, { gridNum: 70 });
  await vi.waitFor(() => expect(() => realm.check()).toThrow('disk full'));
  // No confirmation, and he is offline, though the purchase still stands in memory.
  expect([hero.order, hero.player.isOnline]).toEqual([[], false]);
  // Nothing has changed since: this save has to carry the change that failed.
  await realm.game.save();
  expect(new Store(file).characters.get(hero.player.id)?.state).toMatchObject({ gold: 480 });
  await realm.game.store.close();
});

test('what has changed again while a write failed is written as it is now', async () => {
  const file = newFile();
  const store = new Store(file);
  const change = (hash: string) => (store.accounts.set('ann', { salt: '', hash }), store.save());
  // Writes what a new store holds, so that the batch replaced below is the one with the change.
  await store.save();
  vi.spyOn(store['_file']!, 'batch').mockImplementationOnce(async () => {
    // Comes in the middle of the write of 'old'. It isn't awaited, as that write is still under
    // way.
    void change('new');
    throw new Error('disk full');
  });
  await expect(change('old')).rejects.toThrow('disk full');
  await store.close();
  // Were the failed values kept aside for a second try, 'old' would stand here.
  expect(new Store(file).accounts.get('ann')?.hash).toBe('new');
});

test('a realm that was one JSON text is taken over whole, and once', () => {
  const [file, old] = [newFile(), newFile().replace('.lmdb', '.json')];
  const realm = testRealm({ file });
  const hero = realm.play({ gold: 500 });
  realm.game.stop();
  const { appKey, ckinfo, ...records } = new Store(file);
  const account = { salt: 'salt', hash: 'hash' };
  const saved = { appKey, ckinfo, accounts: { somebody: account }, characters: {}, kept: {} };
  for (const name of ['characters', 'kept'] as const) saved[name] = Object.fromEntries(records[name]);
  const { game } = realm;
  // Their parts stood in one list.
  Object.assign(saved.kept, {
    guilds: { all: guildsOf(game), lastId: 9 },
    market: { listings: market.all(game), lastId: 99 },
  });
  writeFileSync(old, JSON.stringify(saved));

  const taken = old.replace('.json', '.lmdb');
  const store = new Store(taken);
  expect([store.appKey, store.accounts.get('somebody')]).toEqual([appKey, account]);
  const again = testRealm({ file: taken }).playAs(hero.player.id);
  expect([again.state.gold, inventoryOf(again.player).all()]).toEqual([500, inventoryOf(hero.player).all()]);
  expect([guildsOf(again.realm.game), market.all(again.realm.game)]).toEqual([
    guildsOf(game),
    market.all(game),
  ]);
  // The text is set aside unchanged under another name, so the next start doesn't take it over
  // again.
  expect([existsSync(old), JSON.parse(readFileSync(`${old}.old`, 'utf8'))]).toEqual([false, saved]);
});

test('the opening day, the moved clock and the people outlive a restart, and a missed midnight is made up for', () => {
  const file = newFile();
  const { game } = testRealm({ file });
  const start = game.now();
  game.clock.advance(DAY);
  game.stop();
  const midnight = vi.fn();
  const levels = ({ characters }: typeof game) => characters.reduce((sum, { common }) => sum + common.lv, 0);
  // Its return value records the sum of the levels at the moment the start hook runs.
  const begin = vi.fn(levels);
  const { game: again } = testRealm({
    file,
    stoppedAt: start + 2 * DAY,
    features: [{ midnight, start: begin }],
  });
  // The second start is two days after the first, and the clock was one day ahead: three days. It
  // had stopped at day one, so a single call makes up for 3 - 1 = 2 days.
  expect([again.now(), midnight.mock.calls.map(([, days]) => days)]).toEqual([start + 3 * DAY, [2]]);
  expect(calendarOf(again).serverOpenTime).toBe(calendarOf(game).serverOpenTime);
  // The world level has risen with the days, and with it the bonus of those who lag behind.
  // Teams are formed anew at each start.
  const lasting = (key: string, value: unknown) => {
    if (key === 'teamId') return undefined;
    return Array.isArray(value) ? value.filter((one) => one.type !== PropertyType.expRate) : value;
  };
  const people = ({ characters }: typeof game) =>
    characters.map(({ state }) => JSON.parse(JSON.stringify(state, lasting)));
  // They have grown with the days, and stay as they are while none passes.
  expect(levels(again)).toBeGreaterThan(levels(game));
  // But not before the rounds that the midnight ends are paid.
  expect(begin).toHaveReturnedWith(levels(game));
  again.stop();
  // The same moment as before, so no midnight lies between the two and nobody grows.
  const { game: third } = testRealm({ file, stoppedAt: start + 2 * DAY });
  expect(people(third)).toEqual(people(again));
});

test('the accounts are served by no road', async () => {
  const root = join(import.meta.dirname, '../..');
  const file = newFile(join(root, 'build/realm'));
  // Vite tells of each refusal.
  for (const log of ['warn', 'error'] as const) vi.spyOn(console, log).mockImplementation(() => {});
  const realm = await startRealm();
  onTestFinished(() => realm.stop());
  for (const name of [file, `${file}.new`]) writeFileSync(name, '{"salt":"secret-salt"}');
  // Unlike fetch, this sends a path as it is written.
  const read = (path: string) =>
    new Promise<string>((resolve, reject) =>
      get(realm.address, { path }, async (response) => resolve((await response.toArray()).join(''))).on(
        'error',
        reject,
      ),
    );
  const path = file.slice(root.length);
  const roads = [
    path,
    `${path}.new`,
    `/@fs${file}`,
    `/@id${file}`,
    `/src/..${path}`,
    `/${path}`,
    path.replace('realm', '%72ealm'),
  ];
  // The same file by way of another folder, once with the slash encoded.
  roads.push(path.replace('/build', '/web/..'), path.replace('/build/', '/web/..%2f'));
  // An inlined file comes as base64. Three bytes make four characters, so the first 20 stand for
  // the first 15 bytes, up to the word secret, whatever follows.
  const secrets = ['secret-salt', btoa('{"salt":"secret-sal').slice(0, 20)];
  const open: string[] = [];
  for (const road of roads) {
    for (const query of ['', '?raw', '?import', '?import&raw', '?import&inline', '?raw??']) {
      const text = await read(road + query);
      if (secrets.some((secret) => text.includes(secret))) open.push(road + query);
    }
  }
  expect(open).toEqual([]);
  // Shows that files of the root are served at all; otherwise the empty list would say nothing.
  expect(await read('/package.json')).toContain('game-client');
});
