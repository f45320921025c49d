import type { MaterialConstant } from '../files/MaterialFile';
import type { Vector4 } from '../files/Velk3dByteArray';

/** Something that changes a named parameter while it is drawn. */
export interface ConstTarget {
  paramName: string;
  targetOffset: number;
  currentValue: ArrayLike<number>;
}

/** One slot of a material's constants, with up to four named parameters in its four floats. */
export class ConstItem {
  readonly id: number;
  readonly name: string;
  /** The slot's first float. */
  readonly offset: number;
  readonly value: Vector4;
  readonly params: readonly { name: string; type: number; index: number }[];

  constructor(
    file: MaterialConstant,
    /** The constants of the whole material. */
    readonly vecNum: Float32Array,
  ) {
    this.id = file.id;
    this.name = `fc${file.id}`;
    this.offset = file.id * 4;
    this.value = file.value;
    this.params = [
      { name: file.paramName0, type: file.param0Type, index: file.param0Index },
      { name: file.paramName1, type: file.param1Type, index: file.param1Index },
      { name: file.paramName2, type: file.param2Type, index: file.param2Index },
      { name: file.paramName3, type: file.param3Type, index: file.param3Index },
    ];
    const { x, y, z, w } = file.value;
    [x, y, z, w].forEach((value, i) => (vecNum[this.offset + i] = value));
  }

  has(paramName: string) {
    return this.params.some(({ name }) => name === paramName);
  }

  setDynamicOffset(item: ConstTarget) {
    const param = this.params.find(({ name }) => name === item.paramName);
    if (param) item.targetOffset = param.index + this.offset;
  }

  setDynamic(item: ConstTarget) {
    this.setDynamicDirect(item.currentValue, item.targetOffset);
  }

  /** Writes nothing at all when the values would run past the material's last slot. */
  setDynamicDirect(values: ArrayLike<number>, offset: number) {
    if (offset + values.length <= this.vecNum.length) this.vecNum.set(values, offset);
  }
}
