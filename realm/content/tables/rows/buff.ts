/*
 * Defines the buffs with their durations, effects and texts, the sources listed for lasting
 * bonuses, and the world level bands. Fighting buffs go through buffRows, which takes one object
 * per buff, while display-only entries are written straight to their tables with rows. The two
 * sides meet by id: the pet's bonus gets its attribute from buffRows and its title and place from
 * the list of sources. The mannerTraits built elsewhere are spread into the base table, so their
 * ids must not clash with those written here.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { BuffType } from '../../../../src/core/BuffType';
import { worldLevelTables, buffTables } from '../../../../src/modules/buff/tables';
import { ID_WORLDLEVEL } from '../../../../src/modules/buff/terms';
import { color } from '../../../../src/ui/theme';
import { BuffEffect, buffRows } from '../buffRows';
import { marked, rows, texts } from '../rows';
import { mannerTraits } from '../skills/manners';
import { system } from '../systems';

const { PLAYER_BUFF, MONSTER_BUFF } = BuffType;
/**
 * Passed as the last value of "does" by the buffs that tick; the healing one serves both "heal"
 * and the idol's blessing.
 */
const [POISON_SKILL, HEALING_SKILL] = [130100, 130200];

/**
 * For what helps the bearer; placeholders such as {share} pass through as plain text, since these
 * are ordinary quotes and not templates.
 */
const good = (text: string) => marked(text, color.enough);
/**
 * For what harms or hinders the bearer.
 */
const bad = (text: string) => marked(text, color.short);

/**
 * Id, title and icon of each source. The position becomes the row's index, from 0 for VIP to 7 for
 * the pet, so inserting a line shifts those after it.
 */
const sources = [
  [PLAYER_BUFF.VIP, '侠名{lv}级加成', 'vip'],
  [PLAYER_BUFF.NOBLE, '贵宾{lv}级加成', 'noble'],
  [PLAYER_BUFF.GOLD, '王者特权', 'goldCard'],
  [PLAYER_BUFF.SILVER, '白银特权', 'silverCard'],
  [PLAYER_BUFF.COPPER, '青铜特权', 'copperCard'],
  [PLAYER_BUFF.DICE, '骰子加成', 'dice'],
  [PLAYER_BUFF.PET_DICE, '灵宠骰子加成', 'petDice'],
  [PLAYER_BUFF.pet_add_damage, '灵宠助战', 'pet'],
];

/**
 * The descriptions repeat the numbers by hand, so change both together. Times are in milliseconds:
 * "heal" has 2 and 1000 for 2% each second. Attributes and shields take fractions instead:
 * "shield" has 0.4 and 0.7, absorbing 70% of a blow until it has taken 40% of maximum life.
 * "reeling" borrows the stun's effect but, unlike it, sets neither canMove nor canSkill. The world
 * level bands include both ends and must join without gaps or overlaps: level 5 falls in the
 * first, 6 in the second.
 */
export default [
  buffRows([
    {
      id: 'stun',
      name: '眩晕',
      icon: 'stun',
      des: `头晕目眩，${bad('无法移动和施放技能')}`,
      lasts: 2000,
      res: { bufferEffect: 'ef/buff/stun', canMove: false, canSkill: false },
      ofAFight: true,
    },
    {
      id: 'poison',
      name: '中毒',
      icon: 'poison',
      des: `毒气攻心，${bad('每秒损失生命')}`,
      lasts: 5000,
      does: [BuffEffect.POISON, 25, 1000, POISON_SKILL],
      res: { bufferEffect: 'ef/buff/poison' },
      ofAFight: true,
    },
    {
      id: 'heal',
      name: '回春',
      icon: 'regeneration',
      des: `生机流转，${good('每秒恢复2%生命')}`,
      lasts: 5000,
      does: [BuffEffect.HEAL, 2, 1000, HEALING_SKILL],
      res: { bufferEffect: 'ef/buff/heal' },
      ofAFight: true,
    },
    {
      id: 'shield',
      name: '寒冰护体',
      icon: 'freeze',
      des: `吸收所受伤害的${good('70%')}，吸满生命上限的${good('40%')}后破碎`,
      lasts: 15_000,
      does: [BuffEffect.SHIELD, 0.4, 0.7],
      res: { bufferEffect: 'ef/buff/shield' },
      ofAFight: true,
    },
    {
      id: 'warCry',
      name: '战神怒吼',
      icon: 'attackUp',
      des: `战意高昂，攻击提高${good('25%')}`,
      lasts: 12_000,
      attributes: { [PropertyType.ATTACK_ZL_P]: 0.25 },
      res: { bufferEffect: 'ef/buff/warCry' },
      ofAFight: true,
    },
    {
      id: 'taiji',
      name: '太极护身',
      icon: 'defenceUp',
      des: `以柔克刚，防御提高${good('40%')}`,
      lasts: 12_000,
      attributes: { [PropertyType.DEFENSE_ZL_P]: 0.4 },
      res: { bufferEffect: 'ef/buff/taiji' },
      ofAFight: true,
    },
    {
      id: 'rockArmour',
      name: '岩甲',
      icon: 'defenceUp',
      des: `岩石覆体，所受伤害减少${good('75%')}`,
      lasts: 14_000,
      does: [BuffEffect.SHIELD, 1, 0.75],
      res: { bufferEffect: 'ef/buff/rockArmour' },
      ofAFight: true,
    },
    {
      id: 'reeling',
      name: '踉跄',
      icon: 'stun',
      des: '真气溃散，一时回不过神',
      lasts: 5000,
      res: { bufferEffect: 'ef/buff/stun' },
      ofAFight: true,
    },
    {
      id: MONSTER_BUFF.IDOL,
      name: '石像赐福',
      icon: 'regeneration',
      des: `石像不倒，${good('每秒恢复1%生命')}`,
      lasts: 40_000,
      does: [BuffEffect.HEAL, 1, 1000, HEALING_SKILL],
      res: { bufferEffect: 'ef/buff/heal' },
      ofAFight: true,
    },
    {
      id: PLAYER_BUFF.IN_PK,
      name: '决斗',
      icon: 'rage',
      des: `正与他人交手，${bad('无法骑乘和服药疗伤')}`,
      lasts: 10_000,
      ofAFight: true,
    },
    {
      id: PLAYER_BUFF.pet_add_damage,
      name: '灵宠助战',
      icon: 'pet',
      des: `灵宠相助，伤害加深${good('5%')}`,
      attributes: { [PropertyType.HURT_RATIO]: 0.05 },
    },
  ]),
  rows(
    buffTables.tbBuffDisplayTypeData,
    sources.map(([id, buffTitle, buffIcon], index) => ({
      id,
      index,

      // The silver card gives no attributes: its line would be empty.
      buffVisible: id !== PLAYER_BUFF.SILVER,
      buffTitle,
      buffIcon,
    })),
  ),
  rows(buffTables.tbBuffBaseData, [
    { id: MONSTER_BUFF.INCISE_RESIST, buffTitle: '切割抗性', buffIcon: 'reflect' },
    { id: PLAYER_BUFF.INSPIRE_EFFECT, buffTitle: '鼓舞', buffDes: '伤害提升:', buffIcon: 'rage' },
    {
      id: 'steadfast',
      buffTitle: '首领霸体',
      buffDes: '免疫控制:眩晕;免疫位移:击退、击飞、拉拽;走开再战:它不会恢复生命',
      buffIcon: 'invincible',
    },
    {
      id: BuffType.LORD,
      buffTitle: '一方霸主',
      buffDes: '自动战斗:不会替你躲开红圈;应对:红圈一亮，点圈外的地面',
      buffIcon: 'attackUp',
    },
    ...mannerTraits,
  ]),
  rows(worldLevelTables.worldLvVos, [
    { minLv: 1, maxLv: 5, bfb: 500 },
    { minLv: 6, maxLv: 10, bfb: 1500 },
    { minLv: 11, maxLv: 20, bfb: 3000 },
    { minLv: 21, maxLv: 40, bfb: 6000 },
    { minLv: 41, maxLv: 9999, bfb: 10_000 },
  ]),
  ...system({ id: ID_WORLDLEVEL, name: '世界等级', level: 30 }),
  texts({
    3013: '攻击提升',
    3368: '所受切割伤害降低:{share}',
    3372: '攻击',
    3832: `世界等级${good('{roleLv}')}，高出你${good('{lag}')}级<br>击杀怪物所得经验提高${good('{share}')}`,
    3895: '层数：',
  }),
];
