import { ResCount } from '../base/ResCount';
import { Scene_data } from '../base/Scene_data';
import { ParticleManager } from '../effect/ParticleManager';
import { type RoleHead, SKIN_STRIDE } from '../files/RoleFile';
import { Vector2D } from '../math/Vector2D';
import { Vector3D } from '../math/Vector3D';
import type { AnimData } from './AnimData';
import { BoneSocketData } from './BoneSocketData';
import { MeshData } from './MeshData';

let count = 0;

/** The upright cylinder around a role's vertices, with the role's own scale. */
export interface Extent {
  readonly radius: number;
  readonly bottom: number;
  readonly top: number;
  /** Half of what it measures from its nose to its tail. */
  readonly halfLength: number;
}

/** A role as its file describes it, shared by all characters that look like it. */
export class SkinMesh extends ResCount {
  readonly id = ++count;
  readonly meshAry: readonly MeshData[];
  /** By the action's name. */
  readonly animDic = new Map<string, AnimData>();
  readonly boneSocketDic: ReadonlyMap<string, BoneSocketData>;
  readonly socketBones: readonly number[];
  readonly fileScale: number;
  /** How high above the feet the name stands. */
  readonly tittleHeight: number;
  /** Half-width, then height. */
  readonly hitBox: Vector2D;
  private _effects: ReadonlySet<string>;
  private _extent: Extent | undefined;
  private _hitPosItem: readonly Vector3D[] | undefined;

  constructor(
    readonly url: string,
    { skin }: RoleHead,
  ) {
    super();
    this.meshAry = skin.meshes.map((mesh, uid) => new MeshData(mesh, uid, skin.sharedBindPoses));
    this.boneSocketDic = new Map(skin.sockets.map((socket) => [socket.name, new BoneSocketData(socket)]));
    this.socketBones = [...new Set(skin.sockets.map(({ index }) => index))];
    this.fileScale = skin.fileScale;
    this.tittleHeight = skin.tittleHeight;
    this.hitBox = new Vector2D(skin.hitBox.x, skin.hitBox.y);
    const effects = skin.meshes.flatMap(({ particleAry }) => particleAry.map(({ url }) => url));
    this._effects = new Set(effects);
    for (const effect of this._effects)
      ParticleManager.getInstance().registerUrl(Scene_data.fileRoot + effect);
  }

  /**
   * The corners of the box that is hit: four on the ground, then the same four above them. A wolf is hit at its head, too:
   * the box is at least as long as what is seen.
   */
  get hitPosItem(): readonly Vector3D[] {
    if (this._hitPosItem) return this._hitPosItem;
    const { x: halfWidth, y: height } = this.hitBox;
    const halfLength = Math.max(halfWidth, this.extent.halfLength / this.fileScale);
    return (this._hitPosItem = corners(halfWidth, height, halfLength));
  }

  /** In the pose that it was modelled in, where z is up. Measured when somebody first asks. */
  get extent(): Extent {
    if (this._extent) return this._extent;
    let [radius, bottom, top, back, front] = [0, 0, 0, 0, 0];
    for (const { vertices } of this.meshAry) {
      for (let i = 0; i < vertices.length; i += SKIN_STRIDE) {
        radius = Math.max(radius, Math.hypot(vertices[i]!, vertices[i + 1]!));
        bottom = Math.min(bottom, vertices[i + 2]!);
        top = Math.max(top, vertices[i + 2]!);
        back = Math.min(back, vertices[i + 1]!);
        front = Math.max(front, vertices[i + 1]!);
      }
    }
    const { fileScale } = this;
    return (this._extent = {
      radius: radius * fileScale,
      bottom: bottom * fileScale,
      top: top * fileScale,
      halfLength: ((front - back) / 2) * fileScale,
    });
  }

  loadMaterial() {
    for (const mesh of this.meshAry) mesh.loadMaterial();
  }

  destory() {
    for (const effect of this._effects)
      ParticleManager.getInstance().releaseUrl(Scene_data.fileRoot + effect);
    for (const mesh of this.meshAry) mesh.destory();
    this.animDic.clear();
  }
}

function corners(w: number, h: number, l: number) {
  return [0, h].flatMap((y) => [
    new Vector3D(-w, y, -l),
    new Vector3D(w, y, -l),
    new Vector3D(w, y, l),
    new Vector3D(-w, y, l),
  ]);
}
