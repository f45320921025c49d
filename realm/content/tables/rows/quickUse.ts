/*
 * Defines four experience pills and a fragment, puts them on sale and lets fragments be mixed into
 * the first pill. One list feeds both the items and the mall. The recipe is found in steps: page 1
 * names entry 1, which names the pill, whose own row holds the cost.
 */
import { propsTables } from '../../../../src/modules/bag/tables';
import { rows, texts, tips } from '../rows';
import { sell, shelve } from '../shelves';
import { OFFERED, usableItem } from '../usableItem';

const FRAGMENT = 'I0500001';
const PILL = 'I0500002';
/**
 * Used by the fragment's description and by the recipe, so the text always tells the real cost.
 */
const FRAGMENTS_A_PILL = 5;
const ALL_LEVELS = ['1', '9999'];

/**
 * The price is taken out before a pill becomes an item, and exp goes into the text and the effect.
 * A level above 1 also adds a phrase to the description: 筑基丹 says that level 20 is needed, while
 * 经验丹 says nothing of levels.
 */
const pills = [
  { id: PILL, name: '经验丹', icon: 'expPill', quality: 2, lv: 1, exp: 2000, price: 10 },
  { id: 'I0500011', name: '筑基丹', icon: 'levelPill1', quality: 3, lv: 20, exp: 20_000, price: 30 },
  { id: 'I0500012', name: '金丹', icon: 'levelPill2', quality: 4, lv: 40, exp: 100_000, price: 80 },
  { id: 'I0500013', name: '元婴丹', icon: 'levelPill3', quality: 5, lv: 60, exp: 300_000, price: 160 },
];

/**
 * The first pill gets an empty condition and so no limit here, while the three others can be
 * bought once ever. Its id is also the result of the recipe, so the mixture rows break if the two
 * stop matching.
 */
export default [
  rows(propsTables.itemVos, [
    ...pills.map(({ exp, price: _price, ...pill }) =>
      usableItem({
        ...pill,
        mainType: 1,
        des: `${pill.lv > 1 ? `${pill.lv}级方可炼化，` : ''}服下后获得${exp}点经验。`,
        useMagicProId: 'M_Exp',
        useMagicPropar: String(exp),
        batch: 1,
        autoUseTip: OFFERED,
      }),
    ),
    usableItem({
      id: FRAGMENT,
      name: '经验丹碎片',
      icon: 'pillFragment',
      quality: 1,
      mainType: 3,
      des: `集齐${FRAGMENTS_A_PILL}片，可合成一枚经验丹。`,
      useMagicProId: 'M_MixFragments',
      autoUseTip: OFFERED,
    }),
  ]),
  ...pills.map(({ id, price }) =>
    // Whoever buys the fragments makes as many of the first as he likes.
    shelve('mall', id, price, id === PILL ? {} : { limit: { ever: 1 } }),
  ),
  ...sell(FRAGMENT, 2),

  rows(propsTables.mixturepage, [{ id: 1, name: '道具', subIDS: ['1'] }]),
  rows(propsTables.mixturefunc, [{ id: '1', name: '经验丹', itemidlist: PILL, lv: ALL_LEVELS }]),
  rows(propsTables.mixtureitem, [
    {
      id: PILL,
      lv: ALL_LEVELS,
      consumeitem: ['consumItem'],
      consumeiteminfo: [`${FRAGMENT},${FRAGMENTS_A_PILL}`],
    },
  ]),
  texts({ 3907: '{time}秒后自动使用' }),
  tips({ 5110: '材料不足，无法合成' }),
];
