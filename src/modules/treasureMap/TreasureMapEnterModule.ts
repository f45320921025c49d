/*
 * Runs the window that hands out the day's free map and sells both kinds. Opening fills the two
 * cards from the settings, locks the buttons and asks the server for today's state; the proxy
 * stores the answer and raises TREASURE_MAP_ENTER, on which refresh unlocks them and turns the
 * first from taking into buying. A free map received, or one of the two maps bought, closes the
 * window and unrolls that map.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { currencyOf } from '../../ui/widgets/currency';
import { rules, TreasureMapEnterUI } from './TreasureMapEnterUI';

const TEXT_FREE = 3513;
const COMMON = 0;
const ADVANCED = 1;

/** The kind and the amount of a map's price. */
const priceOf = (map: number) =>
  Global.model.treasureMap.getConfig(map === COMMON ? 'commonConsume' : 'advancedConsume').split(';');

/** Where the day's free map is taken, and others are bought. */
export class TreasureMapEnterModule extends UIBase<InstanceType<typeof TreasureMapEnterUI>> {
  protected override initMdr() {
    const ui = (this._view = new TreasureMapEnterUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_1.on('click', this, takeCommon);
    ui.btn_2.on('click', this, () => buy(ADVANCED));
  }

  protected override registerN() {
    this.mobileScaleShow(this._view);
    this.subscribe(EventEnum.TREASURE_MAP_ENTER, this.refresh);
    this.subscribe(EventEnum.GET_TREASURE_MAP, this.unroll);
    this.subscribe(EventEnum.BUY_GOODS, this.bought);
  }

  protected override opened() {
    const { props, treasureMap, treasureMapProxy } = Global.model;
    const ui = this._view;
    this.showRules();
    const [freeId, freeCount] = treasureMap.getConfig('freeCount').split(',');
    // Locked until the answer is in: before it haveGetFree may be undefined, which takeCommon
    // would treat as not yet taken.
    ui.btn_1.disabled = ui.btn_2.disabled = true;
    ui.box_prop1.show(treasureMap.treasureMapItemId[COMMON], 1);
    ui.box_prop2.show(treasureMap.treasureMapItemId[ADVANCED], 1);
    ui.lb_free.html = Lang.get(TEXT_FREE, freeCount, props.getPropVoByID(freeId)?.name ?? '');
    // The index doubles as the kind of map: 0 reads commonConsume for consume1, 1 reads
    // advancedConsume for consume2.
    [ui.consume1, ui.consume2].forEach((line, map) => {
      const [kind, amount] = priceOf(map);
      line.show(kind, Number(amount));
    });
    this.inquire(() => treasureMapProxy.treasureMapNpcEnterInit());
  }

  private showRules() {
    // Extra digs add to the limit: with 10 allowed, 10 used and 1 extra, 10 - 10 + 1 leaves 1.
    const left = Global.model.treasureMap.getRemindCount();
    const digs = left > 0 ? `◆ 今日还可挖宝${left}次` : '◆ 今日挖宝次数已用完，藏宝图可留待明日';
    this._view.lb_desc.text = [...rules, digs].join('\n');
  }

  /** Also on a new day. */
  private refresh() {
    const ui = this._view;
    this.showRules();
    const isTaken = !!Global.model.treasureMap.haveGetFree;
    ui.btn_1.disabled = ui.btn_2.disabled = false;
    ui.btn_1.label = isTaken ? '购 买' : '免费领取';
    ui.lb_free.visible = !isTaken;
    ui.consume1.visible = isTaken;
  }

  /**
   * A purchase of an item outside the itemId setting leaves the window open.
   */
  private bought(itemId: string) {
    if (Global.model.treasureMap.treasureMapItemId.includes(itemId)) this.unroll(itemId);
  }

  private unroll(itemId: string) {
    this.hide();
    Global.model.treasureMap.unroll(itemId);
  }
}

/**
 * Decides at the press, not when the button was labelled, whether to take or to buy. A free map is
 * requested only if the bag check accepts one common map.
 */
function takeCommon() {
  const { props, treasureMap, treasureMapProxy } = Global.model;
  if (treasureMap.haveGetFree) buy(COMMON);
  else if (props.checkBagCellNum([itemInfo(treasureMap.treasureMapItemId[COMMON])]))
    treasureMapProxy.getTreasureMapFree();
}

function buy(map: number) {
  const { tips, treasureMap } = Global.model;
  const [kind, amount] = priceOf(map);
  if (currencyOf(kind).check(Number(amount))) tips.showFastBuy(treasureMap.treasureMapItemId[map]);
}
