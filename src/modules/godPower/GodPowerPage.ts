/*
 * Carries the parts shared by the god power pages. initMdr builds the view and the podium,
 * registerN ties the podium to its events, and opened empties it and asks for the ranking that
 * refills it. Subclasses call showLevel with the level to present. initMdr has to run before
 * registerN, which already needs the podium.
 */
import { RankingTypeEnum } from '#proto/base';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { Lang } from '../../core/Lang';
import { powerOf } from '../../core/tables/derived';
import { AppModule } from '../../ui/AppModule';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { GodPowerTipMediator } from './GodPowerTipMediator';
import { GodPowerUI, PANEL, titleSize } from './GodPowerUI';
import { Podium } from './Podium';

const TEXT_DEDUCTION = 3106;
const TEXT_BONUS = 3268;

/** What the own page and another player's have in common: the podium, and what a level gives. */
export abstract class GodPowerPage extends UIBase<InstanceType<typeof GodPowerUI>> {
  /**
   * Refilled when RANK_INFO arrives and dressed when VIEW_PLAYER_INFO does.
   */
  private _podium!: Podium;

  protected override initMdr() {
    const ui = (this._view = new GodPowerUI());
    this._podium = new Podium(ui.box_podium);
    ui.lb_wei.on('click', this, () => AppModule.getInstance().showView(GodPowerTipMediator));
  }

  protected override registerN() {
    this.subscribe(EventEnum.RANK_INFO, this._podium.refill, this._podium);
    this.subscribe(EventEnum.VIEW_PLAYER_INFO, this._podium.dress, this._podium);
  }

  protected override opened() {
    // Cleared before asking, so that no earlier ranking stands there until the reply.
    this._podium.clear();
    Global.model.rankProxy.sendPeakRankInfo(RankingTypeEnum.SHENWEI);
  }

  /**
   * Level 0 means no title yet, and the top level has no next one. In between, the current and the
   * next title stand side by side with an arrow.
   */
  protected showLevel(level: number) {
    const { godPower } = Global.model;
    const ui = this._view;
    const row = godPower.getVoByLv(level);
    if (!row) return;
    const top = godPower.getMaxLv();
    // The buff's value is a fraction in text form: "0.05" becomes 5%.
    const bonusAt = (lv: number) => `${NumberUtils.cut(Number(godPower.getBuffValue(lv)) * 100)}%`;
    // Who has none yet reads what the first level brings.
    ui.lb_buff.text = `${Lang.get(TEXT_BONUS)} ${level ? bonusAt(level) : `${bonusAt(1)}（进阶后）`}`;
    // deductValue is in hundredths of a percent, so 500 reads as 5%. A row without it leaves the
    // line empty.
    ui.lb_time.text = row.deductValue ? Lang.get(TEXT_DEDUCTION, `${row.deductValue / 100}%`) : '';
    ui.box_power.value = powerOf(row.propertys);
    ui.img_now.skin = godPower.getTitleByLv(level);
    ui.img_next.skin = level < top ? godPower.getTitleByLv(level + 1) : '';
    ui.img_arrow.visible = level < top;
    // With no next title beside it, the current one moves to the middle of the panel.
    ui.img_now.x = level < top ? gap.wide : (PANEL - titleSize.width) / 2;
    ui.lb_nonactivated.visible = level === 0;
    ui.img_full_lv.visible = level >= top;
    // At the top there is nothing to compare with, so the attributes stand alone.
    if (level >= top) ui.attributes.showOnly(row.propertys);
    else ui.attributes.show(row.propertys, godPower.getVoByLv(level + 1)?.propertys);
  }
}
