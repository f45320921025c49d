import { beforeEach, expect, test, vi } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { giveModels } from '../../core/testModels';
import { UserModel } from '../user/UserModel';
import { PropsModel } from './PropsModel';

vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn() } }));

const props = PropsModel.Instance;
const tips = { showTip: vi.fn(), showFastBuy: vi.fn() };
const toLink = vi.fn();

const plain = { subType: 0, openLink: [], useMagicProId: '' };
const itemVos = {
  I1: { ...plain, openLink: ['12', '13'] },
  I2: { ...plain, subType: PropTypeEnum.TREASURE_MAP },
  I3: { ...plain, subType: PropTypeEnum.CHANG_ROLENAME, openLink: ['12'] },
  I4: { ...plain, subType: PropTypeEnum.REWARDCARD },
  I5: { ...plain, subType: PropTypeEnum.REWARDCARD, useMagicProId: 'M_AddLuckyBoomEnergy' },
  I6: { ...plain, subType: PropTypeEnum.FAMILY_ACCUSE },
  I1401003: { ...plain, name: 'own' },
};
for (const [id, row] of Object.entries(itemVos)) Object.assign(row, { id });
Object.defineProperty(props, 'itemVos', { value: itemVos });
giveModels({
  props,
  tips,
  assist: { toLink },
  user: {
    userData: { gold: 50, bindMoney: 500, money: 9000 },
    diamondNotEnoughTip: UserModel.prototype.diamondNotEnoughTip,
  },
});
for (const [position, id] of ['I1', 'I2'].entries()) {
  props.put(
    Object.assign(itemInfo(id), { position, realId: id, itemContainerType: ItemContainerTypeEnum.BACKPACK }),
  );
}

beforeEach(() => void vi.clearAllMocks());

const brief = (records: readonly ItemInfo[]) =>
  records.map(({ id, type, count, bind }) => [id, type, count, bind]);

test.each([
  ['consumItem;consumBindMoney;consumGold', '_I1,1;500;50', true, undefined],
  ['checkLevel;consumHeavenlyCoin', '999;999', true, undefined],
  ['consumMoney', '620', false, [props.fast_coin_id, 0, 120]],
  ['consumItem;consumBindMoney', '_I1,16;501', false, ['I1', 0, 15]],
])('the cost %s of %s: met %s, or quick buying of what lacks: %j', (kinds, params, isMet, offered) => {
  expect(props.checkConsumeAllByMagic(kinds, params)).toBe(isMet);
  expect(tips.showFastBuy).not.toHaveBeenCalled();
  expect(props.checkConsumeAllByMagic(kinds, params, true)).toBe(isMet);
  expect(tips.showFastBuy.mock.calls).toEqual(offered ? [offered] : []);
});

test('short of gold, the window closes only when the player goes to top up', () => {
  const window = { hide: vi.fn() };
  expect(props.checkConsumeAllByMagic(['consumGold'], [['51']], true, window)).toBe(false);
  const [tip, answer] = tips.showTip.mock.calls[0];
  expect(tip).toBe(153);
  answer(false);
  expect([window.hide.mock.calls, toLink.mock.calls]).toEqual([[], []]);
  answer(true);
  expect([window.hide.mock.calls, toLink.mock.calls]).toEqual([[[]], [[GameEnum.LINK_ID_TOP_UP]]]);
});

test('a single amount is bound money or gold, and nothing else', () => {
  expect(props.checkConsumeByMagic('consumGold', 50)).toBe(true);
  expect(props.checkConsumeByMagic('consumItem', 0, true)).toBe(false);
  expect(props.checkConsumeByMagic('consumBindMoney', 501, true)).toBe(false);
  expect([tips.showTip.mock.calls, tips.showFastBuy.mock.calls]).toEqual([
    [[659]],
    [[props.fast_coin_id, 0, 1]],
  ]);
});

test('the first pair that is held in full counts', () => {
  const pairs = [
    ['I1', '2'],
    ['I2', '1'],
  ];
  expect([props.getFirstHavePropId(pairs), props.getFirstHavePropId([['I3', 1]])]).toEqual(['I2', '']);
});

test('an unbound item is unbound every time that it is shown', () => {
  const pairs = [
    ['_I1', '3'],
    ['_E1', '2x'],
  ];
  const unbound = [
    ['I1', 1, 3, false],
    ['E1', 2, 2, false],
  ];
  expect(brief(props.formatConsumeItem(['consumItem', 'consumItem'], pairs))).toEqual(unbound);
  expect(brief(props.formatReward(['e_AddItem', 'e_AddItem'], pairs))).toEqual(unbound);
  expect(pairs[0][0]).toBe('_I1');
});

test('a cost shows bound money and items, or nothing', () => {
  expect(brief(props.formatConsumeItem('consumBindMoney', '500'))).toEqual([[props.coin_id, 1, 500, true]]);
  expect(props.formatConsumeItem('consumItem;consumGold', 'I1,1;5')).toEqual([]);
});

test('families of items share a name', () => {
  Object.assign(Lang.all, { 1055: 'coins', 1056: 'gold', 3122: 'stone' });
  const ids = ['I0101004', props.fast_coin_id, 'I1401002', 'I1401003', 'I1401007', 'I35060006'];
  expect(ids.map(props.getItemNameById)).toEqual(['gold', 'coins', 'stone', 'own', 'stone', '']);
});

test('an item opens what it points to', () => {
  const open = vi.fn();
  contributions.itemUses = { [PropTypeEnum.REWARDCARD]: { open }, M_AddLuckyBoomEnergy: { use: vi.fn() } };
  const answers = ['I1', 'I2', 'I4', ...['I3', 'I4', 'I5', 'I6'].map((id) => itemInfo(id))].map(
    props.useProps,
  );
  expect(toLink.mock.calls).toEqual([
    [12, true, ['I1']],
    [0, true, ['I2']],
  ]);
  expect(open.mock.calls).toEqual([[itemVos.I4, 1]]);
  expect(answers.indexOf(false)).toBe(6);
});
