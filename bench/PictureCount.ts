interface Decoded {
  /** Of its file, which tells whose picture it is. */
  bytes: number;
  pixels: number;
}

declare global {
  const pictureCount: PictureCount;
}

/**
 * Counts the pictures that a page has decoded and not let go, in its memory and on the graphics card.
 * It gets into the page as text, before the client: it can import types only.
 */
export class PictureCount {
  private readonly decoded = new Map<object, Decoded>();
  private readonly textures = new Map<WebGLTexture, Decoded>();

  constructor() {
    const { decoded, textures } = this;
    // What a worker decodes would be missing here.
    Reflect.deleteProperty(window, 'Worker');
    const decode = window.createImageBitmap.bind(window) as (...values: unknown[]) => Promise<ImageBitmap>;
    window.createImageBitmap = async (source: ImageBitmapSource, ...more: unknown[]) => {
      const picture = await decode(source, ...more);
      const bytes = source instanceof Blob ? source.size : 0;
      decoded.set(picture, { bytes, pixels: picture.width * picture.height });
      return picture;
    };
    const { close } = ImageBitmap.prototype;
    ImageBitmap.prototype.close = function () {
      decoded.delete(this);
      close.call(this);
    };
    const gl = WebGL2RenderingContext.prototype;
    const { texImage2D, texSubImage2D, texStorage2D, deleteTexture } = gl;
    const bound = (context: WebGL2RenderingContext) =>
      context.getParameter(context.TEXTURE_BINDING_2D) as WebGLTexture;
    gl.texImage2D = function (this: WebGL2RenderingContext, ...values: unknown[]) {
      Reflect.apply(texImage2D, this, values);
      const [target, level] = values;
      if (target !== this.TEXTURE_2D || level) return;
      const source = values.at(-1) as ImageBitmap;
      const [width, height] =
        values.length > 6 ? (values.slice(3, 5) as number[]) : [source.width, source.height];
      textures.set(bound(this), { bytes: decoded.get(source)?.bytes ?? 0, pixels: width * height });
    };
    gl.texStorage2D = function (target, levels, format, width, height) {
      texStorage2D.call(this, target, levels, format, width, height);
      if (target === this.TEXTURE_2D) textures.set(bound(this), { bytes: 0, pixels: width * height });
    };
    gl.texSubImage2D = function (this: WebGL2RenderingContext, ...values: unknown[]) {
      Reflect.apply(texSubImage2D, this, values);
      const known = values[0] === this.TEXTURE_2D && textures.get(bound(this));
      if (known) known.bytes ||= decoded.get(values.at(-1) as object)?.bytes ?? 0;
    };
    gl.deleteTexture = function (texture) {
      if (texture) textures.delete(texture);
      deleteTexture.call(this, texture);
    };
  }

  /** The largest first. */
  get inMemory(): Decoded[] {
    return [...this.decoded.values()].sort((a, b) => b.pixels - a.pixels);
  }

  get onCard(): Decoded[] {
    return [...this.textures.values()].sort((a, b) => b.pixels - a.pixels);
  }
}
