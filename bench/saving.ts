// What a purchase costs in a realm of few and of many characters, who all are in guilds and sell on the market: the time
// that the realm is busy with it, while everybody waits, and the time until it is on the disk and the buyer hears of it.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { CS666_AuctionShowSchema, CS671_AuctionSellSchema, SC668_AuctionMyInfoSchema } from '#proto/auction';
import { RankingTypeEnum } from '#proto/base';
import { CS326_BuyGoodsSchema, ItemContainerTypeEnum, SC326_BuyGoodsSchema } from '#proto/item';
import { CS750_ShowRankingSchema, SC750_ShowRankingSchema } from '#proto/rank';
import { addListing } from '../realm/server/game/market/listings';
import { inventoryOf } from '../realm/server/items/Inventory';
import { foundGuild, type Guild, joinGuild } from '../realm/server/rules/guilds';
import { GATHERED, noteRedDots, settleRedDots } from '../realm/server/rules/redDots';
import { Store } from '../realm/server/Store';
import { type TestClient, testRealm } from '../realm/server/testRealm';
import type { Figures } from './run.ts';

const CROWDS = [10, 10_000];
/**
 * Requests counted for each figure, after as many that only warm up.
 */
const TIMES = 100;
const MEMBERS = 40;
const { BACKPACK } = ItemContainerTypeEnum;
const WARE = 'I0200004';

/**
 * The median, as text with one decimal. It sorts the given array in place, and of 100 values takes
 * the one at index 50. An empty array would fail.
 */
const middle = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1].toFixed(1);

/** A file of so many characters, each with the record of somebody who has played a while. */
function settle(file: string, count: number) {
  const realm = testRealm({ file });
  const { game } = realm;
  const { player } = realm.play({ lv: 80, packIndex: 200 });
  player.save();
  const text = JSON.stringify(player.character);
  let guild: Guild | undefined;
  game.turn.run(() => {
    for (let i = 0; i < count; i++) {
      const id = `many${i}`;
      // The id is replaced in the whole text, so places inside the record that mention it follow
      // along. Parsing anew for each gives every character objects of its own.
      game.store.characters.set(id, JSON.parse(text.replaceAll(player.id, id)));
      const member = game.character(id)!;
      // Numbers 0, 40, 80 and so on found a guild and the 39 after each join it. As 0 is a
      // founder, there is a guild before anybody joins. Ten characters make one guild, 10,000 make
      // 250.
      if (i % MEMBERS) joinGuild(member, guild!);
      else guild = foundGuild(member, id);
      const held = { realId: `${id}-0`, id: WARE, count: 1, bind: false };
      // Every tenth character sells one item: 1 offer among 10 characters, 1000 among 10,000.
      if (i % 10 === 0) addListing(game, { sellerId: id, held, price: 100 });
    }
  });
  // run() opens the same file with a store of its own next, so this game has to be done with it.
  game.stop();
}

/** Asks again and again, each time when the answer has come. */
async function time<T extends DescMessage>(
  hero: TestClient,
  answer: DescMessage,
  schema: T,
  fieldsOf: () => MessageInitShape<T>,
) {
  const [busy, waited]: number[][] = [[], []];
  // Negative rounds are the warm-up. fieldsOf() is called in these as well, 200 times in all, so
  // the hero needs means for that many requests.
  for (let i = -TIMES; i < TIMES; i++) {
    // Made before the clock starts, so that preparing a request, such as handing out the ware,
    // isn't counted.
    const fields = fieldsOf();
    const asked = performance.now();
    hero.ask(schema, fields);
    // Everything up to here ran without giving way to anybody else: that is the busy time. The
    // waiting time below starts at the same moment and includes it.
    const done = performance.now();
    // Each turn of the event loop lets the writing to disk go on. There is no time limit: an
    // answer that never comes keeps this waiting.
    while (!hero.last(answer)) await new Promise(setImmediate);
    // The first round warms up.
    if (i < 0) continue;
    busy.push(done - asked);
    waited.push(performance.now() - asked);
  }
  return `${middle(busy)} busy, answered after ${middle(waited)}`;
}

/**
 * Measures the same requests by the same hero in a small and in a large realm, so that a cost
 * which grows with the number of characters shows up as a difference between the two.
 */
export async function run(): Promise<Figures> {
  const figures: Figures = {};
  for (const count of CROWDS) {
    const folder = mkdtempSync(join(tmpdir(), 'saving-'));
    const file = join(folder, 'realm.lmdb');
    settle(file, count);
    // Filling the file is over by now. The start covers opening the store and setting up a realm
    // on it.
    const start = performance.now();
    const store = new Store(file);
    const realm = testRealm({ store });
    figures[`with ${count} characters: start (ms)`] = (performance.now() - start).toFixed(0);
    // The points have to last for all 200 purchases, warm-up included.
    const hero = realm.play({ lv: 80, points: 1e6, packIndex: 200 });
    // The hero is in a guild like the crowd, and somebody else founds it.
    joinGuild(hero.player, foundGuild(realm.play({ lv: 80 }).player, 'new'));
    figures[`with ${count} characters: a purchase (ms)`] = await time(
      hero,
      SC326_BuyGoodsSchema,
      CS326_BuyGoodsSchema,
      () => ({ id: 'POINTS_I0200001', count: 1 }),
    );
    const bag = inventoryOf(hero.player);
    figures[`with ${count} characters: an offer on the market (ms)`] = await time(
      hero,
      SC668_AuctionMyInfoSchema,
      CS671_AuctionSellSchema,
      () => {
        bag.give({ id: WARE, bind: false });
        // The offer names a cell of the backpack, so the ware just given is looked up for its
        // position. Bound ones are passed over, as the crowd's wares are unbound too.
        const indexY = bag.all([BACKPACK]).find(({ id, bind }) => id === WARE && !bind)!.position;
        return { indexX: BACKPACK, indexY, count: 1, price: 100 };
      },
    );
    // Comes after the offers, so the market holds what the hero has put up as well as the wares of
    // the crowd.
    figures[`with ${count} characters: a look at the market (ms)`] = await time(
      hero,
      SC668_AuctionMyInfoSchema,
      CS666_AuctionShowSchema,
      () => ({ type: 1 }),
    );
    figures[`with ${count} characters: a look at the ranking (ms)`] = await time(
      hero,
      SC750_ShowRankingSchema,
      CS750_ShowRankingSchema,
      () => ({ type: RankingTypeEnum.PLAYERPOWER }),
    );
    // No request belongs to this, so it is timed directly. Noting happens before the clock starts,
    // and only the settling counts.
    const changes = Array.from({ length: TIMES }, () => {
      noteRedDots(hero.player);
      const due = performance.now();
      settleRedDots(hero.player);
      return performance.now() - due;
    });
    figures[`with ${count} characters: red dots, once for all changes of ${GATHERED} ms (ms)`] =
      middle(changes);
    // The order matters: first the game stops, then the store closes, and only then is the folder
    // with its file deleted.
    realm.game.stop();
    await store.close();
    rmSync(folder, { recursive: true });
  }
  return figures;
}
