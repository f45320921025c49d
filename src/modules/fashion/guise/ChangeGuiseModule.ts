/*
 * Lets the player try looks for weapon and clothes on a figure and save one. Selecting a cell
 * writes its look into `_preview`, which is laid over the player's real looks whenever the figure
 * is drawn. Changing tab, going back and hiding all pass through `offerToSave`, so an unsaved
 * choice is asked about first. Saving only sends a request; the success event then clears the
 * preview and fills the list again.
 */
import { PropertyType } from '#proto/property';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { CloseHandle } from '../../../ui/CloseHandle';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { FashionTypes } from '../FashionTypes';
import type { GuiseVo } from '../GuiseVo';
import { ChangeGuiseUI } from './ChangeGuiseUI';

const { WEAPON, FASHION: CLOTHES } = FashionTypes.MAIN_TYPE;
const TIP_SAVE_FIRST = 897;
const TIP_SAVED = 898;

/** Chooses the looks of weapon and clothes. It may be shown with a kind and the look to select: "1_E2313001". */
export class ChangeGuiseModule extends UIBase<InstanceType<typeof ChangeGuiseUI>, string | undefined> {
  private _showType: number = WEAPON;
  /**
   * The same array that the list shows. `selectData` looks up the list's index in it, so the two
   * must be replaced together, as `fill` does.
   */
  private _selectList: readonly GuiseVo[] = [];
  /** Where the figure differs from the player, by property. */
  private _preview: Record<number, number> = {};

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'ChangeGuiseModule';
  }

  /**
   * Undefined while nothing is selected, as the index is then -1.
   */
  private get selectData(): GuiseVo | undefined {
    return this._selectList[this._view.list_guise.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new ChangeGuiseUI());
    ui.btn_weapon.on('click', this, () => this.onSelectType(WEAPON));
    ui.btn_clothes.on('click', this, () => this.onSelectType(CLOTHES));
    ui.btn_save.on('click', this, () => this.sendWear(this.selectData));
    // Asks before stepping back. The answer clears the selection, so a `hide` that follows finds
    // nothing to save and does not ask again.
    new CloseHandle(this, ui.btn_back, () => this.offerToSave(() => this.stepBack()));
    ui.list_guise.selectHandler = () => this.onSelectHandler();
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.UPDATE_MY_AVATAR, this.updateRoleAvatar);
    this.subscribe(EventEnum.FASHION_CHANGE, this.onWearSuccess);
    this.subscribe(EventEnum.CHANGE_GUISE_HONGDIAN, this.updateRedPoint);
    this.subscribe(EventEnum.EQUIP_CHANGE, this.onEquipChange);
    // Owned appearances are choices just as worn pieces are, so a new info answer rebuilds the
    // list too.
    this.subscribe(EventEnum.FASHION_INFO, this.onEquipChange);
  }

  protected override opened(params: string | undefined) {
    // "1_E2313001" gives the clothes and the look E2313001. Without parameters both parts are
    // undefined, which leads to the weapons with nothing selected.
    const [kind, equipId] = params?.split('_') ?? [];
    this._showType = kind === String(CLOTHES) ? CLOTHES : WEAPON;
    this.updateView();
    // Has to come after `updateView`, which fills the list and clears its selection. An id that is
    // not found gives -1.
    this._view.list_guise.selectedIndex = this._selectList.map((one) => one.equipId).lastIndexOf(equipId);
  }

  override hide() {
    if (this.isShow) this.offerToSave(() => super.hide());
    else super.hide();
  }

  private updateView() {
    this._preview = {};
    this.onChangeType(this._showType);
    this.updateAvator();
  }

  private onSelectType(kind: number) {
    // A click on the tab already open does nothing, so the selection there survives.
    if (kind !== this._showType) this.offerToSave(() => this.onChangeType(kind));
  }

  /** Asks first while a look that is not in use is selected; either answer goes on. */
  private offerToSave(goOn: () => void) {
    const guise = this.selectData;
    if (!guise || guise.isInUse) return goOn();
    Global.model.tips.showTip(TIP_SAVE_FIRST, (isConfirmed) => {
      if (isConfirmed) this.sendWear(guise);
      // He has answered for this one.
      this._view.list_guise.selectedIndex = -1;
      // Goes on at once, without waiting for the realm's answer to the save.
      goOn();
    });
  }

  private onChangeType(kind: number) {
    this._showType = kind;
    this.fill();
    this._view.list_guise.scrollTo(0);
  }

  private fill() {
    const { _view: ui, _showType: kind } = this;
    ui.btn_weapon.selected = kind === WEAPON;
    ui.btn_clothes.selected = kind === CLOTHES;
    // Cleared before the array changes, or the old index would point at some other look in the new
    // list.
    ui.list_guise.selectedIndex = -1;
    ui.list_guise.array = this._selectList = Global.model.fashion.getGuises(kind);
    ui.sp_line.visible = ui.btn_save.visible = this._selectList.length > 0;
    ui.lb_noData.showIf(!this._selectList.length);
    this.updateRedPoint();
  }

  private onSelectHandler() {
    const { fashion, fashionProxy } = Global.model;
    const guise = this.selectData;
    // Clearing the selection can lead here as well, and there is no look to try on then.
    if (!guise) return;
    // One entry for each property: a second weapon replaces the first, while clothes being tried
    // on stay.
    this._preview[guise.property] = guise.look;
    this.updateAvator();
    // Looking at it counts as having seen it. An id already in the set is not reported again.
    if (!fashion.hasClickIdList.has(guise.equipId))
      fashionProxy.send1159_AppearanceSetHistoryAdd(guise.equipId);
  }

  private updateAvator() {
    const { vocation, sex, base } = Global.model.user.data;
    // The later spread wins, so a look being tried on covers the real one, and a property without
    // a preview shows what the player has.
    const { [PropertyType.avatorBodyId]: avatorBodyId, [PropertyType.avatorWeaponId]: avatorWeaponId } = {
      ...base,
      ...this._preview,
    };
    this._view.figure.showPlayer({ vocation, sex, avatorBodyId, avatorWeaponId });
  }

  private updateRoleAvatar() {
    this.updateAvator();
    // The cells mark which look is in use, and that may have changed with the avatar.
    this._view.list_guise.refresh();
  }

  /** A piece that was taken off, or a look that has run out, is no choice any more; any other stays chosen. */
  private onEquipChange() {
    // Must be read before `fill`, which clears the selection and replaces the list.
    const chosen = this.selectData;
    this.fill();
    if (!chosen) return;
    // Compared by id, because the refilled list need not hold the same objects.
    const index = this._selectList.findIndex(({ equipId }) => equipId === chosen.equipId);
    // Without this the figure would go on wearing a look that can no longer be chosen.
    if (index < 0) delete this._preview[chosen.property];
    this.updateAvator();
    this._view.list_guise.selectedIndex = index;
  }

  private sendWear(guise: GuiseVo | undefined) {
    // Saving with nothing selected sends nothing. The look's own `type` tells the realm whether it
    // comes from a piece or an appearance.
    if (guise)
      Global.model.fashionProxy.changeFashion(guise.equipId, FashionTypes.WEAR_TYPE.WEAR, guise.type);
  }

  private onWearSuccess() {
    // What was tried on is now the player's own look, so the figure can go by his data again.
    this._preview = {};
    this.onEquipChange();
    Global.model.tips.showTip(TIP_SAVED);
  }

  private updateRedPoint() {
    const { btn_weapon, btn_clothes, list_guise } = this._view;
    const { fashion } = Global.model;
    // The cells draw their own dots, so they are refreshed along with the two tabs, which both get
    // theirs whichever is open.
    list_guise.refresh();
    HongdianManager.instance.setHongdian(btn_weapon, fashion.hasUnseen(WEAPON));
    HongdianManager.instance.setHongdian(btn_clothes, fashion.hasUnseen(CLOTHES));
  }
}
