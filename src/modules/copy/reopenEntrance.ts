import type { SC1070_CopyChallengeResult } from '#proto/copymap';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const pages = { exp: 1, material: 2, trial: 1, fieldBoss: 4, rareBoss: 3 };

/** In the order of their page's tabs. */
const rareBosses: readonly (number | undefined)[] = [
  GameEnum.MAP_COPY_TYPE_RARE_BOSS1,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS2,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS3,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS4,
];

/**
 * The player has left a dungeon: the window that led into it opens again. Not over one that he has opened meanwhile,
 * such as by a link of the failure window.
 */
export function reopenEntrance({ status, mapId }: SC1070_CopyChallengeResult) {
  if (!status || UIManager.mainParts.isCovered) return;
  const { copy, scene } = Global.model;
  const copyType = scene.mapCfgClient[mapId]?.copyType;
  switch (copyType) {
    case GameEnum.MAP_COPY_TYPE_EXP:
      copy.isChallangeExp = status;
      if (!copy.isActive) UIManager.jumpPage(UIEnum.COPY_HALL, pages.exp);
      return;
    case GameEnum.MAP_COPY_TYPE_MATERIAL:
      if (copy.isShowMaterialCopyForOutCopy) UIManager.jumpPage(UIEnum.COPY_HALL, pages.material);
      copy.isShowMaterialCopyForOutCopy = true;
      return;
    case GameEnum.MAP_COPY_TYPE_TRIAL:
      return UIManager.jumpPage(UIEnum.VIP, pages.trial);
    case GameEnum.MAP_COPY_TYPE_FIELD_BOSS:
      return UIManager.jumpPage(UIEnum.BATTLE_BOSS, pages.fieldBoss);
  }
  const tab = rareBosses.indexOf(copyType);
  if (tab >= 0) UIManager.jumpPage(UIEnum.BATTLE_BOSS, pages.rareBoss, [tab]);
}
