import type { SC332_UseRandomItemResult } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { timer } from '../../kit/time/Timer';
import { AwardBaseMediator } from '../../ui/award/AwardBaseMediator';
import { Turns } from '../../ui/Turns';

const TEXT_OPENED = 3472;

/** Shows what has come out of the random boxes that he opens. */
export class ItemUseAwardModule extends AwardBaseMediator<SC332_UseRandomItemResult> {
  /** He may have opened boxes of several kinds: each is told when the one before has closed. */
  private readonly _next: SC332_UseRandomItemResult[] = [];

  override show(result: SC332_UseRandomItemResult) {
    if (!Global.model.props.getPropVoByID(result.itemId) || Turns.isBehindWindow) return;
    this._next.push(result);
    if (!this.isShow) this.open();
  }

  private open() {
    Turns.answer(this, () => this._next.length && super.show(this._next.shift()!), true);
  }

  protected override closeHandler() {
    super.closeHandler();
    if (this._next.length) timer.callLater(this, this.open);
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
