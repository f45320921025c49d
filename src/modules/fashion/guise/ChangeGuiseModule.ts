import { PropertyType } from '#proto/property';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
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
  private _kind: number = WEAPON;
  private _guises: readonly GuiseVo[] = [];
  /** Where the figure differs from the player, by property. */
  private _preview: Record<number, number> = {};

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'ChangeGuiseModule';
  }

  private get selected(): GuiseVo | undefined {
    return this._guises[this._view.list_guise.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new ChangeGuiseUI());
    ui.btn_weapon.on('click', this, () => this.chooseKind(WEAPON));
    ui.btn_clothes.on('click', this, () => this.chooseKind(CLOTHES));
    ui.btn_save.on('click', this, () => this.save(this.selected));
    ui.btn_back.on('click', this, this.hide);
    ui.list_guise.selectHandler = () => this.preview();
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.UPDATE_MY_AVATAR, this.onNewLook);
    this.subscribe(EventEnum.FASHION_CHANGE, this.onSaved);
    this.subscribe(EventEnum.CHANGE_GUISE_HONGDIAN, this.showDots);
  }

  protected override opened(params: string | undefined) {
    const [kind, equipId] = params?.split('_') ?? [];
    this._kind = kind === String(CLOTHES) ? CLOTHES : WEAPON;
    this.beginAnew();
    this._view.list_guise.selectedIndex = this._guises.map((one) => one.equipId).lastIndexOf(equipId);
  }

  override hide() {
    if (this.isShow) this.offerToSave(() => super.hide());
    else super.hide();
  }

  private beginAnew() {
    this._preview = {};
    this.showKind(this._kind);
    this.drawFigure();
  }

  private chooseKind(kind: number) {
    if (kind !== this._kind) this.offerToSave(() => this.showKind(kind));
  }

  /** Asks first while a look that is not in use is selected; either answer goes on. */
  private offerToSave(goOn: () => void) {
    const guise = this.selected;
    if (!guise || guise.isInUse) return goOn();
    Global.model.tips.showTip(TIP_SAVE_FIRST, (isConfirmed) => {
      if (isConfirmed) this.save(guise);
      goOn();
    });
  }

  private showKind(kind: number) {
    const { _view: ui } = this;
    this._kind = kind;
    ui.btn_weapon.selected = kind === WEAPON;
    ui.btn_clothes.selected = kind === CLOTHES;
    ui.list_guise.selectedIndex = -1;
    ui.list_guise.array = this._guises = Global.model.fashion.getGuises(kind);
    ui.list_guise.scrollTo(0);
    ui.sp_line.visible = ui.btn_save.visible = this._guises.length > 0;
    ui.lb_noData.showIf(!this._guises.length);
    this.showDots();
  }

  private preview() {
    const { fashion, fashionProxy } = Global.model;
    const guise = this.selected;
    if (!guise) return;
    this._preview[guise.property] = guise.look;
    this.drawFigure();
    if (!fashion.hasClickIdList.has(guise.equipId))
      fashionProxy.send1159_AppearanceSetHistoryAdd(guise.equipId);
  }

  private drawFigure() {
    const { vocation, sex, base } = Global.model.user.data;
    const { [PropertyType.avatorBodyId]: avatorBodyId, [PropertyType.avatorWeaponId]: avatorWeaponId } = {
      ...base,
      ...this._preview,
    };
    this._view.figure.showPlayer({ vocation, sex, avatorBodyId, avatorWeaponId });
  }

  private onNewLook() {
    this.drawFigure();
    this._view.list_guise.refresh();
  }

  private save(guise: GuiseVo | undefined) {
    if (guise)
      Global.model.fashionProxy.changeFashion(guise.equipId, FashionTypes.WEAR_TYPE.WEAR, guise.type);
  }

  private onSaved() {
    this.beginAnew();
    Global.model.tips.showTip(TIP_SAVED);
  }

  private showDots() {
    const { btn_weapon, btn_clothes, list_guise } = this._view;
    const { fashion } = Global.model;
    list_guise.refresh();
    HongdianManager.instance.setHongdian(btn_weapon, fashion.hasUnseen(WEAPON));
    HongdianManager.instance.setHongdian(btn_clothes, fashion.hasUnseen(CLOTHES));
  }
}
