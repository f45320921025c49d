/*
 * Checks forging from the client's side: each test dresses a new hero, sends requests and reads
 * the messages, tips, red dots or attributes that follow. The tests share one realm, but levels
 * and goods belong to the hero, so no test builds on another. The counts of stones are part of the
 * cases, since several expectations depend on when they run out.
 */
import { expect, test } from 'vitest';
import * as slots from '#proto/equippos';
import { ItemContainerTypeEnum } from '#proto/item';
import {
  CS1252_RisingStarSchema,
  CS1251_RisingStarInfoSchema,
  SC1251_RisingStarInfoSchema,
  SC1252_RisingStarSchema,
} from '#proto/risingstar';
import { equipId } from '../../../content/tables/rows/equipment';
import { pieceId } from '../../../content/tables/rows/equipmentSets';
import { stones } from '../../../content/tables/rows/forging';
import { inventoryOf } from '../../items/Inventory';
import { dress } from '../../items/looks';
import { attributesOf } from '../../rules/attributes';
import { type TestClient, testRealm } from '../../testRealm';

const realm = testRealm();
const WEAPON = { zhuanshengLv: 0, pos: 1 };
const SPARE = equipId(0, 2, 3);
const [NOT_WORN, AT_TOP, QUALITY, NO_MATERIAL] = [16_101, 16_102, 16_103, 16_104];

/**
 * Dresses slots 1, 2 and 21 to 24; slot 11 stays bare for the refusal that needs it.
 */
function smith(items: Record<string, number>, weaponTier = 4) {
  const hero = realm.play({ lv: 90, bindMoney: 9_000_000, items });
  const gear: [number, string][] = [
    [1, equipId(1, 1, weaponTier)],
    [2, equipId(0, 2, 4)],
    ...[21, 22, 23, 24].map((slot): [number, string] => [slot, pieceId(slot)]),
  ];
  // The comma makes the callback answer true, whatever dress returns.
  inventoryOf(hero.player).transaction(() => (dress(hero.player, gear), true));
  return hero;
}

const realIds = ({ player }: TestClient, id: string) =>
  inventoryOf(player)
    .cells(ItemContainerTypeEnum.BACKPACK)
    .flatMap(([, held]) => (held.id === id ? held.realId : []));

test('the levels come souls first, a record for each rebirth level, and again after a rebirth', () => {
  const hero = smith({ [stones.strength]: 1 });
  hero.ask(slots.CS1237_StrengthenSchema, WEAPON);
  expect(hero.ask(slots.CS1235_DuanZaoInfoSchema).order).toEqual([1233, 1236]);
  // Dropping the earlier answers makes sure that the records read next were sent by the rebirth
  // itself.
  hero.forget();
  const [first, second] = hero.command('@rebirth 1').last(slots.SC1236_StrengthenInfoSchema)!.strengthenInfo;
  // Position matters here, not just presence: slot 10 stands at index 9 and slot 21 at index 14.
  expect(first.equipPosMap.map(({ key }) => key).slice(9)).toEqual([10, 11, 12, 13, 14, 21, 22, 23, 24]);
  expect([first.equipPosMap[0].value, second.equipPosMap[0].value]).toEqual([1, 0]);
});

test('a slot goes up to the cap of its suit, and every refusal is told', () => {
  const hero = smith({ [stones.soul]: 30 });
  const seal = { zhuanshengLv: 0, pos: 21 };
  for (let i = 0; i < 10; i++) hero.ask(slots.CS1232_CastingSoulPosSchema, seal);
  expect(hero.last(slots.SC1232_CastingSoulPosSchema)?.CastingSoulPosLv).toBe(10);
  expect(hero.redDots.Forging_1).toBe(0);
  // In turn: the seal is at its cap of 10; the weapon is worn and below its top, so only the
  // payment can fail; slot 11 is empty; and rebirth level 1 is above the hero's own.
  const refused = [seal, WEAPON, { zhuanshengLv: 0, pos: 11 }, { zhuanshengLv: 1, pos: 1 }];
  const tips = refused.flatMap((place) => hero.ask(slots.CS1232_CastingSoulPosSchema, place).tips);
  expect(tips).toEqual([AT_TOP, 58, NOT_WORN, NOT_WORN]);
});

test("a suit's tier counts when its last slot reaches it, and nothing counts of an empty slot", () => {
  const hero = smith({ [stones.strength]: 999 });
  const attack = () => attributesOf(hero.player).minAttack_zl_a!;
  const [plain, life] = [attack(), attributesOf(hero.player).hp_zl_a!];
  const raise = (pos: number) => hero.ask(slots.CS1237_StrengthenSchema, { pos });
  // Four slots at level 4, then three at 5, leave the suit one step short; the last raise of slot
  // 24 brings all four to 5.
  for (const pos of [21, 22, 23, 24]) for (let lv = 0; lv < 4; lv++) raise(pos);
  [21, 22, 23].forEach(raise);
  // These slots give no attack of their own.
  expect(attack()).toBe(plain);
  raise(24);
  expect(attack()).toBe(plain + 20);

  const inventory = inventoryOf(hero.player);
  const { HeroEquip1 } = ItemContainerTypeEnum;
  inventory.transaction(() => [21, 22, 23, 24].every((pos) => inventory.take(HeroEquip1, pos, 1)));
  expect(attributesOf(hero.player).hp_zl_a).toBeLessThan(life);
});

test('a star takes exactly the fitting pieces that are named, and is kept', () => {
  const wrong = equipId(0, 2, 2);
  const hero = smith({ [stones.star]: 6, [SPARE]: 4, [wrong]: 1 });
  const raise = (consumeItems: string[]) => hero.ask(CS1252_RisingStarSchema, { ...WEAPON, consumeItems });
  const [a, b, c, d] = realIds(hero, SPARE);
  // The first two stars take one spare each. The third asks for two, which leaves c and d for it.
  raise([a]);
  raise([b]);
  // None, too few, one named twice, one already spent, one of the wrong kind, and a repeat on top
  // of the right two.
  for (const named of [[], [c], [c, c], [a, c], [c, ...realIds(hero, wrong)], [c, d, d]])
    expect(raise(named).tips).toEqual([NO_MATERIAL]);
  // The dot still shows because the refusals have used up neither spares nor stones.
  expect(hero.redDots.Forging_2).toBe(1);
  expect(raise([c, d]).last(SC1252_RisingStarSchema)?.star).toBe(3);
  expect([hero.count(SPARE), hero.count(stones.star)]).toEqual([0, 0]);
  const info = hero.logOut().logIn().ask(CS1251_RisingStarInfoSchema).last(SC1251_RisingStarInfoSchema);
  const [told] = info!.risingStarInfo;
  expect(told.posStarMap[0]).toMatchObject({ pos: 1, star: 3, holyStar: 0 });
});

test('a super star does not pass the normal one, a poor piece gets none, and a refusal takes nothing', () => {
  const hero = smith({ [stones.star]: 1, [stones.holyStar]: 9, [SPARE]: 5 });
  const raise = (type: number) =>
    hero.ask(CS1252_RisingStarSchema, { ...WEAPON, type, consumeItems: realIds(hero, SPARE).slice(0, 1) });
  // Type 1 is refused while the normal star is 0. Type 0 then spends the only normal stone, type 1
  // follows to 1 and stops there, and the last type 0 cannot be paid. Two successes take two of
  // the five spares.
  expect([1, 0, 1, 1, 0].map((type) => raise(type).tips[0])).toEqual([
    AT_TOP,
    undefined,
    undefined,
    AT_TOP,
    58,
  ]);
  expect(hero.count(SPARE)).toBe(3);
  expect(smith({}, 3).ask(CS1252_RisingStarSchema, WEAPON).tips).toEqual([QUALITY]);
});

test('luck ends with its table', () => {
  const hero = smith({ [stones.luck]: 99 });
  // Seven steps succeed; the eighth finds no row for level 8 and gives the only tip.
  for (let i = 0; i < 8; i++) hero.ask(slots.CS1245_LuckUpSchema, WEAPON);
  expect(hero.tips).toEqual([AT_TOP]);
  const [told] = hero.ask(slots.CS1244_LuckInfoSchema).last(slots.SC1244_LuckInfoSchema)!.luckInfo;
  expect(told.equipPosMap[0].value).toBe(7);
});
