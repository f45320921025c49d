import type { SC332_UseRandomItemResult } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { AwardBaseMediator } from '../../ui/award/AwardBaseMediator';
import { Turns } from '../../ui/Turns';

const TEXT_OPENED = 3472;

/** Shows what has come out of random boxes. In a fight they open by themselves, and nobody has asked to see it there. */
export class ItemUseAwardModule extends AwardBaseMediator<SC332_UseRandomItemResult> {
  override show(result: SC332_UseRandomItemResult) {
    if (Global.model.props.getPropVoByID(result.itemId)) Turns.answer(this, () => super.show(result));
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
