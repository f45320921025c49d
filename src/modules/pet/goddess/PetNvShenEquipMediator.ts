import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { HostedView } from '../../../ui/HostedView';
import { UIHelper } from '../../../ui/UIHelper';
import { GoddessClothUI } from './goddessLayouts';

const TEXT_REWARD = 3238;

/** The goddess's sets, and the slots of the chosen one around her. */
export class PetNvShenEquipMediator extends HostedView<InstanceType<typeof GoddessClothUI>> {
  override get mdrName() {
    return 'PetNvShenEquipMediator';
  }

  protected override initMdr() {
    this._view = new GoddessClothUI();
    this._view.list_item.selectHandler = () => this.showSet();
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_NV_SHEN_EQUIP, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
  }

  protected override opened() {
    const { list_item } = this._view;
    const { firstCanEquip } = Global.model.pet;
    this.redraw();
    list_item.selectedIndex = firstCanEquip;
    list_item.scrollTo(firstCanEquip);
  }

  private redraw() {
    this._view.list_item.array = Global.model.pet.nvShenEquipList;
    this.showSet();
  }

  private showSet() {
    const ui = this._view;
    const { pet, props } = Global.model;
    const set = pet.nvShenEquipList[ui.list_item.selectedIndex];
    if (!set) return;
    const [itemId, count] = set.rewardParam.split(',');
    ui.list_0.array = set.equipPosList;
    ui.lb_source.text = props.getEquipVoById(set.showID)?.equiptxt.join('，') ?? '';
    ui.lb_text1.text = Lang.get(TEXT_REWARD, set.title);
    ui.lb_text2.text = `${props.getPropVoByID(itemId)?.name ?? ''}×${count}`;
    UIHelper.resetNodePosX(ui.lb_text1, ui.lb_text2);
  }
}
