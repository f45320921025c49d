/*
 * Sends seeded random requests to the realm's message handlers, from a newcomer and from a rich
 * veteran, and fails at the first sign that one of them makes goods. The forger builds each
 * request from what the clients were told, what lies in a bag and the tables that the handler has
 * read, so that its ids have a chance to be real. A ledger follows what is gained and spent, and a
 * fault in it ends the siege with the request and the round that showed it. The last tests plant
 * handlers with known faults, to show that a siege notices them.
 */
import { inspect } from 'node:util';
import type { DescMessage } from '@bufbuild/protobuf';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { CS12_GmCommandSchema, SC353_UpdateAttributeSchema } from '#proto/common';
import { ItemContainerTypeEnum, SC308_ItemChangeSchema } from '#proto/item';
import { moneyTypes } from '../../../src/core/helpers/goods';
import { ItemVo } from '../../../src/core/tables/ItemVo';
import { HOUR } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { messageId } from '../../../src/net/messageId';
import { setAmounts } from '../amounts';
import { type MessageHandler, on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import { items, trade } from '../rules/trade';
import type * as tables from '../tables';
import { tableRows } from '../tables';
import { allFeatures, type TestClient, testRealm } from '../testRealm';
import { Forger, seeded } from './Forger';
import { Ledger } from './Ledger';

/**
 * The forger draws from this seed and `Math.random` from the next one, so that a failure can be
 * repeated with the same SEED, ROUNDS and KINDS.
 */
const SEED = Number(process.env.SEED ?? 1);
/** Requests for each handler. */
const ROUNDS = Number(process.env.ROUNDS ?? 60);
/** Names of requests, parted by commas, to try no others. */
const { KINDS = '' } = process.env;
/** Nothing is free so often while the clock stands. */
const FREE_AT_MOST = 60;
const CHANGES = [SC308_ItemChangeSchema, SC353_UpdateAttributeSchema].map((schema) => messageId(schema));
const { BACKPACK } = ItemContainerTypeEnum;

/** While a handler runs: the tables that it reads. Their keys are the ids worth sending it. */
const watch = vi.hoisted(() => ({ tables: undefined as Set<object> | undefined }));
// Vitest lifts this mock above the imports, so it can only use what is hoisted too, as `watch` is.
// The set is looked up at each call: what is read while no handler runs is noted nowhere.
vi.mock('../tables', async (original) => {
  const real = await original<typeof tables>();
  const watched =
    (read: (...how: never[]) => object) =>
    (...how: never[]) => {
      const rows = read(...how);
      watch.tables?.add(rows);
      return rows;
    };
  return {
    ...real,
    table: watched(real.table),
    tableRows: watched(real.tableRows),
    rowsOf: watched(real.rowsOf),
  };
});

const answers = new Map(
  Object.values(import.meta.glob<Record<string, DescMessage>>('../../../proto/gen/*_pb.ts', { eager: true }))
    .flatMap((file) => Object.entries(file))
    .filter(([name]) => /^SC\d+_.*Schema$/.test(name))
    .map(([, schema]) => [messageId(schema), schema]),
);
const handlers = allFeatures.flatMap(({ messages = [] }) => messages);
const wanted = KINDS ? handlers.filter(({ schema }) => KINDS.split(',').includes(schema.name)) : handlers;

// The handlers are shared by all tests. Left in place, the spy of one siege would be taken for the
// real `handle` by the next.
afterEach(() => void vi.restoreAllMocks());

/** A newcomer and a rich veteran send random requests to handlers. Throws at the first fault. */
function besiege(targets: MessageHandler[], rounds: number, planted: MessageHandler[] = []) {
  const random = seeded(SEED);
  vi.spyOn(Math, 'random').mockImplementation(seeded(SEED + 1));
  const [ledger, forger] = [new Ledger(), new Forger(random)];
  const realm = testRealm({ features: [ledger.feature, { messages: planted }] });
  const wealth = Object.fromEntries(Object.values(moneyTypes).map((money) => [money, 1_000_000]));
  const clients = [realm.play(), realm.play({ lv: 80, packIndex: 200, ...wealth })];
  const stock = tableRows(propsTables.itemVos.name, ItemVo);
  // As one turn: what is worked out after each is the dear part.
  inventoryOf(clients[1].player).transaction(() => {
    for (let i = 0; i < 100; i++) trade(clients[1].player, [], [items(forger.pick(stock).id, 20)]);
    return true;
  });
  ledger.open(realm.game);

  const tablesOf = new Map(targets.map((handler) => [handler, watchTables(handler)]));
  const learn = (client: TestClient) => {
    for (const id of new Set(client.order))
      if (answers.has(id)) forger.learn(client.heard(answers.get(id)!, id));
  };
  for (const client of clients) learn(client.logOut().logIn());

  for (let round = 1; round <= rounds; round++) {
    const [client, handler] = [forger.pick(clients), forger.pick(targets)];
    // Nine times in ten this is the sender himself: 0.8, and half of the other 0.2, as one of two
    // clients is picked. Else the request may name what somebody else holds.
    const { player } = random() < 0.8 ? client : forger.pick(clients);
    const bag = inventoryOf(player).messages(BACKPACK);
    for (let i = 0; i < 10; i++) forger.learn(forger.pick(bag));
    // The handler's own set grows whenever it runs. Before its first run it is empty, and the
    // request is forged without tables.
    forger.tables.clear();
    for (const table of tablesOf.get(handler)!) forger.tables.add(table);
    const fields = forger.forge(handler.schema);
    /** Whether it paid without taking anything. */
    const isFree = () => {
      // Both are plain numbers, copied before the request and compared with the ledger after it. A
      // request that gains nothing is not free either, and so ends the loop below.
      const { gains, spendings } = ledger;
      learn(client.ask(handler.schema, fields));
      return ledger.gains > gains && ledger.spendings === spendings;
    };
    try {
      // The same request is sent until it is no longer free. `times` starts at 0 and is tested
      // after each free answer, so 61 of them pass and the 62nd throws.
      for (let times = 0; isFree(); times++)
        if (times > FREE_AT_MOST) throw new Error('It pays for nothing, again and again');
      if (random() < 0.3) isFree();
      if (random() < 0.02) realm.pass(forger.pick([1000, HOUR, 24 * HOUR]));
      if (random() < 0.02 || !client.player.isOnline) learn(client.logOut().logIn());
      // Counting is the dear part: at once where the client was told of a change, else now and then.
      const isDue = round % 10 === 0 || round === rounds || client.order.some((id) => CHANGES.includes(id));
      const [fault] = isDue ? ledger.faults(realm.game) : [];
      if (fault) throw new Error(fault);
    } catch (cause) {
      const request = inspect(fields, { maxStringLength: 40, breakLength: Infinity });
      throw new Error(`${handler.schema.name} ${request} in round ${round}: ${String(cause)}`, { cause });
    }
  }
  return ledger;
}

function watchTables(handler: MessageHandler): Set<object> {
  // `handle` must be taken before the spy replaces it: read later, it would be the spy, which
  // would then call itself.
  const [read, { handle }] = [new Set<object>(), handler];
  vi.spyOn(handler, 'handle').mockImplementation((player, message) => {
    watch.tables = read;
    try {
      handle(player, message);
    } finally {
      // After a throw, too: else what is read outside the handler would be added to its set.
      watch.tables = undefined;
    }
  });
  return read;
}

describe('random requests make no money and no item', () => {
  test.each(wanted.map((handler) => [handler.schema.name, handler] as const))('%s', (_name, handler) => {
    // Requests without fields are all alike, so few rounds will do.
    besiege([handler], handler.schema.fields.length ? ROUNDS : 5);
  });

  test.skipIf(KINDS)('all mixed', () => {
    // With the default ROUNDS these are 1500 rounds, spread over the handlers at random.
    const { gains, spendings } = besiege(handlers, 25 * ROUNDS);
    // Else the requests are too wild to get anywhere.
    expect(Math.min(gains, spendings)).toBeGreaterThan(0);
  });

  test.skipIf(KINDS).each<[string, Parameters<typeof on<typeof CS12_GmCommandSchema>>[1], string]>([
    [
      'a price below 0',
      (player, { command }) =>
        setAmounts(player, { gold: player.state.gold - Math.min(Number(command) || 0, 0) }),
      'nowhere',
    ],
    [
      'a claim that is not noted',
      (player) => trade(player, [], [{ of: 'gold', count: 1 }]),
      'again and again',
    ],
    [
      'a copied stack',
      (player) => inventoryOf(player).set(BACKPACK, 59, inventoryOf(player).at(BACKPACK, 0)),
      ' as ',
    ],
  ])('%s would be found', (_fault, handle, message) => {
    // Given twice below: as the sole target, and as a feature of the realm that is besieged. The
    // text after it need only be a part of the error's message.
    const planted = [on(CS12_GmCommandSchema, handle)];
    expect(() => besiege(planted, 500, planted)).toThrow(message);
  });
});
