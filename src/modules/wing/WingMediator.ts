/*
 * Runs the page of the player's own wing on top of the shared `WingPage`. Requests go out through
 * `wingProxy`, and the events that follow redraw the page from `_cur`. Worn and previewed grade
 * are separate: browsing changes only the selection in `_cur`, until the player puts the look on.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { readItemPair } from '../../core/helpers/goods';
import { SetType } from '../../core/SetType';
import { AppModule } from '../../ui/AppModule';
import { UIHelper } from '../../ui/UIHelper';
import { checkCost } from '../../ui/widgets/currency';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { WingDrugsItemMediator } from './pills/WingDrugsItemMediator';
import { STARS } from './tables';
import { WingPage } from './WingPage';

const GRADE_EFFECT = 1;

/** The player's own wing: he raises it, browses its looks and wears one. */
export class WingMediator extends WingPage {
  /**
   * Taken once and kept, so the page relies on the model updating this same object in place.
   */
  private readonly _cur = Global.model.wing.role1Winginfo;
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'WingMediator';
  }

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    // `rise` answers whether a request went out; `advanced` later reports the result to the same
    // helper.
    this._raise = ui.cost.repeating((goesOn) => this.rise(goesOn));
    ui.btn_arter.on('click', this, () => this.preview(-1));
    ui.btn_front.on('click', this, () => this.preview(1));
    ui.btn_equip.on('click', this, this.switchLook);
    ui.btn_danyao.on('click', this, this.onDanyao);
  }

  protected override registerN() {
    this.subscribe(EventEnum.WING_UPDATE, this.informed);
    this.subscribe(EventEnum.WING_ADD, this.advanced);
    this.subscribe(EventEnum.WING_PUT, this.putOn);
    this.subscribe(EventEnum.WING_UNLOAD, this.onUpDateInfo);
    this.subscribe(EventEnum.WING_EATDAN, this.onUpDateInfo);
    this.subscribe(EventEnum.EQUIP_CHANGE, this.onUpDateInfo);
    // A change in the bag touches only costs and red points, so the figure is not redrawn.
    this.subscribe(EventEnum.BAG_CHANGE, this.upItem);
  }

  protected override opened() {
    // Draws what is known first; the answer to the request brings the rest.
    this.informed();
    Global.model.wingProxy.sendWingInfo();
  }

  private informed() {
    this.onUpDateInfo();
    this._view.stars.show(this._cur.curstar);
  }

  /** A held button pauses at each new grade. */
  private advanced() {
    const { curstar, nextData } = this._cur;
    const { stars, cost } = this._view;
    this.onUpDateInfo();
    stars.kindle(curstar, { from: cost.button });
    // True when the star is back at 0 or no further step exists. At star 4 with a next step it is
    // false, and a held button may go on.
    this._raise.answered(!curstar || !nextData);
  }

  private putOn() {
    this.onUpDateInfo();
    UIHelper.showEffectStar(this._view.stars, GRADE_EFFECT);
  }

  private onUpDateInfo() {
    const { _view: ui, _cur: cur } = this;
    // Without a base row the player has no wing yet, so its controls and grade stay hidden.
    ui.box_own.visible = ui.box_jie.visible = !!cur.baseData;
    this.upDate(cur, false);
    this.showLook();
    this.upItem();
    // Someone may come here by a link to the pills; they open as soon as a wing is known.
    if (cur.baseData && Global.model.wing.linkDrugs) this.onDanyao();
  }

  private get previewed(): number {
    // Grades count from one, so 0 means that nothing is selected.
    return this._cur.curSelData?.grade ?? 0;
  }

  /** Wings that he has hidden are put on anew. */
  private get isSuit(): boolean {
    const isSeen = Global.model.settings.isOn(SetType.keys.FASHION_WING_VISIBLE);
    return isSeen && this._cur.avtGrade > 0 && this._cur.avtGrade === this.previewed;
  }

  private showLook() {
    const { _view: ui, previewed } = this;
    const { grade } = Global.model.wing;
    this.onUpDateAvatar(this._cur);
    ui.btn_arter.visible = previewed > 1;
    // At the highest owned grade the button is greyed while a further step exists, and gone when
    // there is none. With grade 3 owned, previewing 2 leaves it usable.
    ui.btn_front.disabled = previewed >= grade;
    ui.btn_front.visible = previewed !== grade || !!this._cur.nextData;
    ui.btn_equip.label = this.isSuit ? '卸 下' : '穿 戴';
  }

  private upItem() {
    const { cost, btn_danyao } = this._view;
    const { baseData, nextData, isCanUp } = this._cur;
    const { wing } = Global.model;
    // One pill that can be eaten is enough for the red point.
    UIHelper.showBtnRedPoint(
      btn_danyao,
      wing.pills.some((id) => wing.canEat(id)),
    );
    cost.visible = !!nextData;
    // What follows reads the base row; the visibility above is set even without one.
    if (!baseData) return;
    // The step to a new grade shows no cost, whatever it takes.
    const isGradeNext = baseData.star === STARS;
    cost.label = isGradeNext ? '进 阶' : '升 级';
    cost.showGoods(isGradeNext ? [] : [readItemPair(baseData.consumPar)]);
    cost.isAllowed = isCanUp;
  }

  private rise(goesOn: boolean): boolean {
    const { wingProxy } = Global.model;
    const { baseData, nextData, isCanUp } = this._cur;
    // The missing cost is checked on a first press only. A held button that runs short just stops,
    // without asking again and again.
    if (isCanUp) wingProxy.sendWingUpLevel();
    else if (baseData && nextData && !goesOn) checkCost([readItemPair(baseData.consumPar)]);
    return isCanUp;
  }

  private preview(by: number) {
    // The list counts from zero and grades from one. From grade 2, forward reads index 2, which is
    // grade 3, and back reads index 0, which is grade 1.
    this._cur.curSelID = this._cur.wingGradeIds[this.previewed + by - 1];
    this.showLook();
  }

  private switchLook() {
    const { wingProxy, settings } = Global.model;
    // `isSuit` is false for a hidden wing, so pressing on the worn grade then reveals it and puts
    // it on instead of taking it off.
    if (this.isSuit) return wingProxy.sendWingUnloadAvatar(this.previewed);
    settings.reveal(SetType.keys.FASHION_WING_VISIBLE);
    wingProxy.sendWingChangeAvatar(this.previewed);
  }

  private onDanyao() {
    // Cleared before the view opens; otherwise the next update would open the pills again.
    Global.model.wing.linkDrugs = false;
    AppModule.getInstance().showView(WingDrugsItemMediator);
  }
}
