/*
 * Shows the piece that a wearer has in one slot, over a grey picture of the sign. For the player
 * himself an empty slot offers a plus when the bag has a fitting piece, and a click on it puts
 * that piece on.
 */
import type { ItemInfo } from '#proto/item';
import { PickBy } from '../../../core/choosingEquipment';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { PropsView } from '../../../ui/cells/PropsView';
import type { Wearer } from '../../../ui/Wearer';
import { ZodiacSignsItemUI } from './ZodiacSignsItemUI';

/** The slot of one sign. */
export class ZodiacSignsItemRender extends ZodiacSignsItemUI {
  /**
   * Made once `super()` has built `box_equip`, and before the rest of the constructor uses it.
   */
  readonly prop = this.box_equip.addChild(new PropsView());

  constructor(readonly slot: number) {
    super();
    Object.assign(this.prop, { hasName: false, hasBg: false, x: -1, y: -1 });
    this.mcAdd.on('click', this, this.wear);
  }

  show(wearer: Wearer) {
    const piece = wearer.worn()[this.slot];
    // The pictures are numbered from 1: the slot `SX_SHU` takes number 1, the one after it number
    // 2.
    this.img_gray.skin = `EquipGrayIcon/qua01 (${this.slot - EquipPosEnum.SX_SHU + 1}).png`;
    this.prop.dataSource = piece;
    this.box_equip.visible = !!piece;
    this.mcAdd.visible = !piece && !wearer.isOther && !!this.spare;
  }

  private get spare(): ItemInfo | undefined {
    // Looked up at each use, so a click wears what the bag holds then, not what it held when the
    // plus appeared.
    return Global.model.props.getEquipByPos(this.slot, GameEnum.SHENGXIAO_EQUIP, PickBy.POWER);
  }

  private wear() {
    const { spare } = this;
    if (spare) Global.model.propsProxy.send304_EquipPutOn(this.slot, spare.realId);
  }
}
