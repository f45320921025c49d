import { MAX_BONES } from '../../files/RoleFile';
import { MaterialAnimShader } from '../MaterialAnimShader';
import { ParticleShader, prelude } from './ParticleShader';

/** Draws the small skinned meshes of effects, by the same rule as characters. */
export class Display3DBoneShader extends ParticleShader {
  static readonly key = 'Display3DBoneShader';

  override binLocation() {
    return { pos: 0, v2uv: 1, boneWeight: 2, boneID: 3 };
  }

  override getVertexShaderString() {
    return `${prelude}
attribute vec3 pos;
attribute vec2 v2uv;
attribute vec4 boneWeight;
attribute vec4 boneID;
uniform vec4 boneQ[${MAX_BONES}];
uniform vec3 boneD[${MAX_BONES}];
${MaterialAnimShader.getMd5M44Str()}
void main() {
  v0 = v2uv;
  // Weights of one byte don't quite add up to 1, and a place far out on the map would show it.
  gl_Position = vpMatrix3D * (modelMatrix * vec4(getQDdata(pos).xyz, 1.0));
}`;
  }
}
