import type { ConstItem } from '../../res/ConstItem';
import { DynamicBaseConstItem } from '../../res/MaterialBaseParam';
import { Curve } from './Curve';

/** A parameter of a material that follows a curve over an item's time. */
export class DynamicConstItem extends DynamicBaseConstItem {
  curve = new Curve();

  constructor(
    override target: ConstItem,
    paramName: string,
    type: number,
  ) {
    super();
    this.setTargetInfo(target, paramName, type);
  }

  /** Writes the values of a frame into the material's constants, and tells whether that changed them. */
  override update(frame = 0) {
    const values = this.curve.getValue(frame);
    const constants = this.target.vecNum;
    const offset = this.targetOffset;
    // No more than the parameter has: the floats behind it are its neighbours'.
    const count = Math.min(this.type, values.length);
    if (offset + count > constants.length) return false;
    let changed = false;
    for (let i = 0; i < count; i++) {
      changed ||= constants[offset + i] !== Math.fround(values[i]!);
      constants[offset + i] = values[i]!;
    }
    return changed;
  }
}
