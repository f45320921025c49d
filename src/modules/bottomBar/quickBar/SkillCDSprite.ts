import { Image } from '../../../kit/display/Image';
import { Node } from '../../../kit/display/Node';
import { Sector } from '../../../kit/display/Sector';

const shade = { tint: 0x060302, alpha: 0.72 };

/** A skill's round icon. While the skill cools down, a hand wipes the shade off it, clockwise. */
export class SkillCDSprite extends Node {
  private readonly _icon = this.addChild(new Image());
  private readonly _shade = this.addChild(new Sector(shade.tint));
  private readonly _hand = this.addChild(new Image());

  constructor(size: number) {
    super();
    const radius = size / 2;
    this.size(size, size);
    this._icon.size(size, size);
    Object.assign(this._shade.pos(radius, radius), { name: 'shade', alpha: shade.alpha });
    Object.assign(this._hand.pos(radius, radius), {
      skin: 'NewGameMain/skillHand.png',
      height: radius,
      anchorX: 0.5,
      anchorY: 1,
    });
    this.setShow(false);
  }

  setTexture(url: string) {
    this._icon.skin = url;
  }

  /** From 1, with the whole cool-down ahead, to -1. */
  setAngle(value: number) {
    const ahead = (value + 1) / 2;
    this._shade.draw(this.width / 2, ahead);
    this._hand.rotation = -360 * ahead;
  }

  setShow(isCooling: boolean) {
    this._shade.visible = this._hand.visible = isCooling;
  }
}
