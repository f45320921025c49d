/*
 * Checks the texts beside a requirement and the item pairs of a cost against a small made-up
 * player. The models and the contributed texts are set once for the whole file, and the tests then
 * call the lookups with codes from several features.
 */
import { expect, test } from 'vitest';
import { contributions } from '../../../core/contributions';
import { Lang } from '../../../core/Lang';
import { giveModels } from '../../../core/testModels';
import { requirementTexts as ofOffices } from '../../official/spare/requirementTexts';
import { requirementTexts as ofStages } from '../../vipCopy/spare/requirementTexts';
import { getCurValueByMagicType, getItemArrByAttAndPar, getNameByMagicType } from './requirementTexts';

giveModels({
  user: {
    data: { vipLv: 3, huoyueduId: 9 },
    userData: { fuwentaMaxIndex: 6 },
    roleLvStr: '1转5级',
    getRoleLvStrByLv: (lv: number) => `${lv}级`,
  },
  redPacket: { redPacketVo: { 9: { name: '九品·校尉' } } },
  vipCopy: { getVipTotalLv: () => 12 },
  props: { coin_id: 'coin' },
});

// Codes that the module's own table lacks are looked up here, so this has to stand before the
// first lookup.
contributions.requirementTexts = { ...ofOffices, ...ofStages };

test('a requirement tells what the player has, and what it asks', () => {
  Lang.all[3829] = '关';
  const codes = [
    'checkLv',
    'checkYaoTaLv',
    'checkVipLevel',
    'checkGuanZhiLv',
    'checkVipTrialNum',
    'checkNothing',
  ];
  // An unknown code gives an empty string in both directions. The 12 stays a number, because
  // `held` may return either kind.
  expect(codes.map(getCurValueByMagicType)).toEqual(['1转5级', '6', '3', '校尉', 12, '']);
  expect(codes.map((code) => getNameByMagicType(code, 5))).toEqual(['5级', '5', '5', '无', '5关', '']);
});

test('the items of a cost: bound money and items, and nothing else', () => {
  const codes = ['consumBindMoney', 'consumGold', 'e_AddItem'];
  // Codes and parameters pair up by position: '9' belongs to `consumGold` and drops out with it.
  expect(getItemArrByAttAndPar(codes, ['500', '9', 'I1,2'])).toEqual([
    ['coin', '500'],
    ['I1', '2'],
  ]);
});
