import { MAX_SEGMENTS } from '../../files/EffectFile';
import { ParticleShader, type VertexText } from './ParticleShader';

/**
 * A vertex has its cross-section in x and its distance from the line in z. The places are a ring of places and
 * directions, and the own values are the ring's front and its length.
 */
export const trailText: VertexText = {
  inputs: { v3Position: 'vec4', v2TexCoord: 'vec2' },
  places: 2 * (MAX_SEGMENTS + 1),
  body: `v0 = v2TexCoord;
  float section = v3Position.x + own.x;
  int slot = 2 * int(section < own.y ? section : section - own.y);
  vec3 side = unit(cross(toEye.xyz, placeAt(slot + 1))) * v3Position.z;
  gl_Position = vpMatrix3D * (modelMatrix * vec4(placeAt(slot) + side, 1.0));`,
};

/** Draws trails. */
export class Display3DFollowLocusShader extends ParticleShader {
  static readonly key = 'Display3D_FollowLocus_Shader';

  static readonly text = trailText;
}
