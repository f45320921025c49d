/*
 * Turns a short list of advice for growing players into the rows of the strategy guide. An entry
 * starts at a level and names what to show, its words and the link to follow.
 */
import { StrategyGuideVo, adviceTables } from '../../../../src/modules/gameAction/tables';
import { rows } from '../rows';
import { shopLinks } from '../shelves';
import { huntingGround } from '../tasks/branch';
import { LINK_RAISE_SKILLS } from './skills';

/**
 * The kind decides how `icon` is to be read: a picture, a model or an effect. It ends up in the
 * column `isMondel`.
 */
const { PICTURE, MODEL, EFFECT } = StrategyGuideVo;
/**
 * Link ids written out by hand; the other links in the list come from imports.
 */
const [RECYCLE, RARE_BOSSES, ABYSS_BOSSES] = [5121, 21103, 21104];

/** From a level on: what is shown, the two lines below it, and its link. */
const advice: [lv: number, kind: number, icon: string, words: string, link: number][] = [
  [20, PICTURE, 'adviceSkill', '修炼技能<br>伤害更上层楼', LINK_RAISE_SKILLS],
  [26, EFFECT, 'AdviceAnvil', '回收旧装备<br>换铜钱与精炼石', RECYCLE],
  [32, MODEL, 'shiwang', '挑战镇洞石王<br>夺取稀有装备', huntingGround('镇洞石王').link],
  [40, MODEL, '500001', '磨砺自身<br>前往幽洞历练', huntingGround('封门石卫').link],
  [50, PICTURE, 'adviceMall', '逛逛商城<br>备足丹药秘籍', shopLinks.mall],
  [60, MODEL, 'langwang', '讨伐稀有首领<br>夺取装备与生肖', RARE_BOSSES],
  [90, MODEL, 'guidi', '直面深渊首领<br>争夺高阶神装', ABYSS_BOSSES],
];

/**
 * The id follows from the position and `index` from the level: the second entry becomes id 2 with
 * index "26". As the only effect in the list, it is also the only one with a `controlZoom` of "1".
 */
export default [
  rows(
    adviceTables.StrategyGuideData,
    advice.map(([lv, isMondel, icon, beginShow, link], i) => ({
      id: i + 1,
      index: String(lv),
      isMondel,
      icon,
      beginShow,
      linkId: String(link),
      controlZoom: isMondel === EFFECT ? '1' : '',
    })),
  ),
];
