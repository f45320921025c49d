/*
 * Builds the vertex program's text from the material's options, leaving out the declarations and
 * steps that a variant doesn't need. A point is blended from four bones, placed by the matrix of
 * its copy, then taken through camera and view. Normals, tangents and bitangents go through the
 * same bones with a w of 0, which drops the translation, and then through one rotation that all
 * copies share.
 */
import { MaterialAnimShader } from '../../shaders/MaterialAnimShader';

/**
 * Draws up to six copies of a skinned mesh at once, all in one pose. The third texture coordinate of a vertex names
 * its copy; bones come as matrices. The fragment text comes from the material.
 */
export class MaterialBatchAnimShader extends MaterialAnimShader {
  static override readonly key = 'Material_Batch_Anim_Shader';
  /**
   * The values of boneID must lie between 0 and 18. A matrix takes four uniform vectors, so 19
   * bones and 6 copies need 100 of the 128 that WebGL 1 guarantees.
   */
  static readonly BONES = 19;
  /**
   * The third coordinate of v2Uv indexes an array of this size, so it must lie between 0 and 5.
   */
  static readonly COPIES = 6;

  override getVertexShaderString() {
    const { usePbr, useNormal, lightProbe, directLight, noLight } = this.options;
    const frame = usePbr && useNormal;
    const normals = usePbr || lightProbe || directLight;
    // With both options set the light probe wins, since each would write v2.
    const sun = directLight && !lightProbe;
    // Here v2 is a vec2, not a vec3, so this case must exclude the other two.
    const mapped = !lightProbe && !directLight && !noLight;
    const when = (wanted: unknown, text: string) => (wanted ? text : '');
    return `
attribute vec4 pos;
attribute vec3 v2Uv;
attribute vec4 boneID;
attribute vec4 boneWeight;
uniform mat4 bone[${MaterialBatchAnimShader.BONES}];
uniform mat4 posMatrixAry[${MaterialBatchAnimShader.COPIES}];
uniform mat4 viewMatrix3D;
uniform mat4 camMatrix3D;
varying vec2 v0;
${when(normals, 'attribute vec4 normal;\nuniform mat4 rotationMatrix3D;')}
${when(frame, 'attribute vec4 tangent;\nattribute vec4 bitangent;')}
${when(usePbr, `varying vec3 v1;\nvarying ${useNormal ? 'mat3' : 'vec3'} v4;`)}
${when(sun, 'uniform vec3 sunDirect;\nuniform vec3 sunColor;\nuniform vec3 ambientColor;')}
${when(lightProbe || directLight, 'varying vec3 v2;')}
${when(mapped, 'varying vec2 v2;')}
vec4 skinned(vec4 p) {
  return bone[int(boneID.x)] * p * boneWeight.x + bone[int(boneID.y)] * p * boneWeight.y
    + bone[int(boneID.z)] * p * boneWeight.z + bone[int(boneID.w)] * p * boneWeight.w;
}
${when(normals, 'vec3 world(vec4 d) {\n  return normalize((rotationMatrix3D * skinned(vec4(d.xyz, 0.0))).xyz);\n}')}
void main() {
  v0 = v2Uv.xy;
  vec4 place = posMatrixAry[int(v2Uv.z)] * skinned(vec4(pos.xyz, 1.0));
  gl_Position = viewMatrix3D * (camMatrix3D * place);
  ${when(normals, 'vec3 n = world(normal);')}
  ${when(usePbr, `v1 = place.xyz;\n  v4 = ${frame ? 'mat3(world(tangent), world(bitangent), n)' : 'n'};`)}
  ${when(lightProbe, 'v2 = vec3(0.7 + 2.0 * min(0.0, dot(normalize(vec3(1.0, 1.0, -1.0)), n)));')}
  ${when(sun, 'v2 = sunColor * clamp(dot(n, sunDirect), 0.0, 1.0) + ambientColor;')}
  ${when(mapped, 'v2 = v2Uv.xy;')}
}`;
  }
}
