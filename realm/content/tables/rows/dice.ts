/*
 * Turns a short list of dice into usable items, puts each die on sale and adds the link and texts
 * for rolling. An item carries its bonus per pip as the parameter of its use effect, and its
 * `openLink` leads to the dice window through the shared link number.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { USE_DICE } from '../../../../src/modules/dice/terms';
import { rows, texts, tips } from '../rows';
import { sell } from '../shelves';
import { links } from '../systems';
import { usableItem } from '../usableItem';

const { MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
/**
 * Both the items' `openLink` and the link itself use this number, so they change together.
 */
const ROLL = 5115;

/** `pip` is what each pip adds. */
const dice = [
  { id: 'I0500021', word: '攻击', look: 'attack', pip: { [MIN_ATK]: 4, [MAX_ATK]: 6 } },
  { id: 'I0500022', word: '防御', look: 'defence', pip: { [MIN_DEF]: 3, [MAX_DEF]: 5 } },
];

/**
 * `useMagicPropar` lists property and value pairs: the attack die gives the `MIN_ATK` key with 4
 * and the `MAX_ATK` key with 6, split by a semicolon. `openLink` takes just the first key of
 * `pip`.
 */
export default [
  rows(
    propsTables.itemVos,
    dice.map(({ id, word, look, pip }) =>
      usableItem({
        id,
        name: `${word}骰子`,
        icon: `${look}Die`,
        quality: 3,
        mainType: 1,
        des: `掷出的点数越大，${word}加成越高。加成一直有效，直到再掷一次；掷出六点后，余下的骰子可换成绑定铜钱。`,
        useMagicProId: 'M_Dice',
        useMagicPropar: Object.entries(pip).join(';'),
        openLink: [String(ROLL), '0', Object.keys(pip)[0], 'dice', look],
      }),
    ),
  ),
  ...dice.flatMap(({ id }) => sell(id, 10)),
  links({ [ROLL]: { name: '摇骰', opens: [USE_DICE] } }),
  texts({ 3180: '百分比' }),
  tips({
    // Behind the best face nobody is sold one.
    546: '骰子不足；已掷出六点的，无需再掷',
    548: [
      '1. 每摇一次消耗一枚骰子，点数越大，加成越高。',
      '2. 新的点数会取代旧的，无论大小。',
      '3. 不同骰子的加成同时生效。',
      '4. 掷出六点，加成已是最高，背包中余下的该骰子可换成绑定铜钱。',
    ].join('\\n'),
    554: '骰子还在转动，请稍候',
  }),
];
