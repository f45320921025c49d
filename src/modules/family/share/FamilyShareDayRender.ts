/*
 * Shows one reward of the day's share value with its threshold, its goods, and either a claim
 * button or the mark of a claimed reward.
 */
import { RewardStatusEnum } from '#proto/base';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { TbFamilyShare } from '../tables';
import { FamilySharedEveryDayRenderUI } from './FamilySharedEveryDayRenderUI';

const TEXT_THRESHOLD = 3874;

export class FamilyShareDayRender extends FamilySharedEveryDayRenderUI {
  private _row: TbFamilyShare | undefined;

  constructor() {
    super();
    // Attached once, this reads `_row` at the moment of the click, so a reused cell claims the
    // reward it currently shows.
    this.rewardBtn.on('click', this, () => this._row && Global.model.familyProxy.send912(this._row.id));
  }

  set dataSource(row: TbFamilyShare | undefined) {
    this._row = row;
    if (!row) return;
    const state = row.rewardState(Global.model.family.curfamilyShareValue);
    this.des.text = Lang.get(TEXT_THRESHOLD, row.shareValue);
    this.list_item.show(row.rewardMagicArr, row.rewardParArr);
    this.hasImg.visible = state === RewardStatusEnum.RECEIVE;
    this.rewardBtn.visible = !this.hasImg.visible;
    // With a threshold of 50, a share value of 40 leaves the button disabled.
    this.rewardBtn.disabled = state === RewardStatusEnum.UNDERWAY;
  }
}
