/*
 * Kinds of dungeon that put the shared `Global.model.copy` in order as the player comes and goes.
 * Each override calls `super` first, so `PersonalBossCopy` also gets the resets of `MaterialCopy`.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { CopyBase } from '../../ui/copy/CopyBase';

export class GoldGodCopy extends CopyBase {
  override onEnter() {
    super.onEnter();
    resetFight();
  }

  /** The next stay would show a phase that is over. Not on entering: its own may come while the map loads. */
  override onExit() {
    super.onExit();
    Global.model.copy.goldGodCopyInfo = undefined;
  }
}

export class MaterialCopy extends CopyBase {
  override onEnter() {
    super.onEnter();
    resetFight();
    Global.model.copy.killNum = 0;
  }
}

export class PersonalBossCopy extends MaterialCopy {
  override onEnter() {
    super.onEnter();
    // Paired with the event in `onExit`: without the `true` sent there, the state set here would
    // outlast the stay.
    MessageManager.event(EventEnum.CHANGE_SYS_BTN_STATE, GameEnum.ID_BOSS, false);
  }

  override onExit() {
    super.onExit();
    MessageManager.event(EventEnum.CHANGE_SYS_BTN_STATE, GameEnum.ID_BOSS, true);
  }
}

/**
 * Shared by the kinds above. `killNum` is not among these values; `MaterialCopy` resets it itself.
 */
function resetFight() {
  const { copy } = Global.model;
  copy.isOpenFight = false;
  copy.expViewState = copy.callNum = copy.explevelItemNum = 0;
}
