import { Global } from '../../../core/Global';
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { color, text } from '../../../ui/theme';
import type { TbNvShenEquip } from '../tables';

const card = { width: 121, height: 141 } as const;
const line = { width: card.width, align: 'center' } as const;

const GoddessItem2UI = view(
  'ui.modules.Pet.GoddessItem2UI',
  box(card, [
    image({ skin: 'Common/row.png', ...card }),
    embed(PropsView, { name: 'box_item', hasName: false, mouseEnabled: false, x: 30, y: 14 }),
    label({ name: 'lb_title', ...text.value, ...line, y: 86 }),
    label({ name: 'lb_num', ...text.caption, ...line, y: 110 }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', ...card, visible: false }),
    image({ name: 'img_point', skin: 'GameMain/RedPoint.png', right: 2, y: 2 }),
  ]),
);

/** A set of the goddess in the list of all. */
export class PetNvShenEquipListRender extends GoddessItem2UI {
  set dataSource(set: TbNvShenEquip | undefined) {
    if (!set) return;
    const { pet, props } = Global.model;
    const template = props.getPropVoByID(set.showID);
    this.box_item.dataSource = template;
    this.lb_title.text = set.title;
    this.lb_title.color = template?.color ?? color.text;
    this.lb_num.text = `(${pet.nvShenEquipCount[set.id] ?? 0}/${set.equipList.length})`;
    this.img_point.visible = set.isCanUp;
  }
}
