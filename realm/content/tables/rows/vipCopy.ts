/*
 * Turns the shared list of trial floors into two tables, one row per floor and one per stage, and
 * adds the shield buff, the menu entry, links and texts around them. Floor rows carry the
 * milestone rewards, stage rows the reward and monster of a single fight. Rewards grow with the
 * floor's place, and shielded stages pay gold on top.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { ID_PET, PET } from '../../../../src/modules/pet/terms';
import { vipCopyTables } from '../../../../src/modules/vipCopy/tables';
import { LINK_SHIELD_PET } from '../../../../src/modules/vipCopy/terms';
import { FAIL_LINKS, DIAMOND_COPY } from '../../../../src/modules/vipCopy/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { IRON, LUCK_STONE, QILIN_EGG, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { BuffEffect, buffRows } from '../buffRows';
import { rows, texts, tips } from '../rows';
import { mallLink } from '../shelves';
import { links, system } from '../systems';
import { isShielded, TRIAL_SHIELD, trialSeconds, VIP_COPY_LEVEL, vipFloors } from '../trials';
import { spawnOf } from './maps';

/**
 * Owns both the menu entry and the window link below, so the two refer to one system.
 */
const SYSTEM = GameEnum.ID_VIP_SHILIAN;
const TAB = 20201;
const WINDOW_LINK = 20200;
const STRENGTHENING = 16101;
/**
 * Taken by position: the first id becomes the forging link and the second the mall link.
 * Reordering FAIL_LINKS would swap where they lead.
 */
const [FORGE, SHOP] = FAIL_LINKS;

/** Cleared stages, and what they are rewarded with on the first floor. */
const milestones = [
  [3, STONE, 10],
  [6, SKILL_PAGE, 6],
  [9, LUCK_STONE, 2],
  [12, STAR_STONE, 3],
] as const;

/**
 * The three guankaReward columns are '#' lists over the same milestones and must stay equally
 * long; on place 2 the counts 10, 6, 2, 3 become 20, 12, 4, 6. In a stage row, rewardMagic and
 * rewardParam both ask isShielded, so a third effect always has its third parameter: place 2,
 * stage 3, boss level 40 gives 7 iron and 2000 money, plus 20 gold if shielded. Tip lines are
 * joined by a backslash and an n, two characters, not a real line break.
 */
export default [
  ...system({
    id: SYSTEM,
    name: '侠名试炼',
    level: VIP_COPY_LEVEL,
    icon: 'vipTrial',
    window: DIAMOND_COPY,
    menu: { place: 'top', sort: 90_004 },
    tabs: [{ id: TAB, name: '侠名试炼' }],
  }),
  rows(
    vipCopyTables.vipCopyVos,
    vipFloors.map(({ id, place, vip }) => ({
      id,
      openMagic: 'checkVipLevel',
      openParam: String(vip),
      guankaReward: milestones.map(([stages]) => stages).join('#'),
      guankaRewardMagic: milestones.map(() => 'e_AddItem').join('#'),
      guankaRewardParam: milestones.map(([, itemId, count]) => `${itemId},${count * place}`).join('#'),
    })),
  ),
  rows(
    vipCopyTables.vipCopyStages,
    vipFloors.flatMap(({ id: ceng, place, mapId, stages }) =>
      stages.map(({ id, boss }) => ({
        ceng,
        id,
        mapId,
        rewardMagic: `e_AddItem;e_AddMoney${isShielded(id) ? ';e_AddGold' : ''}`,
        rewardParam: `${IRON},${2 * place + id};${boss.level * 50}${isShielded(id) ? `;${10 * place}` : ''}`,
        monsterRefreshId: spawnOf(boss.id),
      })),
    ),
  ),
  buffRows([
    {
      id: TRIAL_SHIELD,
      name: '试炼护盾',
      icon: 'invincible',
      des: '抵挡八成伤害，直至被击碎。灵宠霜角麒麟可一击将其击碎。',
      does: [BuffEffect.SHIELD, 0.5, 0.8],
      res: { bufferEffect: 'ef/buff/shield' },
      ofAFight: true,
    },
  ]),
  links({
    [WINDOW_LINK]: { name: '侠名试炼', icon: 'vipTrial', system: SYSTEM, opens: [DIAMOND_COPY] },
    [LINK_SHIELD_PET]: {
      name: '霜角麒麟',
      icon: 'pet',
      system: ID_PET,
      opens: [PET, 1],
      extras: [QILIN_EGG],
    },
    [FORGE]: { name: '锻造', icon: 'forging', system: STRENGTHENING, opens: [UIEnum.FORGING, 1] },
    [SHOP]: mallLink('商城'),
  }),
  texts({ 3820: '关卡 ', 3821: '关奖励', 3822: '试炼{floor}层 第{stage}关', 3887: '试炼{floor}层' }),
  tips({
    551: [
      '1. 在限定时间内击败首领即可通关，失败没有损失。',
      '2. 侠名试炼每三关有一名首领带护盾，灵宠霜角麒麟可一击将护盾击碎。',
      `3. 首领试炼按用时评级：${trialSeconds.s}秒内为S级，${trialSeconds.a}秒内为A级；取得S级才算通过。`,
    ].join('\\n'),
  }),
];
