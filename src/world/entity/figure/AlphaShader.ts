import { MaterialAnimShader } from '../../../kv3d/shaders/MaterialAnimShader';
import { MaterialShader } from '../../../kv3d/shaders/MaterialShader';

const tinted = `
precision mediump float;
uniform sampler2D alphatexture;
uniform vec4 alphadata;
varying vec2 v0;
void main() {
  gl_FragColor = texture2D(alphatexture, v0) * alphadata;
}`;

let skinned: AlphaShader | undefined;
let still: StillAlphaShader | undefined;

/** Draws a skinned mesh with its main picture, whose colours and alpha it multiplies. */
export class AlphaShader extends MaterialAnimShader {
  override name = 'AlphaShader';

  static getInst(): AlphaShader {
    if (!skinned) {
      skinned = new AlphaShader();
      skinned.encode();
    }
    return skinned;
  }

  override getFragmentShaderString() {
    return tinted;
  }
}

/** The same for a static mesh. */
export class StillAlphaShader extends MaterialShader {
  override name = 'StillAlphaShader';
  /** Without light: of all that a material may ask for, only `noLight`. */
  override paramAry = [false, false, false, false, false, false, true];

  static getInst(): StillAlphaShader {
    if (!still) {
      still = new StillAlphaShader();
      still.encode();
    }
    return still;
  }

  override getFragmentShaderString() {
    return tinted;
  }
}
