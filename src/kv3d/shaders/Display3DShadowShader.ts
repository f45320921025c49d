/*
 * Places up to BATCH shadows in one call: the third number of `v2uv` tells a vertex which entry of
 * `pos` is its own.
 */
import { Shader3D } from '../gl/Shader3D';

/** Shadows that one draw call can show. */
export const BATCH = 30;

/** Draws round shadows flat on the ground. */
export class Display3DShadowShader extends Shader3D {
  static readonly key = 'Display3DShadowShader';

  override binLocation() {
    return { v3Pos: 0, v2uv: 1 };
  }

  /**
   * An entry is a place and a size: with (10, 0, 5, 3) a vertex at x = 1 lands at 13.
   */
  override getVertexShaderString() {
    return `
attribute vec3 v3Pos;
attribute vec3 v2uv;
uniform mat4 viewMatrix3D;
uniform mat4 camMatrix3D;
uniform vec4 pos[${BATCH}];
varying vec2 uv;
void main() {
  vec4 place = pos[int(v2uv.z)];
  gl_Position = viewMatrix3D * camMatrix3D * vec4(v3Pos * place.w + place.xyz, 1.0);
  uv = v2uv.xy;
}`;
  }

  /**
   * The colour leaves multiplied by its alpha, so blending must not multiply it again.
   */
  override getFragmentShaderString() {
    return `
precision mediump float;
uniform sampler2D s_texture;
varying vec2 uv;
void main() {
  vec4 colour = texture2D(s_texture, uv);
  gl_FragColor = vec4(colour.rgb * colour.a, colour.a);
}`;
  }
}
