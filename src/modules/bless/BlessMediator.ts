/*
 * Shows two altars, one for money and one for experience, each with its yield, its price and the
 * blessings left today. A click leads through the price to a request by blessProxy and changes
 * nothing here. The server's answer alters the model, and BLESS_INFO then has refresh draw both
 * altars from the rows that are left.
 */
import type { SC2861_BlessOnce } from '#proto/bless';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { MoneyType } from '../../core/helpers/goods';
import { playRiseTxtAnimation } from '../../ui/effects/playRiseTxtAnimation';
import { fontSize } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import type { AltarUI } from './BlessUI';
import { BlessUI } from './BlessUI';
import { type BlessVo, TIP_BLESS } from './tables';

/** Gold buys money or experience, a few times a day and dearer each time. Its pictures need no atlas. */
export class BlessMediator extends UIBase<InstanceType<typeof BlessUI>> {
  override get mdrName() {
    return 'BlessMediator';
  }

  protected override initMdr() {
    const { money, exp } = (this._view = new BlessUI());
    money.img_banner.skin = 'bigImage/Bless/money.jpg';
    money.lb_note.text = '心诚则灵，有机会获得数倍铜钱';
    const { blessProxy } = Global.model;
    money.btn_bless.on('click', this, () => money.price.spend(TIP_BLESS, () => blessProxy.blessMoney()));
    exp.img_banner.skin = 'bigImage/Bless/exp.jpg';
    exp.lb_note.text = '等级越高，所得经验越多';
    exp.btn_bless.on('click', this, () => exp.price.spend(TIP_BLESS, () => blessProxy.blessExp()));
  }

  protected override registerN() {
    this.subscribe(EventEnum.BLESS_INFO, this.refresh);
    // The yield of experience depends on the player's level, so a change in him redraws it.
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.refresh);
    this.subscribe(EventEnum.MONEY_BLESSED, this.showLuck);
  }

  protected override opened() {
    // What the model holds already is drawn at once; the answers to getInfo draw it again.
    this.refresh();
    Global.model.blessProxy.getInfo();
  }

  private refresh() {
    const { bless, user } = Global.model;
    this.draw(this._view.money, bless.moneyLeft, ({ amount }) => `铜钱 +${amountText(amount)}`);
    this.draw(this._view.exp, bless.expLeft, (row) => `经验 +${amountText(row.expAt(user.lv))}`);
  }

  private draw(
    altar: InstanceType<typeof AltarUI>,
    left: readonly BlessVo[],
    words: (row: BlessVo) => string,
  ) {
    // The rows left begin with the next blessing. An empty list means that the day's are used up,
    // or that the server has not told yet.
    const next = left.at(0);
    altar.lb_yield.text = next ? words(next) : '今日福缘已满';
    altar.lb_left.text = `今日剩余次数：${left.length}`;
    altar.price.show(MoneyType.GOLD, next?.cost ?? 0);
    // Hidden for a free blessing and also when none is left.
    altar.price.visible = !!next?.cost;
    altar.btn_bless.disabled = !next;
    // A free row has cost 0, while a missing row gives undefined. The strict comparison keeps a
    // used-up altar from being called free or getting a red dot.
    altar.btn_bless.label = next?.cost === 0 ? '免费祈福' : '祈 福';
    UIHelper.showBtnRedPoint(altar.btn_bless, next?.cost === 0);
  }

  private showLuck({ beiShu }: SC2861_BlessOnce) {
    // A factor of 1 is the plain yield and passes without a word.
    if (beiShu > 1)
      playRiseTxtAnimation(this._view.money.lb_yield, `${beiShu} 倍！`, { fontSize: fontSize.huge });
  }
}
