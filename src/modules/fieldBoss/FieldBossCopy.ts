import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** The map of a rare or an abyss boss, which all share. */
export class FieldBossCopy extends CopyBase {
  override readonly reviveWindow = UIEnum.FIELD_BOSS_REVIVE;

  override onEnter() {
    super.onEnter();
    UIManager.show(UIEnum.FIELD_BOSS_TRACK);
  }

  override onExit() {
    super.onExit();
    UIManager.hide(UIEnum.FIELD_BOSS_TRACK);
  }
}
