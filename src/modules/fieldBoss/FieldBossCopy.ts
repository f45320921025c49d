import { GameEnum } from '../../core/GameEnum';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { FIELD_BOSS_TRACK } from './terms';

const RARE_PAGE = 3;
const ABYSS_PAGE = 4;
const rareBosses: readonly number[] = [
  GameEnum.MAP_COPY_TYPE_RARE_BOSS1,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS2,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS3,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS4,
];

/** The map of a rare or an abyss boss, which all share. */
export class FieldBossCopy extends CopyBase {
  override readonly reviveWindow = UIEnum.FIELD_BOSS_REVIVE;

  override onEnter() {
    super.onEnter();
    UIManager.show(FIELD_BOSS_TRACK);
  }

  override onExit() {
    super.onExit();
    UIManager.hide(FIELD_BOSS_TRACK);
  }

  /** Out of a map that all share leads a request of its own. */
  override leave() {
    if (this.isCurrent) SceneProxy.instance.exitWorldBossMap();
  }

  override reopenEntrance(copyType: number) {
    UIManager.jumpPage(UIEnum.BATTLE_BOSS, rareBosses.includes(copyType) ? RARE_PAGE : ABYSS_PAGE);
  }
}
