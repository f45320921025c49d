import { ResCount } from '../base/ResCount';
import { Scene_data } from '../base/Scene_data';
import { ParticleManager } from '../effect/ParticleManager';
import { type RoleHead, SKIN_STRIDE } from '../files/RoleFile';
import { Vector2D } from '../math/Vector2D';
import { Vector3D } from '../math/Vector3D';
import type { AnimData } from './AnimData';
import { BoneSocketData } from './BoneSocketData';
import { MeshData } from './MeshData';
import { posedVertices } from './posedVertices';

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
  /** Twice the room that it takes on the stage around its feet, at a scale of 1. */
  readonly span: number;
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
    // Old files have no hit box, and a giant's may be as small as a man's. Seen from above, he loses a quarter of his height.
    const reach = Math.max(0, ...this.meshAry.map(({ vertices }) => reachOf(vertices)));
    this.span = Math.ceil(Math.max(skin.hitBox.y * 3, reach * 1.5));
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

  /** As it begins to stand: a serpent is modelled stretched out, and lies coiled. Measured when somebody first asks. */
  get extent(): Extent {
    if (this._extent) return this._extent;
    const stand = this.animDic.get('stand');
    let [radius, bottom, top, back, front] = [0, 0, 0, 0, 0];
    for (const { uid, vertices } of this.meshAry) {
      const places = stand?.frameCount ? posedVertices(vertices, stand.boneQPAry[uid]!) : modelled(vertices);
      for (let i = 0; i < places.length; i += 3) {
        const [x, y, z] = [places[i]!, places[i + 1]!, places[i + 2]!];
        radius = Math.max(radius, Math.hypot(x, z));
        bottom = Math.min(bottom, y);
        top = Math.max(top, y);
        back = Math.min(back, z);
        front = Math.max(front, z);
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

function reachOf(vertices: Float32Array) {
  let square = 0;
  for (let i = 0; i < vertices.length; i += SKIN_STRIDE)
    square = Math.max(square, vertices[i]! ** 2 + vertices[i + 1]! ** 2 + vertices[i + 2]! ** 2);
  return Math.sqrt(square);
}

/** In the pose that it was modelled in, z is up. */
function modelled(vertices: Float32Array): Float32Array {
  const places = new Float32Array((vertices.length / SKIN_STRIDE) * 3);
  for (let from = 0, to = 0; from < vertices.length; from += SKIN_STRIDE, to += 3)
    places.set([vertices[from]!, vertices[from + 2]!, vertices[from + 1]!], to);
  return places;
}

function corners(w: number, h: number, l: number) {
  return [0, h].flatMap((y) => [
    new Vector3D(-w, y, -l),
    new Vector3D(w, y, -l),
    new Vector3D(w, y, l),
    new Vector3D(-w, y, l),
  ]);
}
