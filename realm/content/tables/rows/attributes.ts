/*
 * Turns one list of attributes into the rows that give their names, their weight in combat power
 * and the way they are shown. powerRateOf searches the same list, so what it answers agrees with
 * the table; a key that isn't listed counts 0.
 */
import { AttInfoVo } from '../../../../src/core/attributes/AttributeModel';
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { byKey } from '../../../../src/core/tables/readLater';
import { rows } from '../rows';

/**
 * It also decides isWhole, which is true for this way of showing alone.
 */
const NUMBER = 1;
/**
 * Apart from those worth 0, these have a power per point in the thousands, so an attribute that
 * changes its way of showing needs a new power too.
 */
const PERCENT = 2;

/** Key, name, combat power per point, how it is shown, and whether the role window lists it. */
const attributes: [key: string, name: string, power: number, show: number, inRoleView?: boolean][] = [
  [P.HP, '生命', 0.2, NUMBER],
  [P.MIN_ATK, '攻击', 2, NUMBER],
  [P.MAX_ATK, '攻击上限', 2, NUMBER],
  [P.MIN_DEF, '防御', 1.6, NUMBER],
  [P.MAX_DEF, '防御上限', 1.6, NUMBER],
  [P.HP_RATIO, '生命加成', 6000, PERCENT],
  [P.ATK_RATIO, '攻击加成', 8000, PERCENT],
  [P.DEF_RATIO, '防御加成', 6000, PERCENT],
  [P.HP_ZL_P, '生命提升', 6000, PERCENT],
  [P.ATTACK_ZL_P, '攻击提升', 8000, PERCENT],
  [P.DEFENSE_ZL_P, '防御提升', 6000, PERCENT],
  [P.ATTACKSPEED_ZL_P, '攻击速度', 4000, PERCENT, true],
  [P.MOVESPEED, '移动速度', 0, NUMBER, true],
  // Only the pills of the wing give it, and it raises the wing's own attributes.
  [P.ATTRIBUTEALL, '羽翼属性', 20000, PERCENT],
  [P.ADD_RHAND_ATTRPER, '武器属性提升', 3000, PERCENT],
  [P.IGNORE_DEFENSE, '无视防御', 4000, PERCENT],
  [P.CUT_CHANCE, '切割几率', 3000, PERCENT],
  [P.CUT_MULTIPLE, '切割倍数', 200, NUMBER],
  [P.CUT_BONUS, '切割伤害', 1000, PERCENT],
  [P.HURT_RATIO, '伤害加深', 9000, PERCENT, true],
  [P.RHURT_RATIO, '伤害减免', 9000, PERCENT, true],
  [P.APPEND_DAM, '追加伤害', 3, NUMBER, true],
  [P.CRIT_DAM, '暴击伤害', 3, NUMBER, true],
  [P.CRIT_DEF, '暴击抵抗', 3, NUMBER, true],
  [P.PKDEL, '对人减伤', 5000, PERCENT, true],
  [P.EFFECT_DROP_RATE, '掉宝率', 2000, PERCENT, true],
  [P.EXP_RATE, '经验加成', 0, PERCENT, true],
  [P.MB_LEVEL, '冰冻等级', 0.2, NUMBER, true],
  [P.SK_BOSSBAOJI, '对首领暴击', 3000, PERCENT],
  [P.SK_BOSSMIANSHANG, '对首领减伤', 3000, PERCENT],
  [P.SK_BOSSZENGSHANG, '对首领增伤', 3000, PERCENT],
  [P.SK_PkZengshang, '对人增伤', 4000, PERCENT],
  [P.SK_PkMianshang, '对人减伤', 4000, PERCENT],
];

/** Combat power per point. */
export const powerRateOf = (key: string) => attributes.find(([one]) => one === key)?.[2] ?? 0;

/**
 * An attribute without the last entry gets showRoleView 0. The attack bonus, for example, becomes
 * powerRate 8000, showType 2, isWhole false and showRoleView 0.
 */
export default [
  rows(
    byKey('unlike_serverConfig_3', AttInfoVo),
    attributes.map(([id, attName, powerRate, showType, inRoleView]) => ({
      id,
      attName,
      powerRate,
      showType,
      convertRate: 1,
      showRoleView: inRoleView ? 1 : 0,
      isWhole: showType === NUMBER,
    })),
  ),
];
