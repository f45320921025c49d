import { Display3DSprite as Used, skyFor } from '../../display/Display3DSprite';
import { TexType } from '../../files/MaterialFile';
import type { Vector3D } from '../../math/Vector3D';
import type { Material } from '../../res/Material';
import { PictureAt } from '../../res/PictureSlot';
import { type Box, cornersOf } from '../math/Box';

/** `Display3DSprite` with a box of its own, and a picture beside its material. */
export class Display3DSprite extends Used {
  /** Its box in the world, which a scene's quadtree gives it. */
  aabb: Box | null = null;

  private _picture: PictureAt | null = null;
  private _aabbVect: Vector3D[] | null = null;

  /** The corners of its box; none while it has no box. */
  get aabbVect(): readonly Vector3D[] {
    return this.aabb ? (this._aabbVect ??= cornersOf(this.aabb)) : [];
  }

  /** A picture for displays that don't draw with their material. */
  setPicUrl(url: string) {
    this._picture?.destory();
    this._picture = new PictureAt(url);
  }

  get baseTexture() {
    return this._picture?.textureRes ?? null;
  }

  /** Whether every slot of a material has its picture. It is drawn without those that can't be had. */
  checkMaterialTexture(material: Material, param = this.materialParam) {
    return material.texList.every(
      (item) =>
        this.textureOf(item, param) ||
        (item.type === TexType.CUBEMAP && (material.useDynamicIBL || skyFor(material))),
    );
  }

  setPos(v: Vector3D) {
    this.x = v.x;
    this.y = v.y + 10;
    this.z = v.z;
  }

  override destory() {
    super.destory();
    this._picture?.destory();
    this._picture = null;
  }
}
