import { Scene_data } from '../../base/Scene_data';
import type { ItemCommon } from '../../files/effectCommon';
import type { Shader3D } from '../../gl/Shader3D';
import type { Material } from '../../res/Material';
import { allReady } from '../../res/PictureSlot';
import { Curve } from './Curve';
import { DynamicConstItem } from './DynamicConstItem';
import { DynamicTexItem } from './DynamicTexItem';

/** What an effect's item adds to the material that it shares with others. It holds one use of the material. */
export class MaterialParam {
  readonly dynamicTexList: DynamicTexItem[];
  readonly dynamicConstList: DynamicConstItem[];
  /** The item's program; its use is given back with the material's. */
  shader: Shader3D | null = null;
  /** Milliseconds after which the constants start again. */
  private _round: number;

  /** `life` is in frames: the length of the ramps, and one round of the constants. */
  constructor(
    readonly material: Material,
    { texAry, conAry }: ItemCommon['materialParamData'],
    life: number,
  ) {
    this._round = life ? life * Scene_data.frameTime : Infinity;
    this.dynamicTexList = material.texList
      .filter(({ isParticleColor, isDynamic }) => isParticleColor || isDynamic)
      .map((slot) => new DynamicTexItem(slot));
    this.dynamicConstList = material.constList.flatMap((slot) =>
      slot.params.filter(({ type }) => type).map(({ name, type }) => new DynamicConstItem(slot, name, type)),
    );
    for (const item of this.dynamicTexList) {
      const entry = texAry.findLast(({ paramName }) => named(this.dynamicTexList, paramName) === item);
      if (item.isParticleColor) item.creatTextureByCurve(new Curve(entry?.curve ?? undefined), life);
      else item.url = entry?.url ?? '';
    }
    for (const { paramName, curve } of conAry) {
      const item = named(this.dynamicConstList, paramName);
      if (item) item.curve = new Curve(curve);
    }
  }

  /** Fetches the pictures that are not there yet. */
  loadTextures() {
    for (let i = 0; i < this.dynamicTexList.length; i++) this.dynamicTexList[i]!.load();
  }

  isTexReady() {
    return this.material.ready && allReady(this.dynamicTexList);
  }

  /** The samples of the item's colour ramp, if its material has one. */
  get ramp() {
    return this.dynamicTexList.find(({ isParticleColor }) => isParticleColor)?.ramp ?? null;
  }

  /** What the only slot shows that is no ramp. */
  get picture() {
    for (let i = 0; i < this.dynamicTexList.length; i++)
      if (!this.dynamicTexList[i]!.isParticleColor) return this.dynamicTexList[i]!.texture;
    const { texList } = this.material;
    for (let i = 0; i < texList.length; i++) if (!texList[i]!.isParticleColor) return texList[i]!.texture;
    return null;
  }

  setMaterialTexture(shader: Shader3D) {
    const context = Scene_data.context3D;
    const { texList } = this.material;
    for (let i = 0; i < texList.length; i++) {
      const { isDynamic, isParticleColor, name, texture, id } = texList[i]!;
      if (!isDynamic && !isParticleColor) context.setRenderTexture(shader, name, texture, id);
    }
    for (let i = 0; i < this.dynamicTexList.length; i++) {
      const { target, texture } = this.dynamicTexList[i]!;
      context.setRenderTexture(shader, target.name, texture, target.id);
    }
  }

  /** Brings the material's constants to a moment of an item's clock. Others share them, so do it before each draw. */
  update(clock: { readonly time: number }) {
    const { material, dynamicConstList } = this;
    if (material.fcNum <= 0) return;
    const { frameTime } = Scene_data;
    const time = clock.time % this._round;
    const frame = Math.trunc(time / frameTime);
    for (let i = 0; i < dynamicConstList.length; i++)
      if (dynamicConstList[i]!.update(frame)) material.version++;
    material.update(material.hasTime ? time * material.timeSpeed : 0);
  }

  destory() {
    for (const item of this.dynamicTexList) item.destory();
    this.material.useNum--;
    if (this.shader) this.shader.useNum--;
    this.shader = null;
  }
}

/** Of several with one name, the first takes the file's entry. */
function named<T extends { paramName: string }>(items: readonly T[], name: string) {
  return items.find(({ paramName }) => paramName === name);
}
