/*
 * Shows the limited-time gifts and a countdown to the end of the sale. `opened` clears the page
 * and asks the server; the reply's event then fills the list and starts the clock. Table rows
 * become cells through `goodOf`, and their buy button leads to `offer`, which checks the noble
 * level first. The window closes itself when the time is up.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { countDown } from '../../ui/widgets/CountDown';
import { type Good, GoodsCell, goodsCellSize } from '../../ui/widgets/GoodsCell';
import type { TimeLimitGiftShopVo } from './tables';
import { LIMITGIFT, SHOP_LIMITGIFT } from './terms';

const TIP_NOBLE_LEVEL = 601;
const { width } = pageSize;
const line = { y: 204, height: 40, valign: 'middle' } as const;

const LimitGiftUI = view(
  'ui.modules.LimitGift.LimitGiftUI',
  box(pageSize, [
    image({ skin: 'bigImage/LimitGift/head.png', width, height: 200 }),
    image({ skin: 'Common/row.png', y: line.y, width, height: line.height }),
    label({
      name: 'lb_text1',
      ...text.body,
      ...line,
      x: gap.edge,
      text: '活动期间，满足条件即可购买超值礼包',
    }),
    label({ ...text.caption, ...line, x: 760, text: '剩余时间：' }),
    countDown({ name: 'lb_time', format: 'words', ...line, x: 859 }),
    list({
      name: 'list_content',
      cell: GoodsCell,
      x: 28,
      y: 256,
      width: width - 56,
      height: goodsCellSize.height,
      repeatX: 5,
      spaceX: gap.edge,
      spaceY: gap.item,
    }),
    label({
      name: 'lb_text2',
      ...text.hint,
      width,
      bottom: gap.item,
      align: 'center',
      text: '提升贵宾等级可购买更超值的礼包',
    }),
  ]),
);

/**
 * A row that checks the noble level asks for it first: with `checkLv` 5 and a player at 3, a
 * prompt appears that leads to the top-up page on yes. Any other row, or a sufficient level, opens
 * the purchase tip.
 */
function offer({ id, itemid, checkmagic, checkLv }: TimeLimitGiftShopVo) {
  const { tips, user, assist } = Global.model;
  if (checkmagic === 'checkNobleLevel' && Number(checkLv) > user.data.nobleLv)
    return tips.showTip(TIP_NOBLE_LEVEL, (yes) => yes && assist.toLink(GameEnum.LINK_ID_TOP_UP), checkLv);
  void tips.propsTip(itemid, id, SHOP_LIMITGIFT, 1);
}

/**
 * A `personNum` of 0 means no limit. With 5 allowed and 2 bought, 3 are left; a gift without a
 * record counts as not bought. Only an explicit 0 in `useful` marks a gift as needless, not a
 * missing entry.
 */
function goodOf(row: TimeLimitGiftShopVo): Good {
  const { buyTimeList, useful } = Global.model.limitGift;
  const { personNum: most } = row;
  return {
    name: row.name,
    rewards: ['e_AddItem', `${row.itemid},${row.count}`],
    cost: { currency: row.moneyType, price: row.price, oldPrice: row.oldprice, buy: () => offer(row) },
    discount: Number(row.discount),
    limit: most ? { most, left: most - (buyTimeList[row.id]?.value ?? 0) } : undefined,
    isNeedless: useful[row.id] === 0,
  };
}

/** The goods on sale, and the time that is left. */
export class LimitGiftMediator extends UIBase<InstanceType<typeof LimitGiftUI>> {
  override get mdrName() {
    return 'LimitGiftMediator';
  }

  protected override initMdr() {
    this._view = new LimitGiftUI();
  }

  /**
   * Each event redraws only what it can change: the info both goods and clock, a purchase result
   * the goods alone.
   */
  protected override registerN() {
    this.subscribe(EventEnum.LIMITGIFT_INFO, this.showGift);
    this.subscribe(EventEnum.LIMITGIFT_RESULT, this.showGoods);
    // The server has told the end anew.
    this.subscribe(EventEnum.SYS_OPEN_NO_PLAY, this.count);
  }

  protected override opened() {
    // Stops the clock of an earlier opening, which could otherwise run out and hide the window
    // before the reply arrives.
    this._view.lb_time.stop();
    this._view.list_content.array = [];
    this.inquire(() => Global.model.limitGiftProxy.getinfo());
  }

  private showGift() {
    this.showGoods();
    this.count();
  }

  private count() {
    this._view.lb_time.until(Global.model.limitGift.TimeLimit, () => UIManager.hide(LIMITGIFT));
  }

  private showGoods() {
    this._view.list_content.array = Global.model.limitGift.goods.map(goodOf);
  }
}
