/*
 * Shows one price tier and starts its payment. The tier's price leads through
 * `DailyChargeModel.ChargeObj` to a row of the top-up table, so that map has to be filled before a
 * cell gets its data.
 */
import { TEXT_CURRENCY } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { doPay } from '../../../core/helpers/shortcuts';
import { Lang } from '../../../core/Lang';
import { single } from '../../../core/single';
import type { SubState } from '../../../ui/activity/claims';
import { DailyChargeModel } from './DailyChargeModel';
import { FirstRechargeBtnUI } from './layouts';

const TEXT_WORTH = 3578;
const BEST_TIER = 'kfhd19_4';

/**
 * Gives 0 when the map is still empty or lacks the price.
 */
const topUpIndex = (tier: SubState) =>
  single(DailyChargeModel).ChargeObj?.[Number(tier.subData.completeConditionPar)] ?? 0;

/** A price tier of the first top-up. */
export class FirstChargeBtnRender extends FirstRechargeBtnUI {
  paid: (() => void) | undefined;
  private _tier: SubState | undefined;

  constructor() {
    super();
    this.btn_recharge.on('click', this, this.pay);
  }

  get dataSource(): SubState | undefined {
    return this._tier;
  }
  /**
   * A tier without a row hides the cell but is still kept as its data.
   */
  set dataSource(tier: SubState | undefined) {
    this._tier = tier;
    const row = tier && Global.model.user.topUpVo[topUpIndex(tier)];
    this.visible = !!row;
    if (!tier || !row) return;
    this.btn_recharge.label = `${row.id}${Lang.get(TEXT_CURRENCY)}`;
    // Diamonds times rate: 60 at rate 10 shows 600.
    this.htm_text.html = Lang.get(TEXT_WORTH, row.diamondNum * row.rate);
    this.img_text.visible = tier.subid === BEST_TIER;
  }

  private pay() {
    const { _tier: tier } = this;
    if (!tier || !Global.model.props.checkBagCellNum(tier.subData.awardPars.length)) return;
    doPay(topUpIndex(tier));
    // Called as soon as `doPay` returns, without waiting for an outcome.
    this.paid?.();
  }
}
