/*
 * Paints a gradient sky into the six faces of a cube texture and draws it on a box that moves with
 * the camera. One table of directions serves both: painting asks it where each texel looks, and
 * the box takes its corners from it, so picture and geometry agree. The painting happens once,
 * when the sky is made; later frames only move and draw the box.
 */
import { Scene_data } from '../../base/Scene_data';
import { Display3D } from '../../display/Display3D';
import { attribute, programOf } from '../../gl/fixedPrograms';
import { ObjData } from '../../res/ObjData';
import { CubeTexture } from '../../spare/gl/CubeTexture';
import { placeWith } from '../../spare/gl/placeWith';
import { SkyShader } from '../../spare/shaders/simpleShaders';

const SIDE = 64;
const RADIUS = 2000;
const colours = { zenith: [52, 104, 190], horizon: [214, 226, 236], below: [110, 120, 116] };

/** The direction of each face's texel; u and v run from -1 to 1. */
const faces = [
  (u: number, v: number) => [1, -v, -u],
  (u: number, v: number) => [-1, -v, u],
  (u: number, v: number) => [u, 1, v],
  (u: number, v: number) => [u, -1, -v],
  (u: number, v: number) => [u, -v, 1],
  (u: number, v: number) => [-u, -v, -1],
];

function paint(direction: (typeof faces)[number]) {
  const pixels = new ImageData(SIDE, SIDE);
  for (let i = 0; i < SIDE * SIDE; i++) {
    // Samples texel centres: of 64 columns, the first gives -0.984 and the last 0.984, never the
    // edge itself.
    const way = direction((((i % SIDE) + 0.5) * 2) / SIDE - 1, ((Math.floor(i / SIDE) + 0.5) * 2) / SIDE - 1);
    const up = way[1]! / Math.hypot(...way);
    // The blend is complete once `up` reaches a third, about 19 degrees from the horizon. At 0.1
    // the share is 0.3, which takes red from 214 to about 165 on the way to the zenith.
    const [far, share] = [up > 0 ? colours.zenith : colours.below, Math.min(Math.abs(up) * 3, 1)];
    pixels.data.set([...colours.horizon.map((part, k) => part + (far[k]! - part) * share), 255], i * 4);
  }
  return pixels;
}

/** A box around the camera, with a painted sky on it. */
export class Sky extends Display3D {
  /**
   * The order of `faces` is that of a cube map: +x, -x, +y, -y, +z, -z.
   */
  private readonly _picture = new CubeTexture(faces.map(paint));
  private readonly _mesh = new ObjData();

  constructor() {
    super();
    const corners = faces.flatMap((face) => [face(-1, -1), face(1, -1), face(1, 1), face(-1, 1)]).flat();
    // Two triangles on each face's own four corners; face 2 gets 8, 9, 10, 8, 10, 11.
    const indices = faces.flatMap((_, i) => [0, 1, 2, 0, 2, 3].map((corner) => i * 4 + corner));
    this._mesh._setBuffer([attribute(0, 3, corners), attribute(1, 3, corners)], Uint16Array.from(indices));
    // The corners lie at about 3464 from the camera, still within the viewer's far plane of 4000.
    this.scale = RADIUS;
  }

  override update() {
    const { context3D: context, cam3D: camera } = Scene_data;
    const shader = programOf(SkyShader);
    // Moved before it is placed, so the camera stays in the middle and can never come nearer to
    // the sky.
    [this.x, this.y, this.z] = [camera.x, camera.y, camera.z];
    if (!placeWith(shader, this.posMatrix)) return;
    context.cullFaceBack(false);
    context.setRenderTextureCube(shader, 's_texture', this._picture, 0);
    this._mesh._bufferState!.bind();
    context.drawCallL3d(this._mesh.treNum);
  }
}
