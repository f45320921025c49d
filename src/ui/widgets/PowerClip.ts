import type { FontClip } from '../../kit/display/FontClip';
import type { Node } from '../../kit/display/Node';

/** Combat power on a box with the digits "fc_1", the lettering "image_power" and the ground "image_bgpower". */
export class PowerClip {
  private readonly _digits: FontClip;
  private readonly _icon: Node | undefined;
  private readonly _ground: Node | undefined;

  constructor(box: Node) {
    this._digits = box.getChildByName('fc_1') as FontClip;
    this._icon = box.getChildByName('image_power');
    this._ground = box.getChildByName('image_bgpower');
    for (const node of [this._digits, this._icon, this._ground]) node?.on('resize', this, this.center);
  }

  get value(): string {
    return this._digits.value;
  }
  set value(value: number | string) {
    this._digits.value = value;
  }

  /** Lettering and digits stand side by side in the middle of the ground. */
  private center() {
    const { _digits: digits, _icon: icon, _ground: ground } = this;
    if (!icon || !ground) return;
    const gap = 6;
    const width = icon.displayWidth + gap + digits.displayWidth;
    icon.x = Math.round(ground.x + (ground.displayWidth - width) / 2);
    digits.x = icon.x + icon.displayWidth + gap;
  }
}
