/*
 * Runs the page of mounts on top of HorsePage, which keeps the selection and calls the methods
 * here for what differs. Requests go out through the horse proxy, and the answers come back as
 * events that redraw the page from the model. Promotion adds a loop: the repeating raise calls
 * tiSheng, and setUpdate reports each answer back to it, so that automatic promotion can go on or
 * end. The mount promoted last is remembered, so that an answer is animated on the mount it
 * belongs to.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { playRiseTxtAnimation } from '../../ui/effects/playRiseTxtAnimation';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { color, fontSize, text } from '../../ui/theme';
import { UIManager } from '../../ui/UIManager';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { attributeLines } from '../../ui/widgets/attributeLines';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { HorsePage } from './HorsePage';
import { HorseUI } from './HorseUI';
import type { HorseVo } from './HorseVo';
import { HORSE_SUIT } from './terms';

const TEXT_MULTIPLE = 3804;
/** Milliseconds from an answer to the next automatic promotion. */
const AUTO_PAUSE = 250;

export class HorseMediator extends HorsePage<InstanceType<typeof HorseUI>, HorseVo> {
  private _raise!: RepeatingRaise;
  private _bar!: UIProgressBar;
  /** Whose promotion was asked for last. */
  private _promoted: HorseVo | undefined;

  /**
   * Called by the base class while it sets up. The bar and the raise are made here because drawing
   * and selecting rely on them.
   */
  protected makeView() {
    const ui = new HorseUI();
    this._bar = new UIProgressBar(ui.box_blood);
    // The raise learns from tiSheng's result whether a request went out.
    const raise = (this._raise = ui.promotion.repeating(() => this.tiSheng()));
    raise.repeatsWhenHeld = false;
    raise.pause = AUTO_PAUSE;
    // Fires when repeating starts or ends, so the button's words follow the raise even if it
    // wasn't the button that stopped it.
    raise.onRepeat = (isOn) => (ui.autoTiShengBtn.label = isOn ? '取消自动' : '自动提升');
    ui.autoTiShengBtn.on('click', this, () => (raise.isRepeating ? raise.stop() : raise.start()));
    ui.horseSuitBtn.on('click', this, () => UIManager.show(HORSE_SUIT));
    return ui;
  }

  protected override registerN() {
    this.subscribe(EventEnum.HORSE_INFO, this.setCurSelect);
    this.subscribe(EventEnum.HORSE_UP, this.setUpdate);
    this.subscribe(EventEnum.HORSE_SUIT_INFO, this.upPanel);
  }

  /**
   * The page first shows what the model already knows; the two requests then bring fresh data,
   * which arrives through the subscribed events.
   */
  protected override opened(params: unknown) {
    super.opened(params);
    Global.model.horseProxy.send_1174();
    Global.model.horseProxy.send_1178();
  }

  override hide() {
    // The suit window closes with this page, but not while the page is merely being filled anew.
    if (!isFilledAnew()) UIManager.hide(HORSE_SUIT);
    super.hide();
  }

  protected entries() {
    return Global.model.horse.sortHorseList;
  }

  protected looksOf(horse: HorseVo) {
    return horse.baseData;
  }

  protected skillsOf(horse: HorseVo) {
    // A mount without skills gives an empty list. For a skill, costValue names a level row of the
    // same mount, and that row's grade goes into the unlock text.
    return (horse.horseSkill?.values ?? []).map(({ skillID, isActivite, costValue }) => ({
      skillId: skillID,
      isActive: isActivite,
      lockText: `${horse.getDataById(Number(costValue))?.grade}阶解锁`,
    }));
  }

  protected onActivite(horse: HorseVo) {
    // Activation sends the id of the level row, while use and promotion send the mount's type.
    Global.model.horseProxy.send_1171(horse.curId);
  }

  protected onUse(horse: HorseVo) {
    Global.model.horseProxy.send_1172(horse.horseId);
  }

  protected override selectHandler(horse: HorseVo) {
    // Must come before the selection changes: tiSheng promotes whatever is selected, so a raise
    // still running would go on to spend on the new mount.
    this._raise.stop();
    super.selectHandler(horse);
  }

  protected onUpDateInfo(horse: HorseVo) {
    const ui = this._view;
    const { baseData: row, isActivity, limit } = horse;
    this.showAttributes(horse);
    ui.shengjiSp.visible = isActivity;
    ui.lb_locked.visible = !isActivity;
    ui.lb_full.visible = isActivity && limit;
    // What follows describes progress, which an inactive mount doesn't have; shengjiSp is already
    // hidden by then.
    if (!isActivity) return;
    ui.jieNum.value = row.grade;
    ui.stars.show(row.star);
    // A last row may ask for nothing: its bar is full all the same.
    const total = Math.max(row.totalValue, 1);
    // At the limit the bar gets total out of total. Otherwise a progress of 30 with a totalValue
    // of 120 fills a quarter.
    this._bar.changeValue(limit ? total : horse.curProgress, total);
    ui.btnSp.visible = !limit;
    this.showCost(ui.promotion, horse);
  }

  private showAttributes({ baseData: row, nextAttPoor, isActivity, limit }: HorseVo) {
    const { attributes: table } = this._view;
    const attributes = [...row.propertys, ...row.propertys2];
    // An inactive mount shows its plain attributes, without a column of gains.
    if (!isActivity) return table.showOnly(attributes);
    const gains = limit ? [] : nextAttPoor;
    // Gains are matched to lines by index, so nextAttPoor has to keep the order of the attribute
    // lines. At the limit there are none, and each line gets an empty text.
    const lines = attributeLines(attributes).map((line, i) => ({ ...line, next: gains[i] ?? '' }));
    table.showLines(lines, limit);
  }

  private tiSheng(): boolean {
    const horse = this.selected;
    // False means that nothing was sent: no mount is selected, it isn't active, or it is at its
    // limit.
    if (!horse?.isActivity || horse.limit) return false;
    this._promoted = horse;
    Global.model.horseProxy.send_1173(horse.horseId);
    return true;
  }

  private setUpdate(gain: number, starChange: number, gradeChange: number) {
    // Comes first, so that the selection and the list are up to date before the checks below read
    // them.
    this.setCurSelect();
    const horse = this.selected;
    // True is passed on a new grade, without a selection or at the limit; false after an ordinary
    // step.
    this._raise.answered(!!gradeChange || !horse || horse.limit);
    // The player may have chosen another mount while the answer was on its way. The raise has been
    // told by now, but the effects would appear on the wrong mount.
    if (!horse || horse !== this._promoted) return;
    const { stars, promotion } = this._view;
    if (starChange) stars.kindle(horse.baseData.star, { from: promotion.button, isNewGrade: !!gradeChange });
    // The gain is measured against the first value of probabilityArr. If that is 10, a gain of 20
    // gives 2 and adds the multiple's text, while a gain of 10 gives 1 and shows just +10.
    if (gain) this.showGain(gain, gain / Number(horse.baseData.probabilityArr[0][0]));
  }

  private showGain(gain: number, multiple: number) {
    const words = multiple > 1 ? `${Lang.get(TEXT_MULTIPLE, multiple)} +${gain}` : `+${gain}`;
    const options = { duration: 2, fontSize: fontSize.heading };
    const { stroke, strokeColor } = text.overlay;
    // The colours are set on the text that the animation returns, since the options carry just its
    // duration and size.
    Object.assign(playRiseTxtAnimation(this._view.box_blood, words, options), {
      color: color.enough,
      stroke,
      strokeColor,
    });
  }

  private upPanel() {
    this._view.dec.html = Global.model.horse.suitEffects;
  }
}
