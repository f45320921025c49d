import {
  ItemContainerTypeEnum,
  type ItemInfo,
  type SC300_RecycleEquip,
  type SC308_ItemChange,
} from '#proto/item';
import { ColorUtils } from '../../core/ColorUtils';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { MessageManager } from '../../core/MessageManager';
import type { Node } from '../../kit/display/Node';
import type { RichText } from '../../kit/display/RichText';
import { AppModule } from '../../ui/AppModule';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { BUTTON } from '../../ui/widgets/setInviting';
import { UIComboBox, UIComboBoxVo } from '../../ui/widgets/UIComboBox';
import { EquipRecoveryItemRender } from './EquipRecoveryItemRender';
import { EquipRecoveryUI } from './EquipRecoveryUI';
import { RecycleArtTipsMediator } from './RecycleArtTipsMediator';
import { DISPENSABLE, usesOf } from './recycling';
import { AUTO_RECYCLING } from './terms';

const TIP_NOTHING_SELECTED = 6;
const TIP_NO_PRIVILEGE = 780;
const TIP_OFFER_PRIVILEGE = 781;
const TIP_RULES = 813;

const GLOW = 'CommBtnEffect01';
const LEAST_CELLS = 24;
/** The button has a red dot with more pieces than this, or with fewer free cells. */
const FEW = 5;

const { GREEN_TEXT, BLUE_TEXT, VIOLET_TEXT } = ColorUtils;
const upTo = (limit: string, color: string) => `${StringUtils.color(limit, color)}及以下`;
const arrLvQuality = [
  '所有装备',
  upTo('绿色', GREEN_TEXT),
  upTo('蓝色', BLUE_TEXT),
  upTo('紫色', VIOLET_TEXT),
];
const arrLv = () => [
  '任意转生级别',
  ...Array.from({ length: 10 }, (_, level) => upTo(Global.model.user.rebirthText(level), GREEN_TEXT)),
];

/** The pieces of a container with their ticks, the filters that set these, and what recycling would bring. */
export class EquipRecoveryMediator extends UIBase<InstanceType<typeof EquipRecoveryUI>, number | undefined> {
  private _equipAllinfo: readonly ItemInfo[] = [];
  private readonly _menus: Partial<Record<'indexQuality' | 'indexLevel', UIComboBox>> = {};

  override get mdrName() {
    return 'EquipRecovery1Mediator';
  }

  /** Its button, where that does something: all that the bag has may be kept for good reasons. */
  override get guided() {
    const hasAny = Global.model.equipRecycle.selected.length || this.spared.beyond.length;
    return hasAny ? this._view.btn_recover : undefined;
  }

  protected override initMdr() {
    const ui = (this._view = new EquipRecoveryUI());
    Global.model.equipRecycleProxy.request();

    this.bindMenu(ui.box_quality, ui.html_quality, arrLvQuality, 'indexQuality');
    this.bindMenu(ui.box_level, ui.html_level, arrLv(), 'indexLevel');
    ui.cb_bind.on('click', this, this.choose);
    ui.cb_level.on('click', this, this.choose);
    ui.cb_recover.on('click', this, this.switchAuto);
    ui.btn_recover.on('click', this, this.recycle);
    ui.list_equip.clickHandler = (_cell, index) => {
      if (this._equipAllinfo[index]) this.tick(this._equipAllinfo[index]);
    };
    new HelpNotesHandle(ui.img_help, TIP_RULES);
  }

  private bindMenu(
    box: Node,
    head: RichText,
    rows: readonly string[],
    setting: 'indexQuality' | 'indexLevel',
  ) {
    const { equipRecycle } = Global.model;
    const first = equipRecycle[setting];
    const menu = new UIComboBox(box, EquipRecoveryItemRender, (index) => {
      const isNew = equipRecycle[setting] !== index;
      equipRecycle[setting] = index;
      head.html = rows[index];
      if (this.isShow && isNew) this.choose();
    });
    menu.array = rows.map((row, index) => new UIComboBoxVo(index, index, row));
    menu.curSelIndex = first;
    this._menus[setting] = menu;
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_INIT, this.keepTicks);
    this.subscribe(EventEnum.BAG_CHANGE, this.bagChangeUpdate);
    this.subscribe(EventEnum.EQUIP_RECYCLE, this.keepTicks);
    this.subscribe(EventEnum.AUTO_RECYCLE, this.recycle);
    this.subscribe(EventEnum.AUTO_RECYCLE_SWITCHED, this.showAuto);
    this.subscribe(EventEnum.RECYCLE_RESULT, this.showResult);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.showAuto);
    this.subscribe(EventEnum.VIP_LEVEL_UPDATE, this.showEstimate);
    this.subscribe(EventEnum.UPDATE_STAGE_DISPLAY, this.followRest);
  }

  protected override opened(container: number = ItemContainerTypeEnum.BACKPACK) {
    const { equipRecycle } = Global.model;
    equipRecycle.itemType = container;
    equipRecycle.isOnShow = true;
    // Each time: they may have gone down with the last connection.
    if (equipRecycle.isChosen) this.keepSettings();
    this._view.cb_bind.selected = equipRecycle.isBind;
    this._view.cb_level.selected = equipRecycle.isForceHigh;
    for (const setting of ['indexQuality', 'indexLevel'] as const)
      this._menus[setting]!.curSelIndex = equipRecycle[setting];
    this._view.list_equip.scrollTo(0);
    this.showAuto();
    if (isFilledAnew()) return this.keepTicks();
    this.updateView();
    this.makeRoom();
  }

  /**
   * A full bag has sent him here. If the settings spare all of it, he would leave with it as it was. But who can sell it,
   * or has chosen himself, is asked first.
   */
  private makeRoom() {
    const { props, equipRecycle, market } = Global.model;
    if (equipRecycle.isChosen || market.isOpen) return;
    if (props.emptyCellNum + equipRecycle.selected.length < FEW) this.tick(...this.spared.beyond);
  }

  /** Behind the page of who has gone away it goes by itself as without it: at once, as a full bag changes no more. */
  private followRest() {
    if (Global.isRest) Global.model.equipRecycle.keepRoom();
  }

  override hide() {
    // A new connection only opens it again. What he has spared by hand must not go with his next press.
    if (!isFilledAnew()) {
      Global.model.equipRecycle.isOnShow = false;
      // The open result would keep the hero from walking back to where he was.
      AppModule.getInstance().hideView(RecycleArtTipsMediator);
    }
    super.hide();
  }

  // ---------------------------------------------------------------- what it shows

  /** His settings outlast the visit. */
  private choose() {
    const { equipRecycle } = Global.model;
    const { cb_bind, cb_level } = this._view;
    equipRecycle.isBind = cb_bind.selected;
    equipRecycle.isForceHigh = cb_level.selected;
    equipRecycle.isChosen = true;
    this.updateView();
    this.keepSettings();
  }

  /** On the server. */
  private keepSettings() {
    const { equipRecycle, equipRecycleProxy } = Global.model;
    equipRecycleProxy.recycleCmd(equipRecycle.isautoRecycle);
  }

  /** Ticks just what the settings take. */
  private updateView() {
    const { equipRecycle } = Global.model;
    equipRecycle.showinfo(equipRecycle.recycleFilter);
    this.fill();
  }

  /** Loot may come while the player chooses. */
  private keepTicks() {
    Global.model.equipRecycle.selectNew(this._equipAllinfo);
    this.fill();
  }

  private fill() {
    const { equipRecycle } = Global.model;
    const ui = this._view;
    const pieces = (this._equipAllinfo = equipRecycle.sortedRecovery(equipRecycle.itemType));
    ui.list_equip.array = Array.from({ length: Math.max(pieces.length, LEAST_CELLS) }, (_, i) => pieces[i]);
    ui.list_equip.visible = pieces.length > 0;
    ui.img_none.showIf(!pieces.length);
    this.showEstimate();
  }

  /** What he has not ticked, and the settings spare: only because of their limits, or because he had better keep it. */
  private get spared() {
    const { equipRecycle } = Global.model;
    const all = this._equipAllinfo;
    const taken = new Set(equipRecycle.filterRecovery(all, equipRecycle.recycleFilter));
    const dispensable = new Set(equipRecycle.filterRecovery(all, DISPENSABLE));
    const unticked = all.filter((piece) => !equipRecycle.isSelected(piece) && !taken.has(piece));
    return {
      beyond: unticked.filter((piece) => dispensable.has(piece)),
      kept: unticked.filter((piece) => !dispensable.has(piece)),
    };
  }

  private showEstimate() {
    const { equipRecycle, props } = Global.model;
    const ui = this._view;
    const taken = equipRecycle.selected.length;
    const { beyond, kept } = this.spared;
    const reasons = [
      beyond.length && `${beyond.length}件旧装备在筛选之外，放宽上方选项可一并回收`,
      kept.length && `已保留：${usesOf(kept)}`,
    ];
    const gains = equipRecycle.itemsOf(equipRecycle.estimate);
    const bringsBoth = gains.length > 1;
    ui.list_reward.showItems(gains.map(({ id, count }) => [id, count]));
    ui.lb_count.text = `已选${taken}件`;
    ui.lb_spared.text = reasons.filter(Boolean).join('；');
    // Who sees a full shelf and nothing ticked asks why.
    ui.lb_spared.color = taken ? color.faint : color.gold;
    UIHelper.showBtnRedPoint(ui.btn_recover, taken > FEW || (taken > 0 && props.emptyCellNum < FEW));
    ui.img_tip_recovery.visible = bringsBoth;
    const { width, height } = ui.btn_recover;
    const fit = { scaleX: width / BUTTON.width, scaleY: height / BUTTON.height };
    UIHelper.showBtnEffectWithoutRedDot(ui.btn_recover, bringsBoth, GLOW, fit);
  }

  private showAuto() {
    const { equipRecycle, rewardCard } = Global.model;
    this._view.cb_recover.selected = equipRecycle.goesByItself;
    this._view.img_tip_recover.visible = !rewardCard.isPrevilegeValid(AUTO_RECYCLING);
  }

  private bagChangeUpdate({ add, change, remove }: SC308_ItemChange) {
    if ([...add, ...change, ...remove].some(({ id }) => Global.model.props.getEquipVoById(id)))
      this.keepTicks();
  }

  private showResult({ size, keyValue }: SC300_RecycleEquip) {
    if (size || keyValue.length) AppModule.getInstance().showView(RecycleArtTipsMediator, [size, keyValue]);
    this.showEstimate();
  }

  // ---------------------------------------------------------------- what it does

  private tick(...pieces: readonly ItemInfo[]) {
    for (const piece of pieces) Global.model.equipRecycle.toggle(piece);
    this._view.list_equip.refresh();
    this.showEstimate();
  }

  /** Most loot is not bound, and old gear may be fine: who has ticked nothing may not know that it is spared. */
  private recycle() {
    const { equipRecycle, tips } = Global.model;
    if (equipRecycle.Recycle()) return;
    const pieces = equipRecycle.selected.length ? [] : this.spared.beyond;
    if (!pieces.length) return void tips.showTip(TIP_NOTHING_SELECTED);
    const answer = (yes: boolean) => {
      if (!yes || !this.isShow || equipRecycle.selected.length) return;
      this.tick(...pieces);
      equipRecycle.Recycle();
    };
    tips.showAlert(`筛选之外还有${pieces.length}件用不上的旧装备，是否一并回收？`, answer);
  }

  private switchAuto() {
    const { equipRecycle, equipRecycleProxy, rewardCard, tips } = Global.model;
    const { cb_recover } = this._view;
    if (rewardCard.isPrevilegeValid(AUTO_RECYCLING)) {
      // It would spare most of what he finds.
      if (cb_recover.selected && !equipRecycle.isBind)
        tips.showCommonTip('勾选“包含非绑定装备”后，非绑定的也会自动回收');
      return equipRecycleProxy.recycleCmd(cb_recover.selected);
    }
    cb_recover.selected = false;
    tips.showTip(TIP_NO_PRIVILEGE);
    tips.showTip(TIP_OFFER_PRIVILEGE, (yes) => {
      if (!yes) return;
      UIManager.show(UIEnum.PRIVILEGE);
      MessageManager.event(EventEnum.EQUIP_RECYCLE_CLOSE);
    });
  }
}
