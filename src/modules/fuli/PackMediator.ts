/*
 * Shows the packs of one period and sells them. `opened` picks the packs and draws them with the
 * counts known so far, then asks the server; the answer comes back as `FULI_PACK_INFO` and leads
 * to `refresh`. The packs are shared with the model, so `refresh` finds the new counts in them
 * without fetching the list again.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { UIBase } from '../../ui/UIBase';
import type { Good } from '../../ui/widgets/GoodsCell';
import type { Pack } from './FuliModel';
import { PackUI } from './PackUI';
import type { PackVo } from './tables';
import { TIP_BUY_PACK } from './terms';

type Period = 'day' | 'week';

/** The packs of the day, or of the week. What sells out keeps its place until the tab is chosen again. */
export class PackMediator extends UIBase<InstanceType<typeof PackUI>, Period> {
  /**
   * Sorted once, when the page opens. Fetching it anew in `refresh` would move a pack to the end
   * as soon as it sold out.
   */
  private _packs: Pack[] = [];

  override get mdrName() {
    return 'PackMediator';
  }

  protected override initMdr() {
    this._view = new PackUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.FULI_PACK_INFO, this.refresh);
  }

  protected override opened(period: Period) {
    const ui = this._view;
    const { fuli, fuliProxy } = Global.model;
    this._packs = period === 'week' ? fuli.everyWeekArr : fuli.everyDayArr;
    ui.img_banner.skin = `bigImage/Fuli/${period}.jpg`;
    ui.lb_reset.text = period === 'week' ? '每周重置限购次数' : '每日重置限购次数';
    ui.purse.showHeld(MoneyType.GOLD);
    this.refresh();
    fuliProxy.getPackInfo();
  }

  private get period(): Period {
    return this._params ?? 'day';
  }

  private buy({ id, name, price }: Pick<PackVo, 'id' | 'name' | 'price'>) {
    // Settled before the question is asked, so a change of tab in the meantime can't turn a daily
    // purchase into a weekly one.
    const isWeekly = this.period === 'week';
    const buy = () => Global.model.fuliProxy.buyPack(id, isWeekly);
    // A price of 0 is a gift and is fetched without a question.
    if (price) Global.model.tips.showTip(TIP_BUY_PACK, (yes) => yes && buy(), price, name);
    else buy();
  }

  private refresh() {
    const { period } = this;
    // With `buyNum` 5 and `overBuyNum` 2, `left` is 3.
    this._view.list_pack.array = this._packs.map(
      ({
        row: { id, name, price, oldPrice, buyNum, rewardMagic, rewardParam },
        overBuyNum,
        isNeedless,
      }): Good => ({
        name,
        rewards: [rewardMagic, rewardParam],
        cost: {
          currency: MoneyType.GOLD,
          price,
          oldPrice,
          buy: () => this.buy({ id, name, price }),
        },
        limit: { period, most: buyNum, left: buyNum - overBuyNum },
        isNeedless,
      }),
    );
  }
}
