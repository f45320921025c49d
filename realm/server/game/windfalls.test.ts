import { expect, test } from 'vitest';
import { CS303_ItemsUseSchema, ItemContainerTypeEnum } from '#proto/item';
import * as box from '#proto/luckbox';
import * as boom from '#proto/luckyboom';
import { CS2633_BuyWeekMonthCardSchema } from '#proto/vip';
import { HOUR } from '../../../src/core/timeUnits';
import { LUCKY_COIN } from '../../../src/modules/luckBox/tables';
import { inventoryOf } from '../items/Inventory';
import { did } from '../rules/deeds';
import { testRealm } from '../testRealm';

const itemContainerType = ItemContainerTypeEnum.BACKPACK;
const CHARM = 'I3000002';
/**
 * The assertion on the empty list keeps its type a list of strings, which `as const` would
 * otherwise narrow to an empty tuple.
 */
const bossKill = { kind: 'loot', monsterId: '1', itemIds: [] as string[] } as const;

test("a box's flips cost more and more, reveal each prize once, and end with its time", () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80, items: { [LUCKY_COIN]: 4 } }).command('@fortune 1000');
  did(hero.player, bossKill);
  expect(hero.last(box.SC2880_LuckBoxIconSchema)).toMatchObject({ ids: [1], id: 1 });
  const flip = (position: number) =>
    hero.ask(box.CS2882_LuckBoxLotterySchema, { id: 1, position }).last(box.SC2881_LuckBoxInfoSchema, 2882);
  const prizes = hero
    .ask(box.CS2881_LuckBoxInfoSchema, { id: 1 })
    .last(box.SC2881_LuckBoxInfoSchema)!.luckBoxItem;
  // Counts are taken before the first flip, as the prizes are later checked by what was added.
  const before = new Map(prizes.map(({ id }) => [id, hero.count(id)]));
  flip(5);
  // Card 5 is already turned, and 0 and 13 lie outside the twelve cards. None of them gets an
  // answer.
  for (const refused of [5, 0, 13]) expect(flip(refused)).toBeUndefined();
  flip(1);
  const shown = flip(12)!.luckBoxItem;
  // An unturned card has position 0, so this keeps the turned ones.
  const won = shown.filter(({ position }) => position);
  expect(won.map(({ id }) => hero.count(id) - before.get(id)!)).toEqual(won.map(({ count }) => count));
  const cards = shown.map(({ position }) => position);
  // Three turned cards and nine zeros make up the twelve.
  expect(cards.toSorted((a, b) => b - a)).toEqual([12, 5, 1, ...Array<number>(9).fill(0)]);
  // Three flips have used three of the four coins. The one that is left does not pay for a fourth.
  expect([flip(2), hero.count(LUCKY_COIN)]).toEqual([undefined, 1]);
  // Seven kills in all, but the boxes stop at five.
  for (let i = 0; i < 6; i++) did(hero.player, bossKill);
  expect(hero.last(box.SC2880_LuckBoxIconSchema)?.ids).toEqual([1, 2, 3, 4, 5]);
  realm.pass(HOUR);
  expect(hero.last(box.SC2880_LuckBoxIconSchema)?.ids).toEqual([]);
  // Once the box's time is over a flip is answered, but without success, unlike the refusals
  // above, which get no answer.
  expect(flip(2)?.success).toBe(false);
});

test('a lucky boom uses a count, and is paid once', () => {
  const hero = testRealm().play({ lv: 80 }).command('@fortune 1000');
  const { count } = hero.ask(boom.CS334_LuckyBoomOpenPanelSchema).last(boom.SC334_LuckyBoomOpenPanelSchema)!;
  // One kill more than the count allows, and the extra one must bring no boom.
  for (let i = 0; i <= count; i++) did(hero.player, bossKill);
  const ids = hero.heard(boom.SC336_LuckyBoomAppearSchema).map(({ itemId }) => itemId);
  expect(ids).toHaveLength(count);
  expect(hero.last(boom.SC333_LuckyBoomIconSchema)?.count).toBe(0);
  // The set keeps an item that appeared twice from being added twice: for A, A and B the sum is
  // A's count plus B's.
  const held = () => [...new Set(ids)].reduce((sum, id) => sum + hero.count(id), 0);
  const before = held();
  for (let i = 0; i <= count; i++) hero.ask(boom.CS337_LuckyBoomReceiveSchema);
  expect(held()).toBe(before + count);
});

test('the month card adds a boom at once; charms add others until the day is full, and are kept then', () => {
  const hero = testRealm().play({ lv: 80, gold: 980, items: { [CHARM]: 40 } });
  const standing = () => hero.last(boom.SC333_LuckyBoomIconSchema);
  // The `&&` only puts the purchase before the reading, so that `standing` sees the message that
  // it caused.
  expect(hero.ask(CS2633_BuyWeekMonthCardSchema, { id: 2 }) && standing()).toMatchObject({
    count: 2,
    earned: 2,
  });
  const use = () => {
    const [position, { realId }] = inventoryOf(hero.player)
      .cells(itemContainerType)
      .find(([, { id }]) => id === CHARM)!;
    hero.send(CS303_ItemsUseSchema, { itemContainerType, position, realId });
    return hero.count(CHARM);
  };
  for (let i = 0; i < 24; i++) use();
  // The 24 charms raise the booms earned from 2 to the day's 10, three charms for each. The next
  // use is refused, and the 16 charms that are left stay in the bag.
  expect([standing()?.earned, hero.count(CHARM), use()]).toEqual([10, 16, 16]);
  // Nor do further kills bring more.
  const kill = { kind: 'kill', monsterId: '1', mapId: '1002' } as const;
  hero.realm.game.turn.run(() => Array.from({ length: 500 }, () => did(hero.player, kill)));
  expect(standing()).toMatchObject({ earned: 10 });
});
