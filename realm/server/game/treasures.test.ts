/*
 * Plays a hero on a test realm and checks his swords, gold bodies, first artefact, relics and
 * trades by the messages a client would send. A test starts him with given levels and items, may
 * move a ladder straight to a step, then asks and reads the tips, the last answer of a kind, or
 * the player's state. An empty list of tips stands for a request that was accepted. Where time
 * matters, the realm's clock is moved by hand.
 */
import { expect, test } from 'vitest';
import * as a from '#proto/artifact';
import { CS350_ResolveSchema } from '#proto/common';
import {
  CS303_ItemsUseSchema,
  CS320_OneKeyBatchUseSchema,
  CS326_BuyGoodsSchema,
  ItemContainerTypeEnum,
} from '#proto/item';
import * as g from '#proto/jinshen';
import { CS221_ShengWuUpSchema, SC221_ShengWuUpSchema, SC222_ShengWuInitSchema } from '#proto/player';
import * as s from '#proto/shenjian';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { fragmentGain } from '../../../src/modules/shengwu/tables';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { equipId } from '../../content/tables/rows/equipment';
import { RELIC_POUCH } from '../../content/tables/treasureLooks';
import { inventoryOf } from '../items/Inventory';
import { attributesOf } from '../rules/attributes';
import { seedDraws } from '../rules/draws';
import { needOf } from '../rules/needless';
import { trade } from '../rules/trade';
import { type TestClient, testRealm } from '../testRealm';
import { goldBodies, TIP_STONE_NEEDED } from './goldEquipment';
import { relics } from './shengwu';
import { souls } from './sword';
import { playerInfoOf } from './viewPlayer';
import { setVipLevel } from './vip';

const { HeroEquip1, BACKPACK } = ItemContainerTypeEnum;
const [SOUL_STONE, SWORD_HEART, BODY_STONE] = ['I35060006', 'I2411001', 'I2412001'];

/**
 * Changes made straight to the player, not by a message, go through the game's own turn runner.
 */
const inTurn = ({ player }: TestClient, change: () => unknown) => player.game.turn.run(change);
/**
 * The comma drops what the inner call returns and hands true to the transaction. Slot 241 is
 * fixed, and the first test's soul belongs to that same position.
 */
const wear = (hero: TestClient, id: string) =>
  inventoryOf(hero.player).transaction(() => (inventoryOf(hero.player).wear(HeroEquip1, 241, id), true));

test('a soul is raised on a sword that opens it; a bought success holds for one raise', () => {
  const hero = testRealm().play({
    lv: ALL_OPEN,
    heavenlyCoin: 1000,
    items: { [SOUL_STONE]: 999, [SWORD_HEART]: 99 },
  });
  const { player } = hero;
  const slot = { equipPos: 241, pos: 2 };
  // This sword does not open the soul, so the raise is refused; the power noted here is compared
  // again at the end.
  wear(hero, 'E14010001');
  const plain = player.state.power;
  expect(hero.ask(s.CS2501_ShenJianLvSchema, slot).tips).toEqual([24_110]);

  wear(hero, 'E14010002');
  // The list counts from zero and the message from one, so souls[1] is the soul at pos 2.
  inTurn(hero, () => souls[1].ladder.moveTo(player, 8));
  hero.ask(s.CS2502_ShenJianProSchema, slot);
  // A second purchase is refused while the first is unspent. The coins fall from 1000 to 480, so
  // 520 was taken once and the refusal cost nothing.
  expect(hero.ask(s.CS2502_ShenJianProSchema, slot).tips).toEqual([24_111]);
  expect(player.state.heavenlyCoin).toBe(480);
  expect(playerInfoOf(player).shenJian).toEqual([{ pos: 241, data: [{ pos: 2, lv: 8, pro: true }] }]);
  const raise = () => hero.ask(s.CS2501_ShenJianLvSchema, slot).last(s.SC2501_ShenJianLvSchema);
  // The raise from 8 to 9 spends the bought success: pro is false afterwards, and the next raises
  // are left to the draws.
  expect(raise()).toMatchObject({ status: 1, posData: { lv: 9, pro: false } });

  // Each round puts the soul back to level 9 before it reseeds, so that the rounds differ by their
  // seed alone and a success in one does not start the next from 10.
  const outcomes = [1, 2, 3, 4, 5, 6, 7, 8].map((seed) => {
    inTurn(hero, () => souls[1].ladder.moveTo(player, 9));
    seedDraws(player.game, seed * 7919);
    const { status, posData } = raise()!;
    return `${status}:${posData?.lv}`;
  });
  // A success gives 10 and a failure leaves 9. Both have to turn up among the eight seeds, so a
  // change in how many draws a raise makes can upset this without any rule being broken.
  expect(new Set(outcomes)).toEqual(new Set(['1:10', '2:9']));

  // The soul stays raised but adds no power on a sword that doesn't open it.
  wear(hero, 'E14010001');
  expect(player.state.power).toBe(plain);
});

test('a position gives its sword once, and swords are resolved one at a time', () => {
  const hero = testRealm().play({ lv: ALL_OPEN, items: { [SOUL_STONE]: 20, E14020001: 1 } });
  const count = (id: string) => inventoryOf(hero.player).count(id);
  hero.ask(s.CS2503_ShenJianActivateSchema, { equipPos: 242 });
  hero.ask(s.CS2503_ShenJianActivateSchema, { equipPos: 242 });
  hero.ask(CS350_ResolveSchema, { itemId: ['E14020001'] });
  // One sword at the start, one given and one resolved leave one. A second gift would leave two,
  // and resolving every copy would leave none. The stones, 20 to 12, show the net of it all.
  expect([count('E14020001'), count(SOUL_STONE)]).toEqual([1, 12]);
});

test('a gold body takes pieces of its grades, gives a replaced one back as free as it was, and keeps them over a login', () => {
  const [low, middle, high] = [0, 2, 3].map((tier) => equipId(1, 1, tier));
  const hero = testRealm().play({ lv: 80, items: { [low]: 1, [high]: 1, [BODY_STONE]: 9 } });
  const inventory = inventoryOf(hero.player);
  inTurn(hero, () => {
    setVipLevel(hero.player, 4);
    inventory.give({ id: middle, bind: false });
  });
  // Looks the piece up in the bag at each call, since wearing and replacing move it. The result is
  // the number of tips: 0 when the body took the piece.
  const put = (id: string, more = {}) => {
    const equipID = inventory.all([BACKPACK]).find((cell) => cell.id === id)?.realId;
    return hero.ask(g.CS2801_JinShenUpDateSchema, { pos: 1, equipID, ...more }).tips.length;
  };
  const before = hero.player.state.power;
  // The higher piece is refused at first, and the middle one is refused at another position and
  // for another type. The last call differs from those two only in its target, and is accepted.
  expect([put(high), put(middle, { pos: 2 }), put(middle, { jinShenType: 1 }), put(middle)]).toEqual([
    1, 1, 1, 0,
  ]);
  expect(hero.player.state.power).toBeGreaterThan(before);

  // Two clicks use two of the nine stones and bring the first body to 102, after which the piece
  // refused above is taken.
  for (const _click of [1, 2]) hero.ask(g.CS2802_JinShenUpLevelSchema, { type: 0, id: 101 });
  expect(inventory.count(BODY_STONE)).toBe(7);
  put(high);
  // The replaced piece was given unbound and must come back unbound, while the high one has left
  // the bag.
  const isBound = inventory.all([BACKPACK]).find(({ id }) => id === middle)?.bind;
  expect([isBound, inventory.count(high)]).toEqual([false, 0]);
  expect(hero.logOut().logIn().last(g.SC2800_JinShenInfoSchema)).toMatchObject({
    ids: [102, 201, 301, 401],
    equipInfo: [{ type: 0, pos: 1, equipID: high }],
  });
});

test('of a fine piece, each gold body can use one, besides the one that he wears', () => {
  const piece = equipId(1, 1, 4);
  const hero = testRealm().play({ lv: ALL_OPEN, items: { [piece]: 1 } });
  inTurn(hero, () => {
    setVipLevel(hero.player, 10);
    // Each body goes to its last step, so that no grade limit keeps the piece from any of them.
    for (const body of goldBodies) body.moveTo(hero.player, body.steps.length - 1);
  });
  // One is in his bag.
  expect(needOf(hero.player, piece)).toBe(goldBodies.length);
});

test('a stone is paid for only when no gold body needs it any more', () => {
  const hero = testRealm().play({ lv: 80, items: { [BODY_STONE]: 2 } });
  // The cell is looked up anew for each use, and its own fields tell the server which stone is
  // meant.
  const handIn = () => {
    const stone = inventoryOf(hero.player)
      .all([BACKPACK])
      .find(({ id }) => id === BODY_STONE);
    return hero.ask(CS303_ItemsUseSchema, { ...stone, itemContainerType: BACKPACK }).tips;
  };
  const finish = (bodies: typeof goldBodies) =>
    inTurn(hero, () => bodies.forEach((body) => body.moveTo(hero.player, body.steps.length - 1)));
  // All but the first body are finished, and that single one is enough to have the stone refused.
  finish(goldBodies.slice(1));
  expect(handIn()).toEqual([TIP_STONE_NEEDED]);
  // Using everything at once passes over the stone without the tip.
  expect(hero.ask(CS320_OneKeyBatchUseSchema).tips).not.toContain(TIP_STONE_NEEDED);
  finish(goldBodies);
  // Read before the stone is handed in, to measure the gain. One stone of two is left, so neither
  // of the earlier tries used one up.
  const { bindMoney } = hero.state;
  handIn();
  expect([hero.count(BODY_STONE), hero.state.bindMoney]).toEqual([1, bindMoney + 5000]);
});

test('the first artefact pays for time that is played, three times a day', () => {
  const realm = testRealm();
  // Logging in gives a new client. The helpers below read this variable when they are called, so
  // they follow each reassignment.
  let hero = realm.play({ lv: 80 });
  inTurn(hero, () => setVipLevel(hero.player, 1));
  const claim = () => hero.ask(a.CS2205_ArtifactOnlineRewardSchema).last(a.SC2205_ArtifactOnlineRewardSchema);
  const info = () => hero.ask(a.CS2200_ArtifactInfoSchema).last(a.SC2200_ArtifactInfoSchema);
  // Of the three requests only type 1 takes effect, and just once: the ids later read [1].
  for (const type of [2, 1, 1]) hero.ask(a.CS2203_ArtifactActivateSchema, { type });
  realm.pass(4 * MINUTE);
  expect(claim()).toBeUndefined();
  const away = hero.logOut();
  realm.pass(30 * MINUTE);
  hero = away.logIn();
  // Ten minutes are needed and four were played, so six remain; the thirty minutes away count for
  // nothing.
  expect(info()).toMatchObject({ ids: [1], count: 0, time: 6 * MINUTE });

  // The next one has to be played for again.
  const counts = [1, 2, 3, 4].map(() => (realm.pass(10 * MINUTE), [claim()?.count, claim()?.count]));
  expect(counts.flat()).toEqual([1, undefined, 2, undefined, 3, undefined, undefined, undefined]);
  const asleep = hero.logOut();
  realm.pass(DAY);
  hero = asleep.logIn();
  realm.pass(10 * MINUTE);
  expect(claim()?.count).toBe(1);
});

test('a relic takes its own fragments and a level; its effect and its skills count', () => {
  // Its page he has kept from a level that let him raise more.
  const hero = testRealm().play({ lv: ALL_OPEN }).command('@level 54');
  const { player } = hero;
  const raise = (type = 4) => hero.ask(CS221_ShengWuUpSchema, { type, orderby: 1 });
  inTurn(hero, () => {
    // Index 3 is type 4, the one that gets the 200 fragments.
    relics[3].moveTo(player, 40);
    trade(player, [], [{ kind: fragmentGain(4), parts: ['200'] }]);
  });
  expect(hero.last(SC222_ShengWuInitSchema)?.shengWuData.map(({ shengWuVal }) => shengWuVal)).toEqual([
    0, 0, 0, 200,
  ]);
  // Type 1 holds no fragments, and those of type 4 don't help it.
  expect(raise(1).tips).toEqual([23_160]);
  expect(raise().last(SC221_ShengWuUpSchema)?.shengWuData).toMatchObject({
    level: 5,
    star: 1,
    shengWuVal: 140,
  });
  // The first raise took 60 of 200. This one is refused with 140 still held, by another tip than
  // that for a relic without fragments.
  expect(raise().tips).toEqual([13]);
  expect(Object.values(attributesOf(player))).toEqual(expect.arrayContaining([0.012, 0.02]));
});

test('a pouch brings fragments of every relic, whatever room the bag has', () => {
  const hero = testRealm().play({ lv: ALL_OPEN, items: { [RELIC_POUCH]: 2 } });
  // Both pouches lie in one cell, so the position and id read here serve for both uses.
  const [{ position, realId }] = inventoryOf(hero.player)
    .all([BACKPACK])
    .filter(({ id }) => id === RELIC_POUCH);
  for (let i = 0; i < 2; i++)
    hero.ask(CS303_ItemsUseSchema, { itemContainerType: BACKPACK, position, realId });
  const held = hero.last(SC222_ShengWuInitSchema)?.shengWuData.map(({ shengWuVal }) => shengWuVal);
  expect([held, hero.count(RELIC_POUCH)]).toEqual([[20, 20, 20, 20], 0]);
});

test('a relic at its top is sold no more fragments', () => {
  const hero = testRealm().play({ lv: ALL_OPEN, gold: 100 });
  const priceOf = (type: number) => {
    const { gold } = hero.state;
    // The gold is noted before the purchase, so a refused one comes out as a price of 0.
    return gold - hero.ask(CS326_BuyGoodsSchema, { id: `FASTBUY_I231600${type}`, count: 1 }).state.gold;
  };
  inTurn(hero, () => relics[0].moveTo(hero.player, relics[0].steps.length - 1));
  expect([1, 2].map(priceOf)).toEqual([0, 10]);
});
