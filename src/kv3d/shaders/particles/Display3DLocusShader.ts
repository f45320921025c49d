import { ParticleShader, type VertexText } from './ParticleShader';

/**
 * The own values are the front, the length of the fade and the cut-off. The material gets "v1", the place along the
 * ribbon and across it, and "v2": x is negative where the ribbon is cut off, and w is the fade.
 */
export const locusText: VertexText = {
  inputs: { v3Position: 'vec4', v2TexCoord: 'vec2', v3Normal: 'vec4' },
  body: `v0 = vec2(v2TexCoord.x - own.x, v2TexCoord.y);
  v1 = v2TexCoord;
  v2 = vec4(-v0.x * (v0.x - own.z), 0.0, 0.0, 1.0 - clamp(abs(v0.x / own.y), 0.0, 1.0));
  v0 *= isUv.xy;
  if (isUv.z >= 0.0) v0 = v0.yx;
  vec4 p = v3Position;
  if (isUv.w > 0.0) p.xyz += unit(cross(toEye.xyz, v3Normal.xyz)) * v3Normal.w;
  gl_Position = vpMatrix3D * (modelMatrix * p);`,
};

/** Draws ribbons. */
export class Display3DLocusShader extends ParticleShader {
  static readonly key = 'Display3D_Locus_Shader';

  static readonly text = locusText;
}
