/*
 * Supplies sample parameters with which tooltip and notice windows can be opened outside normal
 * play. An entry either names its window class through `type` or is keyed by, or points with `of`
 * to, a window's identifier. Parameters come from functions, so live state such as the scene's
 * monster table is read when they run, not when the module loads.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { Node } from '../../kit/display/Node';
import { layers } from '../../ui/layers';
import { wearSuit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';
import { ModuleFuncTipMediator } from './rules/ModuleFuncTipMediator';
import { ShobakRuleMediator } from './rules/ShobakRuleMediator';
import { NewRareBossMediator } from './spare/BossNotice';
import { ModuleDescTip } from './spare/ModuleDescTip';
import { TaskTip } from './spare/TaskTip';
import { MAP_ENTER_TIP, TEXT_TIP, SUIT_TIPS, SKILL_TIP, USE_ITEM_TIP, REWARD_PROMPT } from './terms';

const rules = [
  '1. 强化可以提升装备部位的属性。',
  '2. 强化等级属于部位：更换装备后等级保留，不会随着旧装备的回收而消失。',
  '3. 每次强化消耗强化石与绑定铜钱。',
  '4. 强化必定成功。',
  '5. 强化等级不能超过当前转生的上限。',
  '6. 全身强化达到一定等级可激活套装属性。',
  '7. 各转生的装备分别强化。',
  '8. 强化石可以在材料副本中获得。',
  '9. 材料不足时可以快捷购买。',
];

/**
 * Built once with the module, so repeated runs of the reward prompt's `params` add this same node
 * again instead of piling up new ones.
 */
const noticeButton = new Node().pos(430, 520).size(64, 64);

export const windowSamples: WindowSamples = {
  Rules: { type: ModuleFuncTipMediator, params: () => ({ text: rules.join('\\n'), isHtml: false }) },
  RulesRich: { type: ModuleFuncTipMediator, params: () => ({ text: rules.join('<br>'), isHtml: true }) },
  Description: { type: ModuleDescTip, params: () => rules.slice(0, 3).join('<br>') },
  SiegeRules: { type: ShobakRuleMediator },
  [UIEnum.ALERT]: { params: () => ({ content: '确定要离开宗门吗？<br>离开后一天内不能加入其他宗门。' }) },
  [SUIT_TIPS]: { params: () => [[101, 102, 201, 202], false] },
  SuitsActive: {
    of: SUIT_TIPS,
    withoutRealm: true,
    params() {
      // Must run before the return: the parameters equal those of the plain `SUIT_TIPS` sample, so
      // only this call makes the two differ.
      wearSuit(102);
      return [[101, 102, 201, 202], false];
    },
  },
  [UIEnum.SUIT_ACTIVATE_TIP]: { params: () => ({ array: [201] }) },
  [MAP_ENTER_TIP]: { params: () => [1, 'to6115'] },
  [REWARD_PROMPT]: { params: () => layers.layHudContainer.addChild(noticeButton) },
  [SKILL_TIP]: { params: () => [110100, true, 13001] },
  [USE_ITEM_TIP]: { params: () => ['I0100001', Lang.get(3455)] },
  [TEXT_TIP]: { params: () => 3867 },
  TaskTip: {
    type: TaskTip,
    params: () => [{ name: '灰狼成群', rewards: ['e_TaskExp;e_AddMoney', '1200;500'] }, 280, 0],
  },
  BossNotice: {
    type: NewRareBossMediator,
    // Takes the first key of the table, as a string; with an empty table the id would be
    // undefined.
    params: () => [Object.keys(Global.model.scene.monsterTemps)[0], true],
  },
};
