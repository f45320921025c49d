/*
 * Tests a realm from outside, over HTTP and WebSocket, as a client meets it. One realm over a
 * temporary file serves all the tests, and they build on each other in order: the account somebody
 * is registered and logged in by the first, gets a character in a later one, and enters the game
 * with it after that. Requests are signed with the key from the served configuration.
 */
import { createHash } from 'node:crypto';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { create, type DescMessage, fromBinary, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import {
  CS3_InitEyeShotSchema,
  CS6_PingSchema,
  SC4_BroadcastSpriteSchema,
  SC6_PingSchema,
} from '#proto/common';
import { CS314_InitItemsSchema, ItemContainerTypeEnum, SC314_InitItemsSchema } from '#proto/item';
import {
  CS1_LoginCheckSchema,
  CS2_PlayerLoginSchema,
  SC1_LoginCheckSchema,
  SC2_PlayerLoginSchema,
} from '#proto/login';
import { messageId } from '../../src/net/messageId';
import { rebirthCap } from '../content/tables/rebirths';
import { type Realm, startRealm } from './main';

const folder = mkdtempSync(join(tmpdir(), 'realm-'));
const file = join(folder, 'realm.lmdb');
const time = '145433';
let realm: Realm;
let appKey: string;

async function ask<T = Record<string, unknown>>(path: string, query: Record<string, string>): Promise<T> {
  return (await fetch(`${realm.address}/index/${path}?${new URLSearchParams(query)}`)).json() as Promise<T>;
}

/**
 * The values must come in the order in which the server joins them; the key goes last. For
 * sign('p', 'ann', time) the text is pann145433 and then the key.
 */
function sign(...values: string[]): string {
  return createHash('md5')
    .update(values.join('') + appKey)
    .digest('hex');
}

function register(accountid: string, pwd: string) {
  return ask('tavok/registerTestPlatformAccount', {
    pid: 'p',
    accountid,
    pwd,
    time,
    sign: sign('p', accountid, time),
  });
}

/**
 * param is the account and the password, joined by an asterisk.
 */
function logIn(param: string) {
  return ask('common/importServerTemp', { pid: 'p', param, time, sign: sign('p', param, time) });
}

function token(param: string) {
  return ask('tavok/registertokenTemp', { sid: '1', param, time, sign: sign('1', param, time) });
}

/** A game client of a few lines. */
async function connect() {
  const socket = new WebSocket(realm.address.replace('http', 'ws'));
  const messages: Buffer[] = [];
  // Readers that came before their message, woken in turn.
  const waiting: (() => void)[] = [];
  socket.on('message', (data: Buffer) => {
    messages.push(data);
    waiting.shift()?.();
  });
  await new Promise((resolve) => socket.on('open', resolve));
  return {
    socket,
    isClosed: new Promise((resolve) => socket.on('close', resolve)),
    // What a client sends has a head of 13 bytes: the whole length in two, a byte 3, the message
    // id in two, and zeros up to the body. A ping without fields is 13 bytes long.
    frame<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>) {
      const body = toBinary(schema, create(schema, fields));
      const frame = Buffer.alloc(13 + body.length);
      frame.writeUInt16BE(frame.length);
      frame.writeUInt8(3, 2);
      frame.writeUInt16BE(messageId(schema), 3);
      frame.set(body, 13);
      return frame;
    },
    // The server's head has 7 bytes: the length in the first four, the id in the last two.
    // Messages are taken in the order they came, so a test must name each in turn.
    async next<T extends DescMessage>(schema: T) {
      // The listener stores the message before it wakes a reader, so there is one to take
      // afterwards.
      if (!messages.length) await new Promise<void>((resolve) => waiting.push(resolve));
      const data = messages.shift()!;
      expect([data.readInt32BE(), data.readInt16BE(5)]).toEqual([data.length, messageId(schema)]);
      return fromBinary(schema, data.subarray(7));
    },
  };
}

beforeAll(async () => {
  realm = await startRealm({ file, client: false });
  ({ appKey } = (await (await fetch(`${realm.address}game_config.json`)).json()) as { appKey: string });
});

afterAll(async () => {
  // First the realm, which still has its file open, then the folder.
  await realm.stop();
  rmSync(folder, { recursive: true });
});

test('passwords open accounts and are kept nowhere', async () => {
  expect(await register('somebody', 'pass*word')).toEqual({ status: 1 });
  expect(await register('somebody', 'another')).toEqual({ status: 2 });
  expect(await logIn('somebody*another')).toMatchObject({ status: 2 });
  // An account name of 2000 characters is refused with the same status as one that is taken.
  expect(await register('n'.repeat(2000), 'password')).toEqual({ status: 2 });
  expect(await logIn('nobody*pass')).toMatchObject({ status: 2 });
  // The password has an asterisk too: only the first one divides, into somebody and pass*word.
  expect(await logIn('somebody*pass*word')).toMatchObject({ status: 1, flag: 'success' });
  expect(await token('somebody*another')).toEqual({ datas: '' });
  expect(readFileSync(file, 'utf8')).not.toMatch(/pass\*word/);
});

test('a request with a wrong signature changes nothing', async () => {
  const query = { pid: 'p', accountid: 'forger', pwd: 'password', time, sign: 'no' };
  expect(await ask('tavok/registerTestPlatformAccount', query)).toEqual({ status: 3 });
  // Status 2, as for an unknown account: nothing was registered.
  expect(await logIn('forger*password')).toMatchObject({ status: 2 });
});

test('characters belong to who is logged in, and their names are plain', async () => {
  const make = (accountid: string, name: string, sid = 'S1') =>
    ask('tavok/createaccount', { name, vocation: '1', gender: '1', sid, accountid });
  await register('stranger', 'password');
  // Registered, but not logged in yet.
  expect(await make('stranger', '无名')).toMatchObject({ success: false });
  // Empty, with markup, and nine characters long.
  for (const name of ['', '<b>剑客', '一二三四五六七八九']) {
    expect(await make('somebody', name)).toMatchObject({ success: false });
  }
  expect(await make('somebody', '剑客', 'S99')).toMatchObject({ success: false });
  const { chrId } = await make('somebody', '剑客');
  // This account already has a character on S1.
  expect(await make('somebody', '刀客')).toMatchObject({ success: false });
  const charactersOn = async (sid: string) =>
    JSON.parse(String((await ask('tavok/queryaccount', { sid, accountid: 'somebody' })).datas)) as unknown;
  expect([await charactersOn('S1'), await charactersOn('S2')]).toEqual([[{ id: chrId }], []]);
  const { data } = await ask<{ data: { recent: object[] } }>('common/serverlist', { accountid: 'somebody' });
  expect(data.recent).toEqual([expect.objectContaining({ sid: '1', player_name: '剑客', player_level: 1 })]);

  const character = realm.store.characters.get(String(chrId))!;
  const { state } = character;
  // After a rebirth the list counts levels from the cap before it: rebirthCap(0) + 3 is shown as
  // 3, beside one rebirth.
  character.state = { zhuanshengLv: 1, playerData: { commonData: { lv: rebirthCap(0) + 3 } } };
  const { data: later } = await ask<{ data: { recent: object[] } }>('common/serverlist', {
    accountid: 'somebody',
  });
  expect(later.recent).toEqual([expect.objectContaining({ player_level: 3, player_zhuangshen: 1 })]);
  // The next test expects this character at level 1 again.
  character.state = state;
});

test('a token admits its own account to its own character, once', async () => {
  const { datas } = await ask('tavok/queryaccount', { sid: 'S1', accountid: 'somebody' });
  const [{ id }] = JSON.parse(String(datas)) as [{ id: string }];
  const own = String((await token('somebody*pass*word')).datas);
  const strange = String((await token('stranger*password')).datas);
  const client = await connect();
  const check = async (used: string) => {
    client.socket.send(client.frame(CS1_LoginCheckSchema, { id, token: used }));
    return (await client.next(SC1_LoginCheckSchema)).result;
  };
  // A refusal leaves the connection open, so the third try can succeed on it.
  expect([await check(strange), await check(''), await check(own)]).toEqual([0, 0, 1]);

  // Several frames in one message, one of them for nobody.
  client.socket.send(
    Buffer.concat([
      client.frame(CS6_PingSchema),
      client.frame(CS2_PlayerLoginSchema),
      client.frame(SC4_BroadcastSpriteSchema),
      client.frame(CS314_InitItemsSchema, { itemContainerType: ItemContainerTypeEnum.WAREHOUSE }),
      client.frame(CS3_InitEyeShotSchema),
    ]),
  );
  // The answers come in the order of the frames. The broadcast, a message of the server's own,
  // gets none and doesn't stop the frames behind it.
  expect((await client.next(SC6_PingSchema)).serverCurTime).toBeGreaterThan(0);
  const { playerData, packIndex } = await client.next(SC2_PlayerLoginSchema);
  expect(playerData?.commonData).toMatchObject({ id, name: '剑客', lv: 1 });
  expect(packIndex).toBeGreaterThan(5);
  expect((await client.next(SC314_InitItemsSchema)).itemContainerType).toBe(ItemContainerTypeEnum.WAREHOUSE);
  await client.next(SC4_BroadcastSpriteSchema);

  const again = await connect();
  again.socket.send(again.frame(CS1_LoginCheckSchema, { id, token: own }));
  // The first login has used up the token, even while that client is still connected.
  expect((await again.next(SC1_LoginCheckSchema)).result).toBe(0);
  again.socket.close();
  client.socket.close();
});

// The first two cases have the 13 bytes of a head but claim 99 and 5; the last claims 13 and ends
// after 3.
test.each([
  ['a length beyond the message', [0, 99, 3, 0, 6, 0, 0, 0, 0, 0, 0, 0, 0]],
  ['a length below the head', [0, 5, 3, 0, 6, 0, 0, 0, 0, 0, 0, 0, 0]],
  ['half a head', [0, 13, 3]],
])('who sends %s is put out', async (_name, bytes) => {
  const client = await connect();
  client.socket.send(Buffer.from(bytes));
  // Resolves only when the connection is closed; otherwise the test runs into its time limit.
  await client.isClosed;
});
