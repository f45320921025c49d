import { MaterialAnimShader } from '../../../kv3d/shaders/MaterialAnimShader';

let instance: AlphaShader | undefined;

/** Draws a skinned mesh with its main picture, whose colours and alpha it multiplies. */
export class AlphaShader extends MaterialAnimShader {
  override name = 'AlphaShader';

  static getInst(): AlphaShader {
    if (!instance) {
      instance = new AlphaShader();
      instance.encode();
    }
    return instance;
  }

  override getFragmentShaderString() {
    return `
precision mediump float;
uniform sampler2D alphatexture;
uniform vec4 alphadata;
varying vec2 v0;
void main() {
  gl_FragColor = texture2D(alphatexture, v0) * alphadata;
}`;
  }
}
