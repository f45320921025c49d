/*
 * Shows a number in gold digits beside its lettering on a band of 320 × 44. The fixed box of three
 * pieces goes to a `PowerClip`, which centres lettering and digits anew when one of the pieces
 * resizes.
 */
import { box, build, control, fontClip, image } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { PowerClip } from './PowerClip';

const size = { width: 320, height: 44 } as const;

/**
 * `PowerClip` finds these children by name, so a renamed one is no longer centred.
 */
const plate = box(size, [
  image({ name: 'image_bgpower', skin: 'Common/band.png', ...size }),
  image({ name: 'image_power', skin: 'Common/zhandouli.png', centerY: 0 }),
  fontClip({ name: 'fc_1', skin: 'Common/num_gold.png', sheet: '0123456789+-', centerY: 0 }),
]);

/** "战力" and its digits, in the middle of a band. */
export class PowerPlate extends Node {
  private readonly _digits = new PowerClip(this.addChild(build(plate)));

  constructor() {
    super();
    this.size(size.width, size.height);
    this.value = 0;
  }

  get value(): number {
    // The clip hands its digits back as a string.
    return Number(this._digits.value);
  }
  set value(power: number) {
    this._digits.value = power;
  }
}

export const powerPlate = control<PowerPlate, NodeProps>(PowerPlate);
