import { beforeEach, expect, test, vi } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../../core/contributions';
import { GameEnum } from '../../../core/GameEnum';
import { itemInfo } from '../../../core/helpers/itemInfo';
import { giveModels } from '../../../core/testModels';
import { PropsModel } from '../PropsModel';
import type { ResolveItemVo } from '../ResolveItemVo';
import * as bag from './questions';

vi.mock('../../../ui/UIManager', () => ({ UIManager: { show: vi.fn() } }));

const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;
const wing = (phase: number) => ({ subType: GameEnum.WING_EQUIP, poss: [40], phase, lv: phase, rct: 0 });
const plain = (fight: number) => ({
  ...wing(1),
  subType: GameEnum.NOMAL_EQUIP,
  poss: [1],
  fight,
  starFight: (star: number) => fight + star,
});
const card = { ...plain(0), subType: '400', phase: 0 };
const equipVos = {
  Ew1: wing(11),
  Ew2: wing(12),
  Ew3: wing(13),
  Elow: plain(10),
  Ehigh: plain(20),
  Ecard: card,
};

const props = PropsModel.Instance;
const isSpent = vi.fn();
contributions.ownPrompts = {
  1: { isFor: ({ subType }) => subType === card.subType, isWanted: () => true, isSpent },
};
const settings = new Map<number, string>();
const gameSetting = {
  getData: (key: number) => settings.get(key),
  setData: (key: number, value: string) => void settings.set(key, value),
};
Object.defineProperty(props, 'itemVos', { value: { I1: { icon: 'a.png' }, I2: { icon: 'b.png' } } });
Object.defineProperty(props, 'equipVos', { value: equipVos });
giveModels({ props, gameSetting, user: { userData: { gold: 0, bindMoney: 0 } } });

const put = (id: string, position: number, itemContainerType: number = BACKPACK) =>
  props.put(
    Object.assign(itemInfo(id), { position, realId: `${id}${position}`, itemContainerType }) as ItemInfo,
  );
for (const [position, id] of ['I2', 'Ew1', 'Ew2', 'Ew3', 'Elow', 'Elow', 'Ecard'].entries())
  put(id, position);
put('Ehigh', 1, HeroEquip1);

beforeEach(() => settings.clear());

test('pairs are held in full, and an empty list is not', () => {
  const pairs = [
    ['I1', '2'],
    ['I2', '1'],
  ];
  expect([pairs, pairs.slice(1), []].map(bag.checkBagHaveCondition)).toEqual([false, true, false]);
  expect([[{ id: 'I1' }], [{ id: 'I1' }, { id: 'I2' }]].map(bag.checkHaveCondition)).toEqual([false, true]);
  expect(bag.formatItems([['_I1', '3']])).toMatchObject([{ id: 'I1', count: 3, bind: false }]);
});

test('the best piece of the wings is one that their level allows', () => {
  expect([10, 12, 99].map((level) => bag.getWingEquip(40, level)?.id)).toEqual([undefined, 'Ew2', 'Ew3']);
});

test('pieces may be taken apart once something as strong is worn, cards once they are of no more use', () => {
  const left = (consumparams: string) => bag.resolvable({ consumparams } as ResolveItemVo);
  isSpent.mockReturnValueOnce(false).mockReturnValueOnce(true);
  expect(['Elow', 'Ehigh', 'Ecard', 'Ecard'].map(left)).toEqual([2, 0, 0, 1]);
  expect(bag.isBetterByStar('Elow')).toBe(true);
});

test('a quick slot keeps its item beside those of the others', () => {
  expect(bag.getShortcutProps()).toEqual(['I0100002', '', '']);
  bag.setShortcutProps(1, 'I2');
  expect(bag.getShortcutProps()).toEqual(['I0100002', 'I2', '']);
});
