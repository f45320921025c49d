/*
 * Shows the ranking by the day's share. Opening sends the request, and the event's handler turns
 * the model's records into entries for the rank list.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { UIBase } from '../../../ui/UIBase';
import type { FamilyShareRankVo } from '../FamilyModel';
import { FamilySharedRankUI } from './FamilySharedRankUI';

/**
 * The order of `texts` follows the columns of the layout: name, then share.
 */
const entryOf = ({ index, RankInfo: { name, counter } }: FamilyShareRankVo) => ({
  place: index,
  texts: [name, counter],
});

export class FamilyShareRankMediator extends UIBase<InstanceType<typeof FamilySharedRankUI>> {
  override get mdrName() {
    return 'FamilyShareRankMediator';
  }

  protected override initMdr() {
    this._view = new FamilySharedRankUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_SHARE_RANK, () => {
      const { familyShareList = [], myFamilyShareRank: own } = Global.model.family;
      // A missing list shows as empty, and `own` stays undefined while the player has no rank.
      this._view.list.show({ entries: familyShareList.map(entryOf), own: own && entryOf(own) });
    });
  }

  protected override opened() {
    this.inquire(() => Global.model.familyProxy.send911());
  }
}
