import type { SC332_UseRandomItemResult } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { timer } from '../../kit/time/Timer';
import { AwardBaseMediator } from '../../ui/award/AwardBaseMediator';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';

const TEXT_OPENED = 3472;

/** Shows what has come out of the random boxes that he opens. */
export class ItemUseAwardModule extends AwardBaseMediator<SC332_UseRandomItemResult> {
  /** One press in the bag may open boxes of several kinds: each is told when the one before has closed. */
  private readonly _next: SC332_UseRandomItemResult[] = [];

  override show(result: SC332_UseRandomItemResult) {
    if (!Global.model.props.getPropVoByID(result.itemId) || Turns.isBehindWindow) return;
    if (this.isShow) this._next.push(result);
    else this.open(result);
  }

  private open(result: SC332_UseRandomItemResult) {
    const tell = () => super.show(result);
    if (UIManager.mainParts.isCovered) Turns.answer(this, tell, true);
    // He hunts on there, and has read what he gains.
    else Turns.news(this, tell);
  }

  protected override closeHandler() {
    super.closeHandler();
    const next = this._next.shift();
    if (next) timer.callLater(this, this.open, [next]);
  }

  protected override updateDesc({ itemId, count }: SC332_UseRandomItemResult) {
    this._view.htm_award.html = Lang.get(
      TEXT_OPENED,
      count,
      Global.model.props.getPropVoByID(itemId)!.colorName,
    );
  }

  protected override getAward({ showRewardList }: SC332_UseRandomItemResult) {
    return showRewardList.map(({ key, value }) => itemInfo(key, value));
  }
}
