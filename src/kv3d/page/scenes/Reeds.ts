/*
 * Builds one mesh that holds all the stalks and draws it with a single call. Each vertex carries
 * the number of its copy and of its joint, which select a matrix from the two arrays filled anew
 * on each frame: one of places, one of bones. The bones are shared, so all stalks sway alike. One
 * scratch matrix serves both loops in turn, which makes the order of its resets matter.
 */
import { Scene_data } from '../../base/Scene_data';
import * as TimeUtil from '../../base/TimeUtil';
import { Display3D } from '../../display/Display3D';
import { attribute } from '../../gl/fixedPrograms';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { ObjData } from '../../res/ObjData';
import { placeWith } from '../../spare/gl/placeWith';
import { MaterialBatchAnimShader } from '../../spare/shaders/MaterialBatchAnimShader';

const { COPIES } = MaterialBatchAnimShader;
const reed = { joints: 6, step: 18, sides: 8, radius: 8, apart: 60 };
const DIRECT_LIGHT = [false, false, false, false, false, true, false, 0];

/** Six swaying stalks: copies of one skinned mesh, in one draw call. */
export class Reeds extends Display3D {
  private readonly _shader = new MaterialBatchAnimShader();
  private readonly _mesh = stalks();
  private readonly _bones = new Float32Array(reed.joints * 16);
  private readonly _places = new Float32Array(COPIES * 16);
  private readonly _joint = new Matrix3D();

  constructor() {
    super();
    this._shader.paramAry = DIRECT_LIGHT;
    this._shader.fragment = `precision mediump float;
varying vec2 v0;
varying vec3 v2;
void main() {
  gl_FragColor = vec4(mix(vec3(0.1, 0.5, 0.15), vec3(0.6, 0.8, 0.2), v0.y) * v2, 1.0);
}`;
    this._shader.encode();
  }

  override update() {
    const { context3D: context, light } = Scene_data;
    const { _shader: shader, _joint: joint } = this;
    if (!placeWith(shader, this.posMatrix)) return;
    for (let i = 0; i < COPIES; i++) {
      // Starts again from the display's own place, or each offset would add to the one before.
      this.posMatrix.copyTo(joint);
      // Centres the row: with 6 copies, 60 apart, x runs from -150 to 150.
      joint.prependTranslation((i - (COPIES - 1) / 2) * reed.apart, 0, 0);
      this._places.set(joint.m, i * 16);
    }
    // It still holds the last copy's place, which would otherwise get into the rotation and every
    // bone.
    joint.identity();
    context.setVcMatrix4fv(shader, 'rotationMatrix3D', joint.m);
    for (let i = 0; i < reed.joints; i++) {
      // The matrix is not reset between joints, so each one inherits the bends below it. Moving up
      // to the joint's height, turning and moving back makes it turn about that height: joint 2
      // about y = 36.
      joint.prependTranslation(0, i * reed.step, 0);
      // At most 6 degrees for each joint. Each lags half a radian behind the one below, so the
      // bend travels upwards; a sway takes about 2.5 seconds.
      joint.prependRotation(6 * Math.sin(TimeUtil.time / 400 - i / 2), Vector3D.Z_AXIS);
      joint.prependTranslation(0, -i * reed.step, 0);
      this._bones.set(joint.m, i * 16);
    }
    context.setVcMatrix4fv(shader, 'bone', this._bones);
    context.setVcMatrix4fv(shader, 'posMatrixAry', this._places);
    context.setVc3fv(shader, 'sunDirect', light.sunDirect);
    context.setVc3fv(shader, 'sunColor', light.sunColor);
    context.setVc3fv(shader, 'ambientColor', light.ambientColor);
    this._mesh._bufferState!.bind();
    context.drawCallL3d(this._mesh.treNum);
  }
}

/** A ring of vertices for each joint. */
function stalks() {
  const { joints, sides } = reed;
  const vertices = Array.from({ length: COPIES * joints * sides }, (_, i) => {
    // The sides count fastest, then the joints, then the copies. With 8 sides and 6 joints, vertex
    // 100 is side 4 of joint 0 in copy 2.
    const [copy, joint, side] = [Math.floor(i / sides / joints), Math.floor(i / sides) % joints, i % sides];
    const [x, z] = [Math.cos((side / sides) * 2 * Math.PI), Math.sin((side / sides) * 2 * Math.PI)];
    const up = joint / (joints - 1);
    // The neighbour on the same ring; the last side wraps around, so vertex 7 gets 0 and not 8.
    const next = i - side + ((side + 1) % sides);
    // The radius shrinks to 0 at the tip, and each vertex hangs on one bone with full weight. Two
    // triangles join each side to the ring above; the top ring has none above it and adds no
    // triangles.
    return {
      pos: [x * reed.radius * (1 - up), joint * reed.step, z * reed.radius * (1 - up)],
      uv: [side / sides, up, copy],
      bones: [joint, 0, 0, 0],
      weights: [1, 0, 0, 0],
      normal: [x, 0, z],
      triangles: up < 1 ? [i, i + sides, next, next, i + sides, next + sides] : [],
    };
  });
  const mesh = new ObjData();
  // The order of the names gives the attribute slots, from 0 for `pos` to 4 for `normal`. Sizes
  // are read from the first vertex, so all vertices need parts of equal length.
  mesh._setBuffer(
    (['pos', 'uv', 'bones', 'weights', 'normal'] as const).map((part, slot) =>
      attribute(
        slot,
        vertices[0]![part].length,
        vertices.flatMap((vertex) => vertex[part]),
      ),
    ),
    Uint16Array.from(vertices.flatMap(({ triangles }) => triangles)),
  );
  return mesh;
}
