import type { ItemInfo } from '#proto/item';
import { build, image } from '../../kit/display/layout';
import { EquipSlot } from '../../ui/widgets/EquipSlot';

/** A position of a gold body. Its add mark knows other rules than that of a worn piece. */
export class GoldSlot extends EquipSlot {
  readonly imgAdd = this.addChild(
    Object.assign(
      build(image({ name: 'imgAdd', skin: 'Common/Add.png', centerX: 0, centerY: 0, visible: false })),
      // Nearly the whole cell, for a thumb.
      { hitArea: { x: -7, y: -7, width: 54, height: 54 } },
    ),
  );

  showPiece(piece: ItemInfo | undefined, canAdd: boolean) {
    this.cell.star = piece?.star ?? 0;
    this.show(piece);
    this.imgAdd.visible = canAdd;
  }
}
