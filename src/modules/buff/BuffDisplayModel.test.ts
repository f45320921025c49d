/*
 * Checks what `BuffDisplayModel` lists for players and monsters and how it words their effects.
 * Before each test a fresh model and buff system are given, along with table rows and bonus
 * sources that differ in one respect each: hidden, granting nothing, or first by index. The tests
 * then replace single models to move a bonus across its limit.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { BuffInfoSchema } from '#proto/common';
import { AttInfoVo, AttributeModel } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { BuffType } from '../../core/BuffType';
import { contributions } from '../../core/contributions';
import { Lang } from '../../core/Lang';
import { giveModels, tableOf } from '../../core/testModels';
import { granting } from '../../ui/lastingBonuses';
import { BufferConfigPropertyProxy } from '../../world/combat/buff/BufferConfigPropertyProxy';
import { BuffSystem } from '../../world/combat/buff/BuffSystem';
import { BuffVo } from '../../world/combat/buff/BuffVo';
import { nobleBonus } from '../noble/lastingBonus';
import { cardBonus } from '../privilege/cardBonus';
import { vipBonus } from '../vip/lastingBonus';
import { BuffDisplayModel, WorldLvBuff } from './BuffDisplayModel';
import { TbBuffDisplayType, worldBonus, type WorldLvVo } from './tables';

const { VIP, GOLD, SILVER, NOBLE, DICE, PET_DICE, pet_add_damage: PET } = BuffType.PLAYER_BUFF;
const some = [{ key: 'hp', value: 1 }];
let model: BuffDisplayModel;
let buffSystem: BuffSystem;

beforeEach(() => {
  model = new BuffDisplayModel();
  buffSystem = new BuffSystem();
  // `NOBLE` alone has index 0 and so comes first. `PET` and `GOLD` have rows that are not visible.
  const rows = [NOBLE, SILVER, GOLD, VIP, DICE, PET_DICE, PET].map((id) => ({
    id,
    index: id === NOBLE ? 0 : 1,
    buffVisible: id !== PET && id !== GOLD,
  }));
  contributions.lastingBonuses = {
    [VIP]: vipBonus,
    [GOLD]: cardBonus('GOLD'),
    [SILVER]: cardBonus('SILVER'),
    [NOBLE]: nobleBonus,
    [DICE]: granting(() => some),
    [PET_DICE]: granting(() => []),
  };
  giveModels({
    buffDisplay: model,
    buffSystem,
    tabBase: { tbBuffDisplayTypeData: tableOf(TbBuffDisplayType, 'id', rows) },
    vip: { vipLv: 3, getMaxLv: () => 10 },
    privilege: { PRIVILEGE_TYPE: {}, getPrivilegeInfo: () => true },
    noble: { NobleLv: 1, NobleConfigObj: { 1: { propertys: some } } },
    systemPrem: { checkSysOpen: () => true },
  });
});

const lines = () => model.getPlayerBuffData().map(({ id }) => id);

test('bonuses that hold and have a visible row are listed, by index and then in their own order', () => {
  // `GOLD` is missing for its hidden row, `PET_DICE` because it grants nothing. The three with
  // index 1 keep the order of `PLAYER_BUFF`, as the sort is stable.
  expect(lines()).toEqual([NOBLE, VIP, SILVER, DICE]);
  // Level 11 is beyond the highest of 10 and noble level 0 is none, so both bonuses end. The
  // models not named here stay as they were.
  giveModels({ vip: { vipLv: 11, getMaxLv: () => 10 }, noble: { NobleLv: 0 } });
  expect(lines()).toEqual([SILVER, DICE]);
});

test("the pet's buff is listed whatever its row says, until the server ends it", () => {
  const { displayPar } = Object.assign(new BufferConfigPropertyProxy(), { id: PET });
  // A buff as the server would report it, with so many stacks; a count of 0 ends it.
  const told = (count: number) => Object.assign(new BuffVo(create(BuffInfoSchema), displayPar), { count });
  buffSystem.addSelfPrivateBuff(told(1));
  expect(lines().at(-1)).toBe(PET);
  buffSystem.addSelfPrivateBuff(told(0));
  expect(lines()).not.toContain(PET);
});

// The world's level helps only those strictly below it, so 40 against 40 gives no line.
test.each([
  [39, WorldLvBuff],
  [40, undefined],
])("at level %i, the world's level 40 gives %s", (lv, line) => {
  giveModels({ user: { lv, userData: { worldLv: 40 } } });
  expect(model.getPlayerWorldBuff()).toBe(line);
});

test('a share of attack is rounded, not cut off', () => {
  vi.spyOn(Lang, 'get').mockReturnValue('攻击');
  // 0.57 * 100 is 56.99999999999999 in floating point, which would be cut to 56%. Rounding to
  // hundredths of a percent gives 57% and still keeps 12.3%. Text is accepted as well as numbers.
  const shown = [0.57, '0.123'].map((value) => model.getBuffDesc2('minMaxAttack_nozl_p', value)[0].value);
  expect(shown).toEqual(['57%', '12.3%']);
  expect(model.getBuffDesc2('other', 0.57)).toEqual([]);
});

test("a dungeon's buff tells the attributes that it gives", () => {
  const rows = [
    { id: PropertyType.HURT_RATIO, attName: '伤害加成', showType: 2, convertRate: 1 },
    { id: PropertyType.HP, attName: '生命', showType: 1 },
  ];
  vi.spyOn(AttributeModel.instance, 'attInfo', 'get').mockReturnValue(tableOf(AttInfoVo, 'id', rows));
  // Keys and values are parallel lists split at semicolons: the first key takes 0.2, the second
  // 50.
  const magic = [PropertyType.HURT_RATIO, PropertyType.HP].join(';');
  expect(model.getBuffDesc2(magic, '0.2;50').map(Object.values)).toEqual([
    ['伤害加成', '20%'],
    ['生命', '50'],
  ]);
});

test('of a monster, only the visible traits are told', () => {
  const { INCISE_RESIST } = BuffType.MONSTER_BUFF;
  // `hidden` is not among the visible traits and drops out. The rest follow `buffKey`, not
  // `buffVisible`, so `b` stays before `a`; the resistance goes in front.
  const wolf = { inciseResisit: 30, buffKey: 'b;hidden;a', buffVisible: ['a', 'b', INCISE_RESIST] };
  giveModels({ scene: { monsterTemps: { wolf, pup: { ...wolf, inciseResisit: 0, buffKey: '' } } } });
  expect(model.getMonsterBuffData('wolf').map(Object.values)).toEqual([
    [INCISE_RESIST, '30%'],
    ['b', ''],
    ['a', ''],
  ]);
  // Neither a template without traits nor an unknown one may yield a blank line.
  expect([model.getMonsterBuffData('pup'), model.getMonsterBuffData('none')]).toEqual([[], []]);
});

test('who lags behind the world learns faster by the row whose ends hold his lag', () => {
  const rows = [
    { minLv: 5, maxLv: 9, bfb: 1000 },
    { minLv: 10, maxLv: 20, bfb: 2500 },
  ] as WorldLvVo[];
  // Both ends of a row belong to it: 9 still gives 1000 and 10 already 2500. A lag outside the
  // rows, 4 or 21, gives 0.
  expect([4, 5, 9, 10, 20, 21].map((lag) => worldBonus(rows, lag))).toEqual([0, 1000, 1000, 2500, 2500, 0]);
});
