import type { MaterialParam } from '../files/arrays';
import type { ConstItem, ConstTarget } from './ConstItem';
import type { Material } from './Material';
import { allReady, PictureSlot } from './PictureSlot';
import type { TexItem } from './TexItem';

/** A picture that one display puts into a slot of its shared material. */
export class DynamicBaseTexItem extends PictureSlot {
  paramName = '';
  target: TexItem | null = null;
  url = '';
  isParticleColor = false;

  load() {
    this.fetch(this.url, 0, this.target?.mipmap);
  }
}

/** A value that one display gives to a named parameter of its shared material. */
export class DynamicBaseConstItem implements ConstTarget {
  target: ConstItem | null = null;
  paramName = '';
  currentValue: number[] = [];
  targetOffset = 0;
  private _type = 0;

  /** How many floats it has. */
  get type() {
    return this._type;
  }
  set type(value: number) {
    this._type = value;
  }

  setTargetInfo(target: ConstItem | null, paramName: string, type: number) {
    this.target = target;
    this.paramName = paramName;
    this.type = type;
    target?.setDynamicOffset(this);
    this.currentValue = Array.from({ length: type }, () => 0);
  }

  setCurrentVal(...values: number[]) {
    values.forEach((value, i) => (this.currentValue[i] = value));
  }

  update(_time = 0) {
    this.target?.setDynamic(this);
  }
}

/** What one display changes on the material that it shares with others. */
export class MaterialBaseParam {
  material: Material | null = null;
  dynamicTexList: DynamicBaseTexItem[] = [];
  dynamicConstList: DynamicBaseConstItem[] = [];
  private _own: Float32Array | null = null;

  /** Whether every picture has come, or can't be had. */
  get ready() {
    return allReady(this.dynamicTexList);
  }

  setData(material: Material, entries: readonly MaterialParam[]) {
    this.material = material;
    this.dynamicTexList = [];
    this.dynamicConstList = [];
    for (const entry of entries) {
      if (entry.type) this.addConst(material, entry);
      else this.addTexture(material, entry);
    }
  }

  /** What the display puts into a slot of the material, if anything. */
  replacement(slot: TexItem) {
    for (let i = this.dynamicTexList.length - 1; i >= 0; i--) {
      if (this.dynamicTexList[i]!.target === slot) return this.dynamicTexList[i]!;
    }
    return null;
  }

  private addTexture(material: Material, { name, url = '' }: MaterialParam) {
    const item = new DynamicBaseTexItem();
    item.paramName = name;
    item.url = url;
    item.target = material.texList.find(({ paramName }) => paramName === name) ?? null;
    this.dynamicTexList.push(item);
    item.load();
  }

  /** Fetches the pictures that are not there yet. */
  loadTextures() {
    for (const item of this.dynamicTexList) item.load();
  }

  private addConst(material: Material, { name, type, x = 0, y = 0, z = 0 }: MaterialParam) {
    const item = new DynamicBaseConstItem();
    const target = material.constList.find((constant) => constant.has(name)) ?? null;
    item.setTargetInfo(target, name, type);
    item.setCurrentVal(...[x, y, z].slice(0, type));
    this.dynamicConstList.push(item);
  }

  /** Writes the values into the material's constants, for one draw. */
  update() {
    const { material, dynamicConstList } = this;
    if (!material || !dynamicConstList.length) return;
    this._own ??= new Float32Array(material.fcData.length);
    this._own.set(material.fcData);
    for (const item of dynamicConstList) item.update();
    material.version++;
  }

  /** Puts the material's own values back, so that others don't draw with this display's. */
  revert() {
    if (!this._own || !this.dynamicConstList.length) return;
    this.material!.fcData.set(this._own);
    this.material!.version++;
  }

  destory() {
    for (const item of this.dynamicTexList) item.destory();
    this.dynamicTexList = [];
    this.dynamicConstList = [];
  }
}
