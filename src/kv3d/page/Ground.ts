/** What effects are looked at on: a tile of a map, or a plain colour. */
export const grounds: Record<string, string> = {
  grass: '/web/res/scene/map/map_image/xishan/9_3.jpg',
  cave: '/web/res/scene/map/map_image/youdong/5_10.jpg',
  dark: '#14161a',
  bright: '#c9c3ae',
};

const SIZE = 512;

/** Paints the ground in the GL's own picture, because effects mix with what is there. */
export class Ground {
  private _canvas = new OffscreenCanvas(SIZE, SIZE);
  private _frameBuffer: WebGLFramebuffer | null = null;

  constructor(private _gl: WebGL2RenderingContext) {
    _gl.canvas.addEventListener('webglcontextrestored', () => (this._frameBuffer = null));
  }

  /** Takes a name of `grounds`, a colour, or the address of a picture. */
  async load(name: string) {
    const source = grounds[name] ?? name;
    const g = this._canvas.getContext('2d', { willReadFrequently: true })!;
    const response = source.startsWith('#') ? null : await fetch(source);
    g.fillStyle = response ? grounds.dark! : source;
    if (response?.ok)
      g.fillStyle = g.createPattern(await createImageBitmap(await response.blob()), 'repeat')!;
    g.fillRect(0, 0, SIZE, SIZE);
    this._frameBuffer = null;
  }

  draw() {
    const gl = this._gl;
    const { width, height } = gl.canvas;
    // Otherwise the browser empties the canvas at the frame's first draw, which comes after the ground.
    gl.clear(gl.COLOR_BUFFER_BIT);
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, (this._frameBuffer ??= this.upload()));
    for (let x = 0; x < width; x += SIZE) {
      for (let y = height; y > 0; y -= SIZE) {
        gl.blitFramebuffer(0, 0, SIZE, SIZE, x, y, x + SIZE, y - SIZE, gl.COLOR_BUFFER_BIT, gl.NEAREST);
      }
    }
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, null);
  }

  private upload() {
    const gl = this._gl;
    const [texture, frameBuffer] = [gl.createTexture(), gl.createFramebuffer()];
    gl.bindTexture(gl.TEXTURE_2D, texture);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, this._canvas);
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, frameBuffer);
    gl.framebufferTexture2D(gl.READ_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0);
    return frameBuffer;
  }
}
