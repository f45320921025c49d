import { MAX_SEGMENTS } from '../../files/EffectFile';
import { ParticleShader, prelude } from './ParticleShader';

/**
 * Draws trails. A vertex has its cross-section in x and its distance from the line in z; "bindpos" is a ring
 * of places and directions, and the own values are the ring's front and its length.
 */
export class Display3DFollowLocusShader extends ParticleShader {
  static readonly key = 'Display3D_FollowLocus_Shader';

  override getVertexShaderString() {
    return `${prelude}
attribute vec3 v3Position;
attribute vec2 v2TexCoord;
uniform vec3 bindpos[${2 * (MAX_SEGMENTS + 1)}];
void main() {
  v0 = v2TexCoord;
  float section = v3Position.x + own.x;
  int slot = 2 * int(section < own.y ? section : section - own.y);
  vec3 side = unit(cross(toEye.xyz, bindpos[slot + 1])) * v3Position.z;
  gl_Position = vpMatrix3D * (modelMatrix * vec4(bindpos[slot] + side, 1.0));
}`;
  }
}
