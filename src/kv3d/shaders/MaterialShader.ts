/*
 * Builds the vertex text for static meshes out of a material's options, so that a program declares
 * only the attributes and varyings it uses. The names v0, v1, v2 and v4 are the link to the
 * material's fragment text, and must keep their types in step with it.
 */
import { Shader3D } from '../gl/Shader3D';
import { placeOf } from './members';

/** Draws static meshes; the fragment text comes from the material. */
export class MaterialShader extends Shader3D {
  static readonly key = 'MaterialShader';

  /** `paramAry` by name. */
  private get options() {
    // Options are known by position alone; the gaps skip entries 2 to 4.
    const [usePbr, useNormal, , , , directLight, noLight, fogMode] = this.paramAry;
    // Light maps are what remains when neither of the other two is chosen.
    return { usePbr, useNormal, directLight, lightMapped: !directLight && !noLight, fogMode };
  }

  /**
   * The conditions must match those of the vertex text. With usePbr alone, the mesh is light
   * mapped and gets locations 0 to 3.
   */
  override binLocation(): Record<string, number> {
    const { usePbr, useNormal, directLight, lightMapped } = this.options;
    return {
      v3Position: 0,
      v2CubeTexST: 1,
      ...(lightMapped && { v2lightuv: 2 }),
      ...((usePbr || directLight) && { v3Normal: 3 }),
      ...(usePbr && useNormal && { v3Tangent: 4, v3Bitangent: 5 }),
    };
  }

  /**
   * `v2` has two meanings: a light map coordinate, or the sun's colour worked out for each vertex.
   */
  override getVertexShaderString() {
    const { usePbr, useNormal, directLight, lightMapped, fogMode } = this.options;
    const needsPlace = usePbr || fogMode;
    const when = (wanted: unknown, text: string) => (wanted ? text : '');
    return `
attribute vec3 v3Position;
attribute vec2 v2CubeTexST;
varying vec2 v0;
${when(needsPlace, 'varying vec3 v1;')}
${when(lightMapped, 'attribute vec2 v2lightuv;\nvarying vec2 v2;')}
${when(directLight, 'varying vec3 v2;\nuniform vec3 sunDirect;\nuniform vec3 sunColor;\nuniform vec3 ambientColor;')}
${when(usePbr || directLight, 'attribute vec3 v3Normal;')}
${when(usePbr, `varying ${useNormal ? 'mat3' : 'vec3'} v4;`)}
${when(usePbr && useNormal, 'attribute vec3 v3Tangent;\nattribute vec3 v3Bitangent;')}
uniform mat4 vpMatrix3D;
${placeOf('posMatrix3D')}
uniform mat3 rotationMatrix3D;
void main() {
  v0 = v2CubeTexST;
  vec4 point = place() * vec4(v3Position, 1.0);
  gl_Position = vpMatrix3D * point;
  ${when(needsPlace, 'v1 = point.xyz;')}
  ${when(lightMapped, 'v2 = v2lightuv;')}
  ${when(usePbr || directLight, 'vec3 n = rotationMatrix3D * v3Normal;')}
  ${when(usePbr && useNormal, 'v4 = mat3(rotationMatrix3D * v3Tangent, rotationMatrix3D * v3Bitangent, n);')}
  ${when(usePbr && !useNormal, 'v4 = n;')}
  ${when(directLight, 'v2 = sunColor * clamp(dot(n, sunDirect), 0.0, 1.0) + ambientColor;')}
}`;
  }
}
