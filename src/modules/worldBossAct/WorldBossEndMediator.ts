import { Global } from '../../core/Global';
import { VictoryWindow } from '../../ui/copy/VictoryWindow';

/** The fight with the world boss is over: the player's place, and what it brings. */
export class WorldBossEndMediator extends VictoryWindow {
  override get mdrName() {
    return 'WorldBossEndMediator';
  }

  protected fill() {
    const { myInfo, outcome, reward } = Global.model.worldBossAct;
    this._view.lb_text.text = myInfo?.rank
      ? `${outcome} · 你的伤害排在第${myInfo.rank}名`
      : `${outcome} · 你未曾出手，没有奖励`;
    this._view.list_award.showItems(reward);
  }

  protected override leave() {
    Global.model.copyProxy.reviveOrLeave();
  }
}
