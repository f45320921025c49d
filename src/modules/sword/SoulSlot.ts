/*
 * Draws one place of the ring as a disc with a lock, a soul picture, a choice mark and a caption.
 * The owner passes the whole state to `show`, which sets every part anew, so a slot can be redrawn
 * in any order. Pressing is handled inside and only scales the picture.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { color, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';

export const SOUL_SLOT = 92;
const PRESSED = 1.2;
const DOT_FROM_RIGHT = 30;
/**
 * Anchored at its middle, 46 by 46, so a picture grows evenly to all sides when pressed.
 */
const disc = { x: SOUL_SLOT / 2, y: SOUL_SLOT / 2, anchorX: 0.5, anchorY: 0.5 } as const;

const SoulSlotUI = view(
  'ui.modules.Sword.SoulSlotUI',
  box({ width: SOUL_SLOT, height: SOUL_SLOT }, [
    image({ name: 'img_select', skin: 'Sword/select.png', ...disc, visible: false }),
    image({ name: 'img_lock', skin: 'Sword/lock.png', ...disc }),
    image({ name: 'img_soul', skin: 'Sword/pos_1.png', ...disc }),
    label({ name: 'lb_num', ...text.overlay, centerX: 0, y: SOUL_SLOT + 2 }),
  ]),
);

interface Soul {
  readonly slot: number;
  readonly name: string;
  /** Nothing while it is closed. */
  readonly level: number | undefined;
  readonly isChosen: boolean;
  readonly canRaise: boolean;
}

/** One of the six places in the ring around a sword. */
export class SoulSlot extends SoulSlotUI {
  constructor() {
    super();
    this.on('down', this, () => (this.img_soul.scale = PRESSED));
    // The pointer may leave the slot before it is released, so `out` must restore the size as
    // well.
    for (const end of ['up', 'out'] as const) this.on(end, this, () => (this.img_soul.scale = 1));
  }

  show({ slot, name, level, isChosen, canRaise }: Soul) {
    // Compared with `undefined`, since a slot at level 0 is open too and reads `LV0`.
    const isOpen = level !== undefined;
    this.img_soul.skin = `Sword/pos_${slot}.png`;
    this.img_soul.visible = isOpen;
    this.img_lock.visible = !isOpen;
    this.img_select.visible = isChosen;
    this.lb_num.text = isOpen ? `${name}LV${level}` : name;
    this.lb_num.color = isOpen ? color.bright : color.caption;
    // The dot is given 92 - 30 = 62 as its place.
    UIHelper.showBtnRedPoint(this, canRaise, SOUL_SLOT - DOT_FROM_RIGHT);
  }
}
