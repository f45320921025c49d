/*
 * Shows one cell of the recycling window's grid. Assigning dataSource hands the piece to the
 * embedded prop, whose template then supplies the name and its colour, while the recycle model
 * decides on the tick; undefined leaves only the background.
 */
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsViewHasBetter } from '../../ui/cells/PropsViewHasBetter';
import { text } from '../../ui/theme';

const size = { width: 88, height: 112 } as const;
const place = { x: 4, y: 2, width: 80, height: 80 } as const;

const EquipRecoveryItemUI = view(
  'ui.modules.EquipRecovery.EquipRecoveryItemUI',
  box(size, [
    image({ name: 'img_bg', skin: 'GameMain/Cell_01.png', ...place }),
    box({ name: 'box_bg', x: 3, y: 1, scale: 1.32 }, [embed(PropsViewHasBetter, { name: 'prop' })]),
    label({ name: 'lb_name', ...text.hint, y: 86, width: size.width, align: 'center' }),
    image({ name: 'img_select', skin: 'Common/xuanzhong.png', x: 0, y: -2, width: 88, height: 88 }, [
      image({ skin: 'EquipRecovery/tick.png', x: 4, y: 4 }),
    ]),
  ]),
);

/** A piece that may be recycled, with its tick; or an empty place. */
export class EquipRecoveryItem extends EquipRecoveryItemUI {
  private _piece: ItemInfo | undefined;

  constructor() {
    super();
    this.prop.hasName = this.prop.showTip = false;
  }

  get dataSource(): ItemInfo | undefined {
    return this._piece;
  }
  set dataSource(piece: ItemInfo | undefined) {
    this._piece = this.prop.dataSource = piece;
    // Read only after the prop has its new piece, since the template belongs to the piece that the
    // prop holds.
    const { template } = this.prop;
    this.box_bg.visible = !!piece;
    // The tick is looked up at assignment, so a toggle in the model shows only once the cell is
    // given its piece again.
    this.img_select.visible = !!piece && Global.model.equipRecycle.isSelected(piece);
    this.lb_name.text = template?.name ?? '';
    if (template) this.lb_name.color = template.color;
  }
}
