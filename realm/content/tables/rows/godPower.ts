/*
 * Builds the tables of the prestige system: its titles by level, the buff that belongs to each
 * title, the token that gives prestige, and the window with its link, red dot and messages. Titles
 * and buffs come from the same list, and a title row finds its buff through the id made by
 * `buffOf`.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { godPowerTables } from '../../../../src/modules/godPower/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { fieldLinks } from '../../fieldPlay';
import { GOD_POWER_SYSTEM, godTitles, PRESTIGE_TOKEN } from '../../godPower';
import { buffRows } from '../buffRows';
import { worth } from '../ladders';
import { rows, texts, tips } from '../rows';
import { sell } from '../shelves';
import { links, redDots, system } from '../systems';
import { usableItem } from '../usableItem';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
/**
 * Used for the token's effect, for its description and as the measure of `needExp`, so changing it
 * keeps the number of tokens needed the same.
 */
const PER_TOKEN = 100;
const PRICE = 10;
/**
 * Both the title row and the buff row take the id from here; they would lose each other if one
 * were written by hand.
 */
const buffOf = (lv: number) => `SK_shenwei${lv}`;
/** By level; nobody bears the first. */
const titles = ['无称号', ...godTitles];

/**
 * The position in `titles` is the level, so a title put in the middle shifts the levels after it.
 * The buff's percentage is worked out from the level for the text and for the effect alike: level
 * 3 says 6% and applies 0.06.
 */
export default [
  rows(
    godPowerTables.godPowerVos,
    titles.map((name, lv) => {
      // What one unit of the factor below is worth.
      const rates = { [MIN_ATK]: 5, [MAX_ATK]: 8, [MIN_DEF]: 3, [MAX_DEF]: 5, [HP]: 80 };
      // The factor runs 0, 3, 8, 15 and so on: the level without a title gives nothing, and later
      // steps grow larger.
      const [names, values] = worth(rates, lv * (lv + 2));
      // `needExp` is 300 at level 0 and 1200 at level 1, or 3 and 12 tokens. The daily loss,
      // `deductValue`, is 0 at level 0 and grows by 50 a level. Names and values are joined in the
      // same order, since they are matched by position.
      return {
        lv,
        name,
        needExp: 3 * PER_TOKEN * (lv + 1) ** 2,
        magicName: names.join(';'),
        magicPar: values.join(';'),
        deductValue: 50 * lv,
        effect_param: buffOf(lv),
        consumeItem: PRESTIGE_TOKEN,
      };
    }),
  ),
  buffRows(
    titles.map((name, lv) => ({
      id: buffOf(lv),
      name,
      icon: 'rage',
      des: `攻击威望值低于自身的玩家时，伤害提高${2 * lv}%。`,
      does: ['awe', (2 * lv) / 100],
    })),
  ),

  rows(propsTables.itemVos, [
    usableItem({
      id: PRESTIGE_TOKEN,
      name: '神威令',
      icon: 'godToken',
      quality: 3,
      mainType: 1,
      batch: 1,
      des: `武林盟颁下的令牌，使用后获得${PER_TOKEN}点威望值。`,
      useMagicProId: 'M_ShenWei',
      useMagicPropar: String(PER_TOKEN),
      way: [fieldLinks.bubbles, fieldLinks.treasure].map(String),
    }),
  ]),
  ...sell(PRESTIGE_TOKEN, PRICE, { when: { checkSystemOpen: GOD_POWER_SYSTEM }, isUsed: true }),

  ...system({
    id: GOD_POWER_SYSTEM,
    name: '神威',
    level: 62,
    icon: 'godPower',
    window: UIEnum.GOD_POWER,
    menu: { place: 'top' },
    dots: ['GodPower_promote'],
  }),
  redDots([
    { id: 'GodPower_promote', MdrName: 'GodPowerMediator', BtnInfo: 'btn_promote', pos: ['122', '-4'] },
  ]),
  links({
    [GOD_POWER_SYSTEM]: {
      name: '神威',
      icon: 'godPower',
      system: GOD_POWER_SYSTEM,
      opens: [UIEnum.GOD_POWER],
    },
  }),
  texts({ 3106: '每日零点扣除{share}威望值，称号不会降低', 3268: '伤害提高' }),
  tips({ 24_108: '威望值不足', 21_290: '榜首已经易主' }),
];
