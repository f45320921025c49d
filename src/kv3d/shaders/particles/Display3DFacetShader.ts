import { ParticleShader, type VertexText } from './ParticleShader';

/** The own values are the picture's offset. */
export const facetText: VertexText = {
  inputs: { v3Position: 'vec4', v2TexCoord: 'vec2' },
  body: `v0 = v2TexCoord + own.xy;
  gl_Position = vpMatrix3D * (modelMatrix * (rotationMatrix * v3Position));`,
};

/** Draws cards and models. */
export class Display3DFacetShader extends ParticleShader {
  static readonly key = 'Display3D_Facet_Shader';

  static readonly text = facetText;
}
