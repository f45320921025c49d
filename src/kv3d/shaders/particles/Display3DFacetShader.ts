import { ParticleShader, prelude } from './ParticleShader';

/** Draws cards and models. Its own values are the picture's offset. */
export class Display3DFacetShader extends ParticleShader {
  static readonly key = 'Display3D_Facet_Shader';

  override getVertexShaderString() {
    return `${prelude}
attribute vec4 v3Position;
attribute vec2 v2TexCoord;
void main() {
  v0 = v2TexCoord + own.xy;
  gl_Position = vpMatrix3D * (modelMatrix * (rotationMatrix * v3Position));
}`;
  }
}
