/*
 * Turns the shared list of tower layers into the rows of the rune tower. Each layer gives one row
 * with its boss, rewards and level check, and a second row only if clearing it opens a slot or
 * brings a bonus. The link, texts, tips and the question about sweeping stand beside them.
 */
import { RuneTowerTip, runeTowerTables, UNLOCK_PICTURE } from '../../../../src/modules/runeTower/tables';
import { FAIL_LINKS } from '../../../../src/modules/vipCopy/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { questions, rows, texts, tips } from '../rows';
import { RUNE_TOWER_MAP, RUNE_TOWER_TAB, runeLayers } from '../runeLayers';
import { links } from '../systems';
import { spawnOf } from './maps';

const TOWER_LINK = 374;
/**
 * Comes first in failygiftlink, as 'rune' comes first in failgiftkey and failgifticon; keep the
 * three lists in the same order.
 */
const RUNE_LINK = 16110;
const HALL_PAGE = 3;

/**
 * Each key becomes the id of a runecontent row and its value the content, so a new entry here is a
 * new row.
 */
const constants = { mapId: RUNE_TOWER_MAP, payGod: '20', outTime: '10000' };

export default [
  rows(
    runeTowerTables.runeinfo,
    runeLayers.map(({ layer, level, boss, usual, bonus, treasure }) => ({
      skyCloseId: layer,
      skyname: `第${layer}层`,
      bossid: spawnOf(boss.id),
      monsterId: boss.id,
      reward: [...usual, bonus, treasure].filter(Boolean).join(';'),
      checklvmagic: 'checkLevel',
      lv: String(level),
      showicon: usual.map(String),
      failgiftkey: ['rune', 'forging', 'shop'],
      failgifticon: ['rune', 'forging', 'shop'],
      failygiftlink: [RUNE_LINK, ...FAIL_LINKS].map(String),
      specialitem: treasure && `${layer};${treasure}`,
    })),
  ),
  rows(
    runeTowerTables.runecontent,
    Object.entries(constants).map(([id, content]) => ({ id, content })),
  ),
  rows(
    runeTowerTables.runeunlock,
    runeLayers.flatMap(({ layer: id, opensSlot, bonus }) => {
      // A slot goes before a bonus: a layer with both gets the slot row alone, though its bonus is
      // still part of its reward.
      if (opensSlot) return { id, check: UNLOCK_PICTURE, itemid: 'runeSlot' };
      // The empty list vanishes in flatMap, so a layer without slot and bonus has no unlock row.
      return bonus ? { id, check: 'checkItem', itemid: String(bonus) } : [];
    }),
  ),
  links({
    [TOWER_LINK]: {
      name: '符文塔',
      icon: 'tower',
      system: RUNE_TOWER_TAB,
      opens: [UIEnum.COPY_HALL, HALL_PAGE],
    },
  }),
  texts({
    3334: '通关{layer}层开启符文孔位',
    3344: '未上榜',
    3352: '符文塔第{layer}层',
    3614: '击败{name} {count}/1',
    3618: '通关{layer}层额外获得',
    3696: '首次通关{layer}层获得',
    3836: '继续挑战({seconds}秒)',
  }),
  tips({
    451: [
      '1. 每层有一名守塔首领，限时一分钟，击败即可登上下一层。',
      '2. 每层首次通关可得符文与符文精华；每五层另有解锁或奖励。',
      '3. 挑战不限次数，失败没有损失。',
      '4. 每日可免费扫荡一次、付费扫荡三次，通关层数越高，所得越多。',
    ].join('\\n'),
    464: '你已在符文塔中',
    [RuneTowerTip.LEVEL]: '达到{roleLv}才能挑战这一层',
    466: '达到{lv}转才能挑战这一层',
    [RuneTowerTip.ALL_CLEARED]: '已通关全部层数',
    [RuneTowerTip.NOTHING_CLEARED]: '通关第1层后才能扫荡',
    [RuneTowerTip.NO_SWEEP_LEFT]: '今日扫荡次数已用完',
  }),
  questions({ 699: '是否花费{gold}元宝扫荡一次？' }, { mayBeSilenced: true }),
];
