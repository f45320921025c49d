/*
 * Fills the result window from the world boss model, and leaves by way of the copy proxy.
 */
import { Global } from '../../core/Global';
import { resultLooks } from '../../ui/copy/resultFrame';
import { VictoryWindow } from '../../ui/copy/VictoryWindow';
import { End, endWords } from './terms';

/** The fight with the world boss is over: the player's place, and what it brings. */
export class WorldBossEndMediator extends VictoryWindow {
  override get mdrName() {
    return 'WorldBossEndMediator';
  }

  protected fill() {
    const { end, myInfo, reward } = Global.model.worldBossAct;
    // Any end but `FLED` gets the look of a victory, just as `endWords` treats it.
    const look = resultLooks[end === End.FLED ? 'lost' : 'won'];
    this._view.img_bg.skin = look.ground;
    this._view.img_title.skin = look.title;
    // No entry and rank 0 both count as not having taken part, and `reward` is empty for both.
    this._view.lb_text.text = myInfo?.rank
      ? `${endWords(end)} · 你的伤害排在第${myInfo.rank}名`
      : `${endWords(end)} · 你未曾出手，没有奖励`;
    this._view.list_award.showItems(reward);
  }

  protected override leave() {
    Global.model.copyProxy.reviveOrLeave();
  }
}
