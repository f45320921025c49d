/*
 * Runs a page with the appearances of one kind: the list, the figure that wears the selected one,
 * its cost, its attributes and one fitting button. Server events and changed holdings lead to
 * `onFashionInfo`, which sorts the rows anew and selects one through `setSelect`; `selectItem`
 * then redraws the rest. Buttons send requests and do not touch the page themselves. A subclass
 * supplies the kind and, in `updateAvatar`, what the row puts on the figure.
 */
import { PropertyType } from '#proto/property';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { LoopingEffect } from '../../ui/effects/LoopingEffect';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { watchHoldings } from '../../ui/widgets/currency';
import { FashionTypes, GuiseType } from './FashionTypes';
import { FashionUI, ROWS_IN_VIEW, STRIP_TOP } from './FashionUI';
import type { TbFanshionType } from './tables';

const { STATUS, PROMOTE_TYPE, WEAR_TYPE, MAIN_TYPE } = FashionTypes;
const TIP_NOT_ENOUGH = 400;
const EQUIPMENT_TOOLTIP = 2;
const SCROLL_MS = 500;

/** What a page puts on the figure, beside the weapon that was previewed last. What nobody has chosen is the player's own. */
export interface Preview {
  readonly body?: string;
  readonly title?: string;
}

/** The appearances of one kind. It may be shown with the one to select. */
export abstract class FashionBaseMediator extends UIBase<InstanceType<typeof FashionUI>, string | undefined> {
  /**
   * The selected row, not its index, so that the selection survives a new sort order. It is unset
   * until the first row has been drawn.
   */
  curData: TbFanshionType | undefined;
  protected abstract readonly kind: number;
  private _rows: readonly TbFanshionType[] = [];
  private _title!: LoopingEffect;

  override get mdrName() {
    return 'FashionBaseMediator';
  }

  /** Notes the row's look in the model. */
  protected abstract updateAvatar(row: TbFanshionType): Preview;

  protected override initMdr() {
    const ui = (this._view = new FashionUI());
    const { fashion, fashionProxy: proxy, tips } = Global.model;
    const actions: [button: typeof ui.btn_active, act: (row: TbFanshionType) => unknown][] = [
      [ui.btn_active, (row) => this.activate(row)],
      [ui.btn_promote, ({ id }) => proxy.activeFashion(id, false)],
      [ui.btn_wear, ({ id }) => proxy.changeFashion(id, WEAR_TYPE.WEAR, GuiseType.FASHION)],
      [ui.btn_take_off, ({ id }) => proxy.changeFashion(id, WEAR_TYPE.TAKE_OFF, GuiseType.FASHION)],
      [ui.btn_change_guise, ({ id, mainType }) => UIManager.show(UIEnum.CHANGEGUISE, `${mainType}_${id}`)],
    ];
    // The row is looked up at the click, so the listeners are bound once and act on whatever is
    // selected then.
    for (const [button, act] of actions) button.on('click', this, () => this.curData && act(this.curData));
    ui.lb_consume.on(
      'over',
      this,
      () => this.curData && void tips.propsTip(fashion.getConsumeInfo(this.curData).id),
    );
    ui.lb_consume.on('out', this, () => tips.hideTips(EQUIPMENT_TOOLTIP));
    // The rows move up when the list starts one row later, hence +1 for the upper arrow.
    ui.img_up.on('click', this, () => this.imgDirect(1));
    ui.img_down.on('click', this, () => this.imgDirect(-1));
    // Runs for a click on a row and also when `setSelect` moves the index.
    ui.list_items.selectHandler = (index) => this.selectItem(index);
    ui.img_stage.skin = `bigImage/Fashion/bg${this.kind}.jpg`;
    ui.img_strip.skin = `bigImage/Fashion/strip${this.kind}.jpg`;
    this._title = new LoopingEffect(ui.box_title, Global.titlePath);
    // Changed holdings can alter costs, order and button, so the whole page is drawn again, but
    // not before a row is selected.
    watchHoldings(ui, () => this.curData && this.onFashionInfo());
  }

  protected override registerN() {
    this.subscribe(EventEnum.FASHION_INFO, this.onFashionInfo);
    this.subscribe(EventEnum.FASHION_LOSE, this.onFashionLose);
    this.subscribe(EventEnum.FASHION_CHANGE, this.onFashionInfo);
  }

  protected override opened(wanted: string | undefined) {
    const { fashion, fashionProxy } = Global.model;
    // A wanted id that this kind does not have leaves the earlier selection in place.
    this.curData = fashion.vosByType[this.kind]?.find(({ id }) => id === wanted) ?? this.curData;
    this.onFashionInfo();
    // The page is already drawn from what the model knows; the request brings it up to date, and
    // FASHION_INFO draws it again.
    fashionProxy.getFashionInfo();
  }

  private onFashionInfo() {
    const { fashion } = Global.model;
    const { list_items: list, img_up, img_down } = this._view;
    const rows = (list.array = this._rows = fashion.sortFashion(this.kind));
    img_up.visible = img_down.visible = rows.length > ROWS_IN_VIEW;
    // The selection so far comes first, then the first row that can be paid for, then the one he
    // wears; failing all of these, the top row.
    const row = this.curData ?? fashion.getHongdianList(rows).at(0) ?? fashion.getCurWearByType(this.kind);
    // `indexOf` compares objects. That works because `sortFashion` copies the array but not the
    // rows in it.
    const index = row ? rows.indexOf(row) : 0;
    // Asked before `setSelect`, which fills `curData`. Later refreshes thus leave the list where
    // the player has scrolled it.
    if (!this.curData) list.scrollTo(index);
    this.setSelect(index);
  }

  private onFashionLose() {
    // The model is not redrawn as it stands; fresh data is requested first.
    Global.model.fashionProxy.getFashionInfo();
  }

  private setSelect(index: number) {
    const { list_items: list } = this._view;
    // Assigning the index that is already set would report no change, so the row is drawn
    // directly. This matters after a refresh, when the same place may hold another row or new
    // numbers.
    if (list.selectedIndex === index) this.selectItem(index);
    else list.selectedIndex = index;
  }

  private selectItem(index: number) {
    const row: TbFanshionType | undefined = this._rows[index];
    // An index outside the rows, such as -1, leaves the page as it was.
    if (!row) return;
    const { _view: ui } = this;
    const { fashion, props } = Global.model;
    this.curData = row;
    ui.lb_name.text = props.getEquipVoById(row.id)?.name ?? '';
    ui.power.value = fashion.getPower(row);
    this.updateTime(row);
    // `updateAvatar` has to run first: it notes the look in the model, and `drawFigure` reads the
    // previewed weapon, `lastArm`, from there.
    this.drawFigure(this.updateAvatar(row));
    this.updateConsume(row);
    this.updateOptions(row);
    ui.attributes.show(row);
    // Has to follow `show`, which sets the height. The strip gives way once the attributes reach
    // below its top edge.
    ui.img_strip.visible = ui.attributes.y + ui.attributes.height <= STRIP_TOP;
    ui.list_lv.visible = fashion.isActive(row.id) && row.strength === PROMOTE_TYPE.CAN_PROMOTE;
    ui.list_lv.array = fashion.getStarData(row.id);
  }

  private drawFigure({ body, title }: Preview) {
    const { fashion, figures, user } = Global.model;
    const { vocation, sex, base } = user.data;
    const avatorBodyId = body ? Number(body) : base[PropertyType.avatorBodyId];
    // `||` and not `??`, because a number of 0 or NaN also has to fall back to the weapon he
    // wears.
    const avatorWeaponId = Number(fashion.lastArm) || base[PropertyType.avatorWeaponId];
    this._view.figure.show(figures.ofPlayer({ vocation, sex, avatorBodyId, avatorWeaponId }));
    this._title.show(title);
  }

  private updateTime({ id, LimitTime }: TbFanshionType) {
    // A limit counts for an owned piece only. One activated at 1000 for 600 runs until 1600;
    // without a limit the end stays 0 and the clock is stopped.
    const owned = LimitTime > 0 ? Global.model.fashion.fashionInfo.get(id) : undefined;
    const end = owned ? owned.activeTime + owned.continueTime : 0;
    if (end > Global.serverTime) this._view.lb_time.until(end);
    else this._view.lb_time.stop();
  }

  private updateConsume(row: TbFanshionType) {
    const { fashion, props } = Global.model;
    const { box_consume, lb_consume } = this._view;
    const { id, num } = fashion.getConsumeInfo(row);
    const held = props.getEquipCount(id);
    // A piece with a time limit shows its cost only once it can be paid. With 3 held of 5 needed
    // the cost is hidden for such a piece, while an unlimited one shows 3/5 in the colour for too
    // few.
    box_consume.visible = !!id && (row.LimitTime <= 0 || held >= num);
    lb_consume.text = `${props.getEquipVoById(id)?.name ?? ''} ${held}/${num}`;
    lb_consume.color = held < num ? color.short : color.enough;
  }

  /** One button shows at a time. */
  private updateOptions(row: TbFanshionType) {
    const { _view: ui } = this;
    const { fashion } = Global.model;
    const status = fashion.getStatusById(row.id);
    // The later choices overrule this one: not owned, then a star that can be paid, then the
    // change of guise for all but titles. Wearing and taking off thus remain for titles.
    let shown = status === STATUS.WEAR ? ui.btn_take_off : ui.btn_wear;
    if (status <= STATUS.NOT_ACTIVE) shown = ui.btn_active;
    else if (fashion.canPromote(row)) shown = ui.btn_promote;
    else if (row.mainType !== MAIN_TYPE.TITLE) shown = ui.btn_change_guise;
    for (const button of [ui.btn_active, ui.btn_promote, ui.btn_wear, ui.btn_take_off, ui.btn_change_guise]) {
      button.visible = button === shown;
    }
    // `btn_promote` shows only when the star can be paid, so it has the dot every time.
    // `btn_active` also shows for a piece he cannot pay for, and then goes without.
    HongdianManager.instance.setHongdian(shown, shown === ui.btn_promote || status === STATUS.NOT_ACTIVE);
  }

  private activate(row: TbFanshionType) {
    const { fashion, fashionProxy, props, tips } = Global.model;
    // The button also shows when the cost is not covered. In that case the request is skipped and
    // the player is offered the shortfall: 5 needed and 3 held makes 2.
    if (fashion.getStatusById(row.id) === STATUS.NOT_ACTIVE) return fashionProxy.activeFashion(row.id, true);
    tips.showTip(TIP_NOT_ENOUGH);
    const { id, num } = fashion.getConsumeInfo(row);
    tips.showFastBuy(id, 0, num - props.getEquipCount(id));
  }

  /** An arrow points where the rows move. */
  private imgDirect(step: number) {
    const { list_items: list } = this._view;
    const first = list.startIndex + step;
    // The last start is the one that still fills the view: 10 rows with room for 4 would allow 0
    // to 6. A step beyond either end does nothing.
    if (first >= 0 && first <= list.length - ROWS_IN_VIEW) list.tweenTo(first, SCROLL_MS);
  }
}
