import { itemInfo } from '../../core/helpers/itemInfo';
import { AwardBaseMediator } from '../../ui/award/AwardBaseMediator';

/** Shows one of each of a list of templates, as a draw brings them. */
export class ItemGetAwardModule extends AwardBaseMediator<readonly string[]> {
  protected override updateDesc() {
    this._view.htm_award.visible = false;
  }

  protected override getAward(ids: readonly string[]) {
    return ids.map((id) => itemInfo(id));
  }
}
