import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

const PAGE = 3;

/** To the bosses that leave signs and heavenly coins; false while their page is closed. */
export function toRareBosses(choice: number, showTips = true): boolean {
  const { assist, systemPrem, tabBase } = Global.model;
  const system = tabBase.tbSysRelevancyData[UIEnum.BATTLE_BOSS]?.subIDSArr[PAGE - 1];
  if (system && !systemPrem.checkSysOpen(system, showTips)) return false;
  return assist.exeLink(GameEnum.OPEN, [UIEnum.BATTLE_BOSS, String(PAGE)], showTips, [choice]);
}
