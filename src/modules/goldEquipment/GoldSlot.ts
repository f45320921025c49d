import type { ItemInfo } from '#proto/item';
import { build, image } from '../../kit/display/layout';
import { EquipSlot } from '../../ui/widgets/EquipSlot';

/** A position of a gold body. Its add mark knows other rules than that of a worn piece. */
export class GoldSlot extends EquipSlot {
  readonly imgAdd = this.addChild(
    build(image({ name: 'imgAdd', skin: 'Common/Add.png', centerX: 0, centerY: 0, visible: false })),
  );

  showPiece(piece: ItemInfo | undefined, canAdd: boolean) {
    this.cell.star = piece?.star ?? 0;
    this.show(piece);
    this.imgAdd.visible = !piece && canAdd;
  }
}
