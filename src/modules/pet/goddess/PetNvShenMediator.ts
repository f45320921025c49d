import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Node } from '../../../kit/display/Node';
import { AppModule } from '../../../ui/AppModule';
import type { HostedView } from '../../../ui/HostedView';
import { UIBase, type WindowClass } from '../../../ui/UIBase';
import { goddessUI } from './goddessLayouts';
import { PetNvShenEquipMediator } from './PetNvShenEquipMediator';
import { PetNvShenUpGradeMediator } from './PetNvShenUpGradeMediator';

type SubView = WindowClass<HostedView<Node>>;

const TIP_HERE_ALREADY = 578;

/** The goddess's page: her picture and power, under one of two views. */
export class PetNvShenMediator extends UIBase<InstanceType<typeof goddessUI>> {
  private _chosen: SubView = PetNvShenUpGradeMediator;

  override get mdrName() {
    return 'PetNvShenMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new goddessUI());
    ui.btn_attribute.on('click', this, () => this.choose(PetNvShenUpGradeMediator));
    ui.btn_cloth.on('click', this, () => this.choose(PetNvShenEquipMediator));
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_NV_SHEN_SWITCH_GRADE, this.showGoddess);
    this.subscribe(EventEnum.BAG_CHANGE, this.showDots);
    this.subscribe(EventEnum.UPDATE_HEAVENLYCOIN, this.showDots);
    this.subscribe(EventEnum.PET_NV_SHEN_EQUIP, this.showDots);
    this.subscribe(EventEnum.PET_NV_SHEN_UPDATE, this.updated);
  }

  protected override opened() {
    const { petProxy } = Global.model;
    this.updated();
    this.showChosen();
    petProxy.sendNvShenInfo();
    petProxy.sendNvShenEquip();
  }

  override hide() {
    AppModule.getInstance().hideView(this._chosen);
    super.hide();
  }

  private choose(type: SubView) {
    if (type === this._chosen) return Global.model.tips.showTip(TIP_HERE_ALREADY);
    AppModule.getInstance().hideView(this._chosen);
    this._chosen = type;
    this.showChosen();
  }

  private showChosen() {
    const ui = this._view;
    ui.btn_attribute.selected = this._chosen === PetNvShenUpGradeMediator;
    ui.btn_cloth.selected = !ui.btn_attribute.selected;
    AppModule.getInstance().showView(this._chosen, [ui]);
  }

  private updated() {
    this.showGoddess();
    this.showDots();
  }

  private showGoddess() {
    const { curPower, curSelData } = Global.model.pet.curNvShen;
    this._view.fc_1.value = curPower;
    this._view.box_beauty.skin = `${Global.petUIPath}nvShen/${curSelData.act}.png`;
  }

  private showDots() {
    const { isCanUp, isCanEquip } = Global.model.pet.curNvShen;
    this._view.img_point02.visible = isCanUp;
    this._view.img_point.visible = isCanEquip;
  }
}
