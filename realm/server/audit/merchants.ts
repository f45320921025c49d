// Run as a process, to be killed: two players buy, swap and sell without a pause in the realm of a file. Each line that
// it prints tells what they have been told: `bought`, `swapped` or `sold`.
import { writeSync } from 'node:fs';
import type { DescMessage } from '@bufbuild/protobuf';
import * as auction from '#proto/auction';
import * as common from '#proto/common';
import { CS326_BuyGoodsSchema, ItemContainerTypeEnum, SC326_BuyGoodsSchema } from '#proto/item';
import { AuctionShowType, EVERYTHING } from '../../../src/modules/market/terms';
import { TradeEnum } from '../../../src/modules/trade/TradeEnum';
import { messageId } from '../../../src/net/messageId';
import { inventoryOf } from '../items/Inventory';
import { Store } from '../Store';
import { type Seed, type TestClient, testRealm } from '../testRealm';

/** What Ann sells on the market, and what she gives for what. */
export const goods = { sold: 'I0200004', given: 'E0020003', taken: 'E0080003' };
/** What she buys in the shop for points; every newcomer has some. */
export const WARE = { id: 'I0200001', price: 8, atFirst: 12 };
export const PRICE = 100;
/**
 * At the prices used here neither purse is the limit: 1,000,000 points pay for 125,000 of the ware
 * at 8, and 1,000,000 money for 10,000 lots at 100, while STOCK is 300.
 */
export const purse = { points: 1_000_000, money: 1_000_000 };
export const STOCK = 300;

const { BACKPACK } = ItemContainerTypeEnum;
const { CONFIRM } = TradeEnum.CONFIRM_TYPE;

/**
 * Brings both players in, then starts three endless loops over the same two players. It hands
 * nothing back: the printed lines and the store's file are what remains after the kill.
 */
function play(file: string) {
  const realm = testRealm({ store: new Store(file), stoppedAt: undefined });
  // Read before anybody arrives, so that it holds only characters from an earlier run on the same
  // file. Their order in the store decides who is who: the first is Ann, the second Bob.
  const known = [...realm.game.store.characters.keys()].filter((id) => id.startsWith('test'));
  const arrive = (i: number, seed: Seed, ...ids: string[]) => {
    // Who is already in the file gets neither seed nor goods again, so what he owns carries on
    // from the last run.
    if (known[i]) return realm.playAs(known[i]);
    const client = realm.play({ lv: 40, packIndex: 1000, ...seed });
    // Unbound, because `offer` passes over bound cells.
    inventoryOf(client.player).give(...ids.map((id) => ({ id, count: STOCK, bind: false })));
    return client;
  };
  const ann = arrive(0, { points: purse.points, money: 0 }, goods.sold, goods.given);
  const bob = arrive(1, { money: purse.money }, goods.taken);
  // They have seen each other.
  realm.pass(1000);

  const count = (client: TestClient, schema: DescMessage) =>
    client.order.filter((id) => id === messageId(schema)).length;
  /** Sends nothing before the answer to the last has come. */
  const told = async (client: TestClient, schema: DescMessage, ask: () => void) => {
    // Counted before asking, since the answer may be there by the time `ask` returns. With 3 such
    // messages so far, the wait ends at the 4th.
    const before = count(client, schema);
    ask();
    // Each round yields to the event loop, so the other two loops go on meanwhile. There is no
    // time limit.
    while (count(client, schema) === before) await new Promise(setImmediate);
  };
  // Written synchronously, so that no line is still waiting in this process when it is killed.
  const tell = (what: string) => writeSync(1, `${what}\n`);
  const offer = (client: TestClient, id: string) => {
    const cell = inventoryOf(client.player)
      .all([BACKPACK])
      .find((one) => one.id === id && !one.bind)!;
    client.send(common.CS955_TradeAddItemSchema, { currentIndexY: cell.position });
  };

  const work = {
    async bought() {
      await told(ann, SC326_BuyGoodsSchema, () =>
        ann.send(CS326_BuyGoodsSchema, { id: `POINTS_${WARE.id}`, count: 1 }),
      );
    },
    // Only the first and the last step wait for an answer. What lies between is sent in a row and
    // relies on its order: accept, offer, lock, confirm.
    async swapped() {
      const [a, b] = [ann.player.id, bob.player.id];
      await told(bob, common.SC952_SendTradeCommandRespondSchema, () =>
        ann.send(common.CS951_SendTradeCommandSchema, { playerId: b }),
      );
      bob.send(common.CS953_RespondTradeCommandSchema, { playerId: a, type: 1 });
      offer(ann, goods.given);
      offer(bob, goods.taken);
      for (const one of [ann, bob]) one.send(common.CS959_TradeLockCommandSchema);
      ann.send(common.CS963_TradingCommandSchema, { type: CONFIRM });
      await told(ann, common.SC964_TradingCommandRespondSchema, () =>
        bob.send(common.CS963_TradingCommandSchema, { type: CONFIRM }),
      );
    },
    async sold() {
      const { position } = inventoryOf(ann.player)
        .all([BACKPACK])
        .find(({ id }) => id === goods.sold)!;
      await told(ann, auction.SC668_AuctionMyInfoSchema, () => {
        ann.send(auction.CS671_AuctionSellSchema, {
          indexX: BACKPACK,
          indexY: position,
          count: 1,
          price: PRICE,
        });
        ann.send(auction.CS666_AuctionShowSchema, { type: AuctionShowType.MINE });
      });
      // Whichever lot comes first will do, as each is put up here as one piece at PRICE.
      const [{ id }] = ann.last(auction.SC668_AuctionMyInfoSchema)!.dataList;
      await told(bob, auction.SC667_AuctionAllInfoSchema, () => {
        bob.send(auction.CS670_AuctionBuySchema, { id, singleprice: PRICE });
        bob.send(auction.CS666_AuctionShowSchema, { param: EVERYTHING });
      });
    },
  };
  for (const [what, act] of Object.entries(work)) {
    // An error in an act rejects a promise that nobody handles, which by default ends the Node
    // process.
    void (async () => {
      for (;;) {
        await act();
        tell(what);
      }
    })();
  }
}

// Importing the constants above from elsewhere starts nothing. Run directly, it takes the store's
// file as its first argument.
if (process.argv[1] === import.meta.filename) play(process.argv[2]);
