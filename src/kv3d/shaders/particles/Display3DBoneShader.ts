import { MAX_BONES } from '../../files/RoleFile';
import { MaterialAnimShader } from '../MaterialAnimShader';
import { ParticleShader, type VertexText } from './ParticleShader';

export const boneText: VertexText = {
  inputs: { pos: 'vec3', v2uv: 'vec2', boneWeight: 'vec4', boneID: 'vec4' },
  skinned: true,
  // Weights of one byte don't quite add up to 1, and a place far out on the map would show it.
  body: `v0 = v2uv;
  gl_Position = vpMatrix3D * (modelMatrix * vec4(getQDdata(pos).xyz, 1.0));`,
};

/** Draws the small skinned meshes of effects, by the same rule as characters. */
export class Display3DBoneShader extends ParticleShader {
  static readonly key = 'Display3DBoneShader';

  static readonly text = boneText;

  protected override get declarations() {
    return `uniform vec4 boneQ[${MAX_BONES}];
uniform vec3 boneD[${MAX_BONES}];
${MaterialAnimShader.getMd5M44Str()}`;
  }
}
