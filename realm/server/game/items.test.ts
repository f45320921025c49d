/*
 * Sends a player's requests about bags, gear, boxes and pouches to a realm made for tests, and
 * checks what he has left and what he is told. The tests share that realm and its clock, but play
 * heroes of their own through realm.play. Typically a test notes some amounts, looks up a cell
 * with stack just before the request, and compares counts, coins or tips afterwards. Many of them
 * guard one balance: a thing that the player has no more use for brings its worthOf in bindMoney,
 * and one that he still needs does not.
 */
import { expect, test } from 'vitest';
import {
  CS2627_DicePropertyInfoSchema,
  SC2627_DicePropertyInfoSchema,
  SC2628_DicePropertySchema,
} from '#proto/base';
import {
  CS2160_SynthesisSchema,
  CS2890_ItemExtendGridSchema,
  CS299_RecycleAutoCommandSchema,
  CS300_RecycleEquipSchema,
  CS303_ItemsUseSchema,
  CS304_EquipPutOnSchema,
  CS307_BatchItemsUseSchema,
  CS320_OneKeyBatchUseSchema,
  CS321_ItemsDeleteSchema,
  CS326_BuyGoodsSchema,
  ItemContainerTypeEnum,
  SC299_RecycleAutoCommandSchema,
  SC300_RecycleEquipSchema,
} from '#proto/item';
import { PropertyType as Shown } from '#proto/property';
import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { BuffType } from '../../../src/core/BuffType';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { DAY } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { BEST_FACE } from '../../../src/modules/dice/terms';
import { STONE as REFINED } from '../../../src/modules/recycle/terms';
import { pieceId } from '../../content/tables/rows/equipmentSets';
import { stones } from '../../content/tables/rows/forging';
import { setAmounts, setProperties } from '../amounts';
import { giveBuff } from '../combat/buffs';
import { fighterOf } from '../combat/PlayerFighter';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { attributesOf } from '../rules/attributes';
import { command } from '../rules/commands';
import { needOf, soldTo, worthOf } from '../rules/needless';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';
import { TIP_NOT_IN_PK, TIP_RESTS } from './item';

const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;
const realm = testRealm();

/**
 * Builds the part of a request that names a cell. It takes the last cell of the backpack with this
 * id and throws when there is none, so the hero must hold the item. Look it up anew for each
 * request, since using or sorting things can change the cells.
 */
function stack(player: Player, id: string) {
  const { position, realId } = inventoryOf(player)
    .all([BACKPACK])
    .findLast((cell) => cell.id === id)!;
  return { itemContainerType: BACKPACK, position, realId };
}

test('recycling takes all of the cells or none, from who may, and is always answered', () => {
  const hero = realm.play({ items: { E0020002: 1, E0020004: 1 } });
  const { player } = hero;
  const [blue, orange, potion] = ['E0020002', 'E0020004', 'I0100001'].map((id) => stack(player, id).position);
  const recycle = (...posId: number[]) =>
    hero.ask(CS300_RecycleEquipSchema, { itemContainerType: BACKPACK, posId }).last(SC300_RecycleEquipSchema);
  // Without the privilege the request is still answered, with a size of 0, and the automatic
  // recycling stays off.
  command(player, '@teleport 1002');
  expect(recycle(blue)?.size).toBe(0);
  expect(
    hero.ask(CS299_RecycleAutoCommandSchema, { isAuto: true }).last(SC299_RecycleAutoCommandSchema)?.isAuto,
  ).toBe(false);

  command(player, '@privilege 1');
  command(player, '@vip 2');
  // One wrong cell spoils the whole request. The third case names the blue piece twice, so a
  // duplicate is refused too instead of being paid for twice. That blue can be recycled alone
  // afterwards shows that the refusals took nothing.
  for (const other of [orange, potion, blue, 59]) expect(recycle(blue, other)?.size).toBe(0);
  expect(recycle(blue)).toMatchObject({ size: 1, keyValue: [{ value: 3 }, { value: 880 }] });
  expect(inventoryOf(player).count('E0020002')).toBe(0);
});

test('who has only signs to spare makes room by one press', () => {
  const [bag, sign] = [{ itemContainerType: BACKPACK }, 'E9101'];
  const hero = realm.play({ items: { [sign]: 3 } });
  // Of three signs one stays, which he can still put on.
  expect(hero.ask(CS320_OneKeyBatchUseSchema, bag).count(sign)).toBe(1);
});

test('of several copies that he will put on later one is kept, and the others are recycled', () => {
  const hero = realm.play({ lv: 40, items: { E0020006: 4 } }).command('@privilege 1');
  // Sends one request for each copy instead of one for them all, so the rule about the last copy
  // has to hold from request to request. The copies are filtered out before the first request
  // goes.
  const recycle = () =>
    inventoryOf(hero.player)
      .all([BACKPACK])
      .filter(({ id }) => id === 'E0020006')
      .map(({ position }) =>
        hero.ask(CS300_RecycleEquipSchema, { itemContainerType: BACKPACK, posId: [position] }),
      );
  recycle();
  // The elements are evaluated from left to right: the first round leaves 1 of 4, the second finds
  // that one and sends a single request for it, and the last count shows that it was refused.
  expect([hero.count('E0020006'), recycle().length, hero.count('E0020006')]).toEqual([1, 1, 1]);
});

test('who makes pieces and recycles them is poorer than before, at any VIP level', () => {
  const blanks = ['E0020003', 'E0020007', 'E0020008'];
  const hero = realm.play({ lv: 200, bindMoney: 1e6, items: { [stones.iron]: 500, [stones.strength]: 99 } });
  hero.command('@privilege 1').command('@vip 10');
  // Five refined stones make one for strengthening.
  const worth = { [stones.iron]: 1, [stones.strength]: 1, [REFINED]: 1 / 5 };
  // Adds up coins and stones in coins, so that making and recycling can be compared by one number.
  // The pieces themselves are not in the sum.
  const wealth = () =>
    Object.entries(worth).reduce(
      (sum, [id, share]) => sum + hero.count(id) * share * worthOf(id === REFINED ? stones.strength : id)!,
      hero.state.bindMoney,
    );
  for (const id of blanks) {
    const [before, held] = [wealth(), hero.count(id)];
    hero.ask(CS2160_SynthesisSchema, { id, num: 5 });
    expect(hero.count(id) - held).toBe(5);
    const posId = inventoryOf(hero.player)
      .all([BACKPACK])
      .filter((cell) => cell.id === id)
      .map(({ position }) => position);
    // The first cell is held back and the others are recycled: with none held before, five are
    // made, four go and one stays.
    const recycled = hero.ask(CS300_RecycleEquipSchema, {
      itemContainerType: BACKPACK,
      posId: posId.slice(1),
    });
    expect(recycled.count(id)).toBe(held + 1);
    expect(wealth()).toBeLessThan(before);
  }
});

test('who makes signs that nothing takes, and is paid for them, is poorer than before', () => {
  // Two phases of the same slot: the lower one is given to the hero as a part for making the
  // higher one.
  const [part, id] = [2, 3].map((phase) => pieceId(EquipPosEnum.SX_SHU, phase));
  const materials = { [stones.soul]: 6, [stones.luck]: 2 };
  const hero = realm.play({ lv: 200, bindMoney: 1e6, items: { [part]: 1, ...materials } });
  // The part is used up in the making, so its worth belongs to what he had before. The stones are
  // left out, which makes the limit below stricter.
  const wealth = hero.state.bindMoney + worthOf(part)!;
  // The book of recipes does not know of it there.
  inventoryOf(hero.player).add({ id, count: 1 }, ItemContainerTypeEnum.WAREHOUSE);
  // The count is 1 although the warehouse has another, so the one that was made is in the bag, and
  // it is the one too many.
  expect(hero.ask(CS2160_SynthesisSchema, { id, num: 1 }).count(id)).toBe(1);
  hero.ask(CS321_ItemsDeleteSchema, { ...stack(hero.player, id), count: 1 });
  // The lower limit of 980,000 shows that the loss stays small; the upper one shows that making
  // signs to be paid for them brings no profit.
  expect(hero.state.bindMoney).toBeGreaterThan(1e6 - 20_000);
  expect(hero.state.bindMoney).toBeLessThan(wealth);
});

test('a stack in the warehouse counts as his own, and keeps him from using none that he has', () => {
  const [FOOD, POUCH] = ['I2310001', 'I0310201'];
  const hero = realm.play({ lv: 80, packIndex: 240, items: { [POUCH]: 1 } });
  const { player } = hero;
  const inventory = inventoryOf(player);
  // The warehouse alone covers what he needs of the food, and holds nine pouches besides the one
  // in his bag.
  inventory.add({ id: FOOD, count: needOf(player, FOOD) }, ItemContainerTypeEnum.WAREHOUSE);
  inventory.add({ id: POUCH, count: 9 }, ItemContainerTypeEnum.WAREHOUSE);
  expect(soldTo(player, FOOD)).toBe(0);
  hero.ask(CS303_ItemsUseSchema, stack(player, POUCH));
  // A pouch adds 20 cells, 240 to 260. It is used and not paid for, although the warehouse holds
  // more pouches than the bag could still take.
  expect(player.state.packIndex).toBe(260);
});

test('what is recycled are the named pieces, though a sort has moved them', () => {
  const hero = realm.play({ items: { E0020002: 1, E0020004: 1 } }).command('@privilege 1');
  const { player } = hero;
  const [blue, orange] = ['E0020002', 'E0020004'].map((id) => stack(player, id));
  // The position points to the orange piece and the realId to the blue one, as after a sort. The
  // realId decides, and one that is no longer found is passed over.
  hero.ask(CS300_RecycleEquipSchema, {
    itemContainerType: BACKPACK,
    posId: [orange.position],
    realId: [blue.realId, 'long gone'],
  });
  expect([hero.count('E0020002'), hero.count('E0020004')]).toEqual([0, 1]);
});

test('of a stack that has grown under the question only as many are destroyed as it told', () => {
  const hide = 'I0200006';
  const hero = realm.play({ items: { [hide]: 3 } });
  // Taken before two more arrive, so the request still says 3: of the 5 then in the stack 2 are
  // left.
  const asked = { ...stack(hero.player, hide), count: 3 };
  hero.command(`@item ${hide} 2`).ask(CS321_ItemsDeleteSchema, asked);
  expect(hero.count(hide)).toBe(2);
});

test('who renews his card finds that it recycles by itself again, though he has opened the page meanwhile', () => {
  const hero = realm.play().command('@privilege 1');
  const isAuto = () => hero.last(SC299_RecycleAutoCommandSchema)?.isAuto;
  hero.ask(CS299_RecycleAutoCommandSchema, { isAuto: true });
  hero.player.keep<Record<number, number>>('privileges', () => ({}))[1] = 0;
  // The argument is evaluated after the new login, so the request repeats whatever state the hero
  // was told last, as a page does that is merely opened.
  expect(hero.logOut().logIn().ask(CS299_RecycleAutoCommandSchema, { isAuto: isAuto() }).tips).toEqual([]);
  expect(isAuto()).toBe(true);
});

test('what a player spares from automatic recycling is kept, also while it is off', () => {
  const hero = realm.play();
  const settings = { isHighPower: false, isUnBinded: true, quality: 1, zhuanShengLv: 10 };
  // The request leaves isAuto out, so these settings have to be stored without switching the
  // recycling on.
  hero.ask(CS299_RecycleAutoCommandSchema, settings);
  expect(hero.logOut().logIn().last(SC299_RecycleAutoCommandSchema)).toMatchObject({
    isAuto: false,
    ...settings,
  });
});

// Five cells, from 80 to 85, cost 15 gold without the card and 10 with it. With 0 days the card
// ends at the present moment, which no longer counts as having one.
test.each([
  ['cost by their number', 80, 85, 0, 15],
  ['cost less by those that the week card adds', 80, 85, 7, 10],
])('bag cells %s', (_case, packIndex, gridNum, days, cost) => {
  const hero = realm.play({ gold: 500, packIndex, weekCardEndTime: realm.game.now() + days * DAY });
  hero.ask(CS2890_ItemExtendGridSchema, { gridNum });
  expect(hero.state).toMatchObject({ gold: 500 - cost, packIndex: gridNum });
});

// Both rows use two pouches, of which the first works and the second is paid for. In the first row
// it adds just the 10 cells up to the limit of 280; in the second it is the tenth, and 80 becomes
// 100.
test.each([
  ['the bag can grow no more', 270, 0, 280],
  ['the player has used ten', 80, 9, 100],
])('a pouch is paid for when %s', (_case, packIndex, bagExpandCard, cells) => {
  const pouch = 'I0310201';
  const hero = realm.play({ packIndex, bagExpandCard, bindMoney: 0, items: { [pouch]: 2 } });
  for (let i = 0; i < 2; i++) hero.ask(CS303_ItemsUseSchema, stack(hero.player, pouch));
  expect([hero.state.packIndex, hero.state.bagExpandCard]).toEqual([cells, bagExpandCard + 1]);
  expect([hero.count(pouch), hero.state.bindMoney]).toEqual([0, worthOf(pouch)]);
});

test('pouches are on sale where they save gold, as many as the bag can take whole besides those that it holds', () => {
  // The hero already holds one pouch, so a second must fit on top of it: 240 + 20 + 20 is exactly
  // 280 and the purchase goes through for 150 gold, while 241 would end at 281 and is refused. At
  // 80 cells the refusal has the other reason, that no gold would be saved.
  const bought = [80, 240, 241].map((packIndex) => {
    const hero = realm.play({ lv: 30, gold: 500, packIndex, items: { I0310201: 1 } });
    return 500 - hero.ask(CS326_BuyGoodsSchema, { id: 'SHOP_I0310201', count: 1 }).state.gold;
  });
  expect(bought).toEqual([0, 150, 0]);
});

test('of a stack of pouches as many are used as the bag can take, and the rest is paid for', () => {
  const pouch = 'I0310201';
  const hero = realm.play({ lv: 30, packIndex: 180, bindMoney: 0, items: { [pouch]: 9 } });
  hero.ask(CS307_BatchItemsUseSchema, { ...stack(hero.player, pouch), count: 9 });
  // From 180 to 280 there is room for five pouches of 20 cells; the other four of the nine are
  // paid for.
  expect([hero.state.packIndex, hero.count(pouch), hero.state.bindMoney]).toEqual([
    280,
    0,
    4 * worthOf(pouch)!,
  ]);
});

test('a thing may be used from exactly its level on', () => {
  // Takes whichever row comes first with a level above 1 and something to use, so the item may
  // change with the tables. The id is passed to expect as its message, to name the item when the
  // test fails.
  const { id, lv } = Object.values(rowsOf(propsTables.itemVos)).find(
    ({ lv, useMagicProId }) => lv > 1 && useMagicProId,
  )!;
  const left = [lv - 1, lv].map((level) => {
    const hero = realm.play({ lv: level, items: { [id]: 1 } });
    return hero.ask(CS303_ItemsUseSchema, stack(hero.player, id)).count(id);
  });
  expect(left, id).toEqual([1, 0]);
});

test('a box whose pieces he all has is paid for', () => {
  const [box, first] = ['I1510011', EquipPosEnum.SX_SHU];
  // The slots are consecutive numbers from the first one on. The hero gets the signs of all but
  // the first, so just one of the three boxes has something new for him and two are paid for.
  const signs = Array.from({ length: 12 }, (_, i) => pieceId(first + i));
  const hero = realm.play({
    lv: 50,
    items: { [box]: 3, ...Object.fromEntries(signs.slice(1).map((id) => [id, 1])) },
  });
  const { bindMoney } = hero.state;
  hero.ask(CS307_BatchItemsUseSchema, { ...stack(hero.player, box), count: 3 });
  // Of the mall's 30 gold each, at 500 coins for one.
  expect([hero.count(signs[0]), hero.state.bindMoney - bindMoney]).toEqual([1, 2 * 15_000]);
});

test('boxes of gear hold first what he lacks: a whole set in as many boxes as it has pieces', () => {
  const [box, count] = ['I1510015', 19];
  const hero = realm.play({ lv: 100, items: { [box]: count } });
  const held = () =>
    new Set(
      inventoryOf(hero.player)
        .all([BACKPACK])
        .map(({ id }) => id),
    );
  // What he starts with is noted first, so that only new ids are counted: 19 boxes must bring 19
  // different ones, without a repeat.
  const before = held();
  hero.ask(CS307_BatchItemsUseSchema, { ...stack(hero.player, box), count });
  expect([...held()].filter((id) => !before.has(id))).toHaveLength(count);
});

test('the sixth VIP level opens the last page of the warehouse', () => {
  const hero = realm.play().command('@vip 5');
  // The first element is read before the second runs its command, so the two numbers are those
  // before and after the sixth level.
  expect([hero.state.storeIndex, hero.command('@vip 6').state.storeIndex]).toEqual([60, 90]);
});

test('a choose-one box gives the option by its index, and is not opened unasked', () => {
  const box = 'I0500031';
  const hero = realm.play({ items: { [box]: 3 } });
  const held = () => [box, 'I0200003'].map((id) => inventoryOf(hero.player).count(id));
  // The one press must leave the three boxes closed, because nobody has chosen an option for them.
  hero.ask(CS320_OneKeyBatchUseSchema);
  // Other boxes may have held some.
  const [, stones] = held();
  // There is no option at index 4, so neither the boxes nor the items change.
  hero.ask(CS303_ItemsUseSchema, { ...stack(hero.player, box), index: 4 });
  expect(held()).toEqual([3, stones]);
  // The index counts from 0. The third option gives 2 for a box, so two boxes bring 4 and one box
  // is left.
  hero.ask(CS307_BatchItemsUseSchema, { ...stack(hero.player, box), index: 2, count: 2 });
  expect(held()).toEqual([1, stones + 4]);
});

test('of a stack of boxes as many are opened as the bag has room for, and none keeps the rest of it back', () => {
  const [swords, card] = ['I2411002', 'I2600001'];
  const hero = realm.play({ items: { [swords]: 9, [card]: 3 } });
  const held = () => [swords, card].map((id) => hero.count(id));
  const cells = () => inventoryOf(hero.player).cells(BACKPACK).length;
  // Leaves exactly three free cells, whatever the hero started with.
  setAmounts(hero.player, { packIndex: cells() + 3 });
  hero.ask(CS307_BatchItemsUseSchema, { ...stack(hero.player, swords), count: 9 });
  // Three of nine boxes fill the three cells. The other six keep their own cell, so opening frees
  // none, and a partly used stack brings no tip.
  expect([held(), cells(), hero.tips]).toEqual([[6, 3], hero.state.packIndex, []]);
  hero.ask(CS320_OneKeyBatchUseSchema);
  // The boxes cannot be opened in a full bag, but the press goes on to the cards and uses all
  // three; the tip tells of the boxes.
  expect([held(), hero.tips]).toEqual([[6, 0], [TIP_BAG_FULL]]);
});

test('a potion works for five seconds before the next, whichever it is, and not against another player', () => {
  const [potion, pill] = ['I0100001', 'I0100005'];
  const hero = realm.play({ items: { [potion]: 9, [pill]: 9 } });
  // Health is set to 1 before each drink, so that there is something to heal and a refusal can
  // come only from the rules under test.
  const drink = (id: string) => {
    setProperties(hero.player, { [Shown.nowHp]: 1 });
    return hero.ask(CS303_ItemsUseSchema, stack(hero.player, id)).tips;
  };
  // The pause is shared: after the first potion both a second one and the pill have to wait.
  expect([potion, potion, pill].map(drink)).toEqual([[], [TIP_RESTS], [TIP_RESTS]]);
  realm.pass(5000);
  expect(drink(pill)).toEqual([]);
  // The pill's own pause must be over first, or the next refusal would be TIP_RESTS and say
  // nothing about the fight.
  realm.pass(5000);
  giveBuff(fighterOf(hero.player), BuffType.PLAYER_BUFF.IN_PK);
  const left = hero.count(potion);
  // The drink runs before the count beside it is read, so the equal number shows that a refused
  // potion is not used up.
  expect([drink(potion), hero.count(potion)]).toEqual([[TIP_NOT_IN_PK], left]);
});

test('a locked casket costs gold, and stays closed without', () => {
  const casket = 'I0600004';
  const hero = realm.play({ gold: 15, items: { [casket]: 2 } });
  for (let i = 0; i < 2; i++) hero.ask(CS303_ItemsUseSchema, stack(hero.player, casket));
  // Opening costs 10 gold: 15 pays for one casket, and the 5 that remain do not pay for the
  // second.
  expect([hero.state.gold, inventoryOf(hero.player).count(casket)]).toEqual([5, 1]);
});

test('fragments become a pill only when there are enough', () => {
  const hero = realm.play({ items: { I0500001: 7 } });
  // Five fragments make a pill. The second use finds two and must leave them alone.
  for (let i = 0; i < 2; i++) hero.ask(CS303_ItemsUseSchema, stack(hero.player, 'I0500001'));
  expect(['I0500001', 'I0500002'].map((id) => inventoryOf(hero.player).count(id))).toEqual([2, 1]);
});

test('the last roll of a die counts, and is told at the next login', () => {
  const DIE = 'I0500021';
  // The rolls are random and go on until the best face, so the stock has to be large: stack would
  // throw if the dice ran out first.
  const hero = realm.play({ items: { [DIE]: 500 } });
  const { player } = hero;
  const roll = () => hero.ask(CS303_ItemsUseSchema, stack(player, DIE)).last(SC2627_DicePropertyInfoSchema)!;
  // Infinity while a better roll is still possible, so no number of dice is too many; 0 once the
  // best face has come.
  expect(soldTo(player, DIE)).toBe(Infinity);
  let { num, pro } = roll();
  while (num < BEST_FACE) ({ num, pro } = roll());
  // Both properties grow with the face: a 1 would give 4 and 6, a 2 would give 8 and 12.
  expect(pro.map(({ value }) => value)).toEqual([4 * num, 6 * num]);
  expect(soldTo(player, DIE)).toBe(0);
  // One more press, and all that are left are paid for.
  const [left, { bindMoney }] = [hero.count(DIE), hero.state];
  // The number left and the coins were read before this press, since it empties the stack.
  hero.ask(CS303_ItemsUseSchema, stack(player, DIE));
  expect([hero.count(DIE), hero.state.bindMoney]).toEqual([0, bindMoney + left * worthOf(DIE)!]);
  const shown = hero.ask(CS2627_DicePropertyInfoSchema, { itemId: DIE });
  expect(shown.last(SC2627_DicePropertyInfoSchema)?.num).toBe(num);
  expect(hero.logOut().logIn().last(SC2628_DicePropertySchema)?.playPro).toEqual(pro);
});

test('what nothing takes any more arrives as it was promised, and brings its worth however he parts with it', () => {
  const [SIGN, STRIP, POUCH, PAGE] = ['E9101', 'I1518002', 'I0310201', 'I0400001'];
  const hero = realm.play({ lv: 80, items: { [SIGN]: 1 } });
  const { player } = hero;
  // Both are read before the gifts come, because the gifts and their use change them.
  const [most, pages] = [needOf(player, POUCH), hero.count(PAGE)];
  const gifts = [
    items(SIGN, 2),
    items(STRIP, needOf(player, STRIP) + 7),
    items(POUCH, most + 2),
    items(PAGE, 3),
  ];
  hero.forget();
  trade(player, [], gifts);
  // Everything arrives in full and without a tip, the surplus included: one sign and two more make
  // 3. Payment waits until he uses or destroys it.
  expect([hero.tips, gifts.map(({ id }) => hero.count(id))]).toEqual([
    [],
    [3, gifts[1].count, most + 2, pages + 3],
  ]);
  // Returns the coins that a press has brought, so the checks do not depend on what was paid
  // earlier.
  const paidBy = (press: () => unknown) => {
    const { bindMoney } = hero.state;
    press();
    return hero.state.bindMoney - bindMoney;
  };
  const destroy = (id: string, count: number) =>
    paidBy(() => hero.ask(CS321_ItemsDeleteSchema, { ...stack(player, id), count }));
  expect(destroy(SIGN, 1)).toBe(worthOf(SIGN));
  // He destroys the whole stack but is paid for 7, the number beyond his need; those that he
  // needed bring nothing.
  expect(destroy(STRIP, hero.count(STRIP))).toBe(7 * worthOf(STRIP)!);
  // By the stack: as many as he can use, and the others are paid for.
  const count = hero.count(POUCH);
  expect(paidBy(() => hero.ask(CS307_BatchItemsUseSchema, { ...stack(player, POUCH), count }))).toBe(
    2 * worthOf(POUCH)!,
  );
  expect([hero.count(POUCH), player.state.bagExpandCard]).toEqual([0, most]);
  // Two signs are left after the first was destroyed. The press pays for one and keeps the other.
  const all = paidBy(() => hero.ask(CS320_OneKeyBatchUseSchema));
  expect(all).toBe(worthOf(SIGN));
  // What is still of use, and what he can sell, stays his.
  expect([hero.count(SIGN), needOf(player, STRIP), hero.count(PAGE)]).toEqual([1, 0, pages + 3]);
  // The last sign is still of use and the page can be sold, so destroying either brings no coins.
  expect([destroy(SIGN, 1), destroy(PAGE, 1)]).toEqual([0, 0]);
});

test('the last piece of a suit brings the suit with it', () => {
  // The numbers serve twice, as the position to put a piece on and as the end of its id, as in
  // E921.
  const slots = [21, 22, 23, 24];
  const hero = realm.play({ lv: 30, items: Object.fromEntries(slots.map((slot) => [`E9${slot}`, 1])) });
  const health = () => attributesOf(hero.player)[PropertyType.HP]!;
  const gains = slots.map((position) => {
    const before = health();
    hero.ask(CS304_EquipPutOnSchema, {
      heroIndex: HeroEquip1,
      position,
      realId: stack(hero.player, `E9${position}`).realId,
    });
    return health() - before;
  });
  // Each piece adds 360 health. The fourth adds 1080, its own 360 and 720 for the complete suit.
  expect(gains).toEqual([360, 360, 360, 1080]);
});
