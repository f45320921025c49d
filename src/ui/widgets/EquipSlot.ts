import type { ItemInfo } from '#proto/item';
import type { Image } from '../../kit/display/Image';
import { box, build, control, image } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { PropsViewWithToBetter } from '../cells/PropsViewWithToBetter';
import { HongdianManager } from '../hongdian/HongdianManager';
import { signOfSlot, type SlotSign } from './slotSigns';

/** The side of a slot; give it a `scale` for a larger one. */
export const SLOT = 62;
const FRAME = 6;
const DOT = { x: SLOT - 14, y: -6 };

const chosen = image({
  name: 'img_chosen',
  skin: 'Common/xuanzhong.png',
  x: -FRAME,
  y: -FRAME,
  width: SLOT + 2 * FRAME,
  height: SLOT + 2 * FRAME,
  mouseEnabled: false,
});

export interface EquipSlotProps extends NodeProps {
  /** One of `EquipPosEnum`. */
  slot: number;
  /** What it shows while it is empty; by default, what is worn there. */
  sign?: SlotSign;
}

/** The place of one worn piece, with a sign while it is empty. It stands in a `SlotGroup`. */
export class EquipSlot extends Node {
  private readonly _ground = this.addChild(
    build(
      box({ width: SLOT, height: SLOT }, [
        image({ skin: 'GameMain/Cell_01.png', width: SLOT, height: SLOT }),
        image({ name: 'img_sign', centerX: 0, centerY: 0, alpha: 0.35 }),
      ]),
    ),
  );
  readonly cell = this.addChild(new PropsViewWithToBetter(0));
  private _frame: Image | undefined;

  constructor() {
    super();
    this.size(SLOT, SLOT);
    // What is worn fits its wearer, whoever looks at it.
    this.cell.hasBg = this.cell.showNotSp = false;
    this.cell.on('change', this, () => (this._ground.img_sign.visible = !this.cell.template));
  }

  get slot(): number {
    return this.cell.slot;
  }
  set slot(value: number) {
    this.cell.slot = value;
    if (!this._ground.img_sign.skin) this.sign = signOfSlot(value);
  }

  set sign(value: SlotSign) {
    this._ground.img_sign.skin = `Common/slot_${value}.png`;
  }

  get isEmpty(): boolean {
    return this._ground.img_sign.visible;
  }

  /** The bag has a piece for it that a click wears. */
  get hasAddMark(): boolean {
    return !this.cell.isadd;
  }

  get selected(): boolean {
    return !!this._frame?.visible;
  }
  set selected(value: boolean) {
    if (value) this._frame ??= this.addChild(build(chosen));
    if (this._frame) this._frame.visible = value;
  }

  set red(value: boolean) {
    HongdianManager.instance.setHongdian(this, value, DOT.x, DOT.y);
  }

  /**
   * With a kind of equipment it offers the bag's best piece for that rebirth level: while it is empty, or in place of a weaker one
   * where no prompt does.
   */
  show(piece: ItemInfo | undefined, kind?: string, rebirthLevel = 0) {
    const { cell } = this;
    cell.kind = kind;
    cell.zsLv = rebirthLevel;
    cell.dataSource = piece;
  }
}

export const equipSlot = control<EquipSlot, EquipSlotProps>(EquipSlot);
