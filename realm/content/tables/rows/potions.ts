/*
 * Crosses the potion kinds with three grades and derives from the result the effect rows, the bag
 * items and the goods on sale, which therefore share their ids. Links are made for each kind, not
 * for each grade, and an item finds its link by adding its type to LINK_POTIONS.
 */
import { TIP_MOST_TAKEN } from '../../../../src/core/commonWords';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { POTIONS_DOT, potionTables } from '../../../../src/modules/potions/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { worth } from '../ladders';
import { potionId, potionKinds } from '../potionKinds';
import { rows, tips } from '../rows';
import { sell } from '../shelves';
import { links, redDots } from '../systems';
import { usableItem } from '../usableItem';

/** With the number of a tab, the link to that tab. */
const LINK_POTIONS = 16_120;
/** The player's levels up to which each limit holds. */
const BANDS = [30, 60, 100, 150, 999];

/** A grade's number is for good: the potions' ids have it. */
const grades = [
  { grade: 1, prefix: '初级', times: 1, price: 6, soldFrom: 30, limits: [5, 10, 20, 35, 50] },
  { grade: 2, prefix: '中级', times: 3, price: 20, soldFrom: 60, limits: [2, 5, 10, 20, 35] },
  { grade: 3, prefix: '高级', times: 8, price: 60, soldFrom: 100, limits: [1, 2, 5, 10, 20] },
];

/**
 * The grade's facts are spread after the kind, so a column found in both would come from the
 * grade. The id is set last, from the type and the grade.
 */
const potions = potionKinds.flatMap((kind) =>
  grades.map((facts) => ({ ...kind, ...facts, id: potionId(kind.type, facts.grade) })),
);

export default [
  tips({ [TIP_MOST_TAKEN]: '已达当前上限，提升后可服用更多' }),
  rows(
    potionTables.fortifiersVos,
    potions.map(({ id, type, rates, times, limits }) => {
      // This table wants names and amounts as text joined by semicolons. Limits pair with BANDS by
      // position, so both lists need the same length: grade 1 becomes 30,5 then 60,10 then 100,20
      // then 150,35 and 999,50.
      const [consumeMagic, consumeParam] = worth(rates, times).map((column) => column.join(';'));
      return { key: id, type, consumeMagic, consumeParam, max: BANDS.map((lv, i) => `${lv},${limits[i]}`) };
    }),
  ),
  rows(
    propsTables.itemVos,
    potions.map(({ id, type, grade, prefix, name, tab, rates, times }) => {
      // The same effect as in the rows above, but an item takes the two columns as lists, so they
      // are not joined. Quality is one above the grade, which makes 初级 potions quality 2.
      const [magicName, magicPar] = worth(rates, times);
      return usableItem({
        id,
        name: prefix + name,
        icon: `potion${type}_${grade}`,
        des: `服用后永久提升${tab}属性。等级越高，可服用的次数越多。`,
        quality: grade + 1,
        mainType: 3,
        subType: PropTypeEnum.FORTIFIER,
        openLink: [String(LINK_POTIONS + type)],
        magicName,
        magicPar,
      });
    }),
  ),
  ...potions.flatMap(({ id, price, soldFrom }) => sell(id, price, { when: { checkLevel: soldFrom } })),
  links(
    Object.fromEntries(
      potionKinds.map(({ type, tab }) => [
        LINK_POTIONS + type,
        { name: `${tab}灵饮`, opens: [UIEnum.FORTIFIERS] as [string], extras: [type] },
      ]),
    ),
  ),
  redDots([{ id: POTIONS_DOT, MdrName: 'EquipmentMediator', BtnInfo: 'btn_fortifiers' }]),
];
