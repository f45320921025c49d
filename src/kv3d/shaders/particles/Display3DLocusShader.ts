import { ParticleShader, prelude, when } from './ParticleShader';

/**
 * Draws ribbons. Its own values are the front, the length of the fade and the cut-off.
 * The material gets "v2": x is negative where the ribbon is cut off, and w is the fade.
 */
export class Display3DLocusShader extends ParticleShader {
  static readonly key = 'Display3D_Locus_Shader';

  override binLocation() {
    return { ...super.binLocation(), v3Normal: 2 };
  }

  override getVertexShaderString() {
    const [watchEye, changeUv, hasParticleColor] = this.paramAry;
    return `${prelude}
attribute vec4 v3Position;
attribute vec2 v2TexCoord;
${when(watchEye, 'attribute vec4 v3Normal;')}
${when(hasParticleColor, 'varying vec2 v1;')}
varying vec4 v2;
void main() {
  v0 = vec2(v2TexCoord.x - own.x, v2TexCoord.y);
  v2 = vec4(-v0.x * (v0.x - own.z), 0.0, 0.0, 1.0 - clamp(abs(v0.x / own.y), 0.0, 1.0));
  ${when(hasParticleColor, 'v1 = v2TexCoord;')}
  ${when(changeUv, 'v0 *= isUv.xy;\n  if (isUv.z >= 0.0) v0 = v0.yx;')}
  vec4 p = v3Position;
  ${when(watchEye, 'p.xyz += unit(cross(toEye.xyz, v3Normal.xyz)) * v3Normal.w;')}
  gl_Position = vpMatrix3D * (modelMatrix * p);
}`;
  }
}
