import { POSE_WIDTH } from '../char/PoseTexture';
import { MAX_BONES } from '../files/RoleFile';
import { Shader3D } from '../gl/Shader3D';
import { placeOf } from './members';

/** How a bone turns and shifts, out of uniforms. */
const bonesOfOne = `
vec4 turnOf(float bone) {
  return boneQ[int(bone)];
}
vec3 shiftOf(float bone) {
  return boneD[int(bone)];
}`;

/** The same for many figures in poses of their own, out of a texture with two texels a bone. */
const bonesOfMany = `
uniform highp sampler2D poses;
uniform float poseRows;
vec4 texel(float index) {
  float row = floor(index / ${POSE_WIDTH}.0);
  vec2 place = vec2(index - row * ${POSE_WIDTH}.0, row) + 0.5;
  return texture2D(poses, place / vec2(${POSE_WIDTH}.0, poseRows));
}
vec4 turnOf(float bone) {
  return texel(members[int(member) * 4].w + bone * 2.0);
}
vec3 shiftOf(float bone) {
  return texel(members[int(member) * 4].w + bone * 2.0 + 1.0).xyz;
}`;

/** Moves a vertex with its four bones: each turns it, then shifts it, and their weights blend the results. */
const skinning = `
vec3 turn(vec4 q, vec3 p) {
  vec3 t = 2.0 * cross(q.xyz, p);
  return p + q.w * t + cross(q.xyz, t);
}
vec4 qdv(float bone, vec3 p) {
  return vec4(turn(turnOf(bone), p) + shiftOf(bone), 1.0);
}
vec4 getQDdata(vec3 p) {
  vec4 sum = qdv(boneID.x, p) * boneWeight.x + qdv(boneID.y, p) * boneWeight.y
    + qdv(boneID.z, p) * boneWeight.z + qdv(boneID.w, p) * boneWeight.w;
  sum.x = -sum.x;
  return sum;
}`;

/** The same for a direction. A mesh without normals stays without. */
const skinningOfNormals = `
vec4 qdvNrm(float bone, vec3 p) {
  return vec4(turn(turnOf(bone), p), 1.0);
}
vec4 getQDdataNrm(vec3 p) {
  vec4 sum = qdvNrm(boneID.x, p) * boneWeight.x + qdvNrm(boneID.y, p) * boneWeight.y
    + qdvNrm(boneID.z, p) * boneWeight.z + qdvNrm(boneID.w, p) * boneWeight.w;
  sum.x = -sum.x;
  sum.xyz /= max(length(sum.xyz), 0.000001);
  return sum;
}
vec3 world(vec4 direction) {
  return (rotationMatrix3D * vec4(getQDdataNrm(direction.xyz).xyz, 0.0)).xyz;
}`;

/** Light from all around, as nine coefficients of spherical harmonics. */
const probes = `
vec3 probeLight(vec3 n) {
  return sh[0] * 0.28209479177387814
    - sh[1] * 0.4886025119029199 * n.y
    + sh[2] * 0.4886025119029199 * n.z
    - sh[3] * 0.4886025119029199 * n.x
    + sh[4] * 1.0925484305920792 * n.x * n.y
    - sh[5] * 1.0925484305920792 * n.y * n.z
    + sh[6] * 0.31539156525252005 * (3.0 * n.z * n.z - 1.0)
    - sh[7] * 1.0925484305920792 * n.z * n.x
    + sh[8] * 0.5462742152960396 * (n.x * n.x - n.y * n.y);
}`;

/** Draws skinned meshes; the fragment text comes from the material. */
export class MaterialAnimShader extends Shader3D {
  static readonly key: string = 'MaterialAnimShader';

  /**
   * For programs that skin vertices themselves; they declare boneID and boneWeight before it, and boneQ and boneD, or
   * give their own `turnOf` and `shiftOf`.
   */
  static getMd5M44Str(bones = bonesOfOne) {
    return bones + skinning;
  }
  static getMd5M44NrmStr() {
    return skinningOfNormals;
  }

  /** `paramAry` by name. */
  protected get options() {
    const [usePbr, useNormal, , , lightProbe, directLight, noLight] = this.paramAry;
    return { usePbr, useNormal, lightProbe, directLight, noLight };
  }

  override binLocation(): Record<string, number> {
    const { usePbr, useNormal, lightProbe, directLight } = this.options;
    return {
      pos: 0,
      v2Uv: 1,
      boneID: 2,
      boneWeight: 3,
      ...((usePbr || lightProbe || directLight) && { normal: 4 }),
      ...(usePbr && useNormal && { tangent: 5, bitangent: 6 }),
    };
  }

  /** Declares what a skinned vertex has, and moves it. The uniform is that of `placeOf`. */
  protected static skin(matrix: string) {
    return `
attribute vec4 pos;
attribute vec2 v2Uv;
attribute vec4 boneID;
attribute vec4 boneWeight;
${placeOf(matrix)}
#ifdef BATCHED
${bonesOfMany}
#else
uniform vec4 boneQ[${MAX_BONES}];
uniform vec3 boneD[${MAX_BONES}];
${bonesOfOne}
#endif
${skinning}`;
  }

  override getVertexShaderString() {
    const { usePbr, useNormal, lightProbe, directLight, noLight } = this.options;
    const frame = usePbr && useNormal;
    const normals = usePbr || lightProbe || directLight;
    const lines = (...parts: [unknown, string][]) =>
      parts.flatMap(([wanted, text]) => (wanted ? [text] : [])).join('\n');
    return `${MaterialAnimShader.skin('posMatrix3D')}
uniform mat4 vpMatrix3D;
varying vec2 v0;
${lines(
  [lightProbe, 'uniform vec3 sh[9];'],
  [directLight && !lightProbe, 'uniform vec3 sunDirect;\nuniform vec3 sunColor;\nuniform vec3 ambientColor;'],
  [lightProbe || directLight, 'varying vec3 v2;'],
  [!lightProbe && !directLight && !noLight, 'varying vec2 v2;'],
  [normals, 'attribute vec4 normal;\nuniform mat4 rotationMatrix3D;'],
  [usePbr, `varying vec3 v1;\nvarying ${useNormal ? 'mat3' : 'vec3'} v4;`],
  [frame, 'attribute vec4 tangent;\nattribute vec4 bitangent;'],
)}
${lines([normals, skinningOfNormals], [lightProbe, probes])}
void main() {
  v0 = v2Uv;
  vec4 point = place() * getQDdata(pos.xyz);
  gl_Position = vpMatrix3D * point;
${lines(
  [normals, '  vec3 n = world(normal);'],
  [usePbr, '  v1 = point.xyz;'],
  [usePbr, frame ? '  v4 = mat3(world(tangent), world(bitangent), n);' : '  v4 = n;'],
  [lightProbe, '  v2 = probeLight(n);'],
  [directLight && !lightProbe, '  v2 = sunColor * clamp(dot(n, sunDirect), 0.0, 1.0) + ambientColor;'],
  [!lightProbe && !directLight && !noLight, '  v2 = v2Uv;'],
)}
}`;
  }
}
