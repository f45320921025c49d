type Gl = WebGL2RenderingContext;
type Call = (this: Gl, ...values: unknown[]) => void;

interface Size {
  width: number;
  height: number;
}

declare global {
  var unseenPage: UnseenPage | undefined;
}

/**
 * Spares a page what only a screen needs. A file becomes a picture that knows its size, and its pixels reach the
 * graphics card when somebody looks; frames come by a timer, without the browser's own painting.
 * It gets into the page as text, before the client: it can import types only.
 */
export class UnseenPage {
  private readonly files = new WeakMap<object, { file: Blob; options?: ImageBitmapOptions }>();
  /** The calls that would have filled each texture. */
  private readonly owed = new Map<WebGLTexture, { gl: Gl; call: Call; values: unknown[] }[]>();
  /** The first bytes of the client's pictures, by their address: of those that it asks for again, nothing has to come. */
  private readonly starts = new Map<string, Blob>();
  private readonly addresses = new WeakMap<Blob, string>();
  private readonly sizes = new WeakMap<Blob, Size>();
  private readonly fetch = window.fetch.bind(window);
  private readonly decode = window.createImageBitmap.bind(window) as (
    ...values: unknown[]
  ) => Promise<ImageBitmap>;

  constructor() {
    const pace = 16;
    // As they are now: a story may stop the page's clock.
    const now = performance.now.bind(performance);
    const { setTimeout, clearTimeout } = window;
    window.requestAnimationFrame = (work) => setTimeout(() => work(now()), pace);
    window.cancelAnimationFrame = (id) => clearTimeout(id);
    // A worker would decode them all.
    Reflect.deleteProperty(window, 'Worker');
    window.createImageBitmap = (source: ImageBitmapSource, ...more: unknown[]) =>
      source instanceof Blob && more.length < 2
        ? this.open(source, more[0] as ImageBitmapOptions)
        : this.decode(source, ...more);
    window.fetch = (address, options) =>
      typeof address === 'string' && /\.(png|jpe?g|webp)(\?|$)/.test(address)
        ? this.fetchStart(address, options)
        : this.fetch(address, options);
    // Each line goes through three processes, and nobody reads these.
    console.log = console.info = console.debug = () => {};
    // Nobody listens either: sounds come in large pieces, without an output, and none is decoded.
    const { AudioContext } = window;
    window.AudioContext = class extends AudioContext {
      constructor() {
        super({ latencyHint: 1, sinkId: { type: 'none' } } as AudioContextOptions);
      }
    };
    BaseAudioContext.prototype.decodeAudioData = async function () {
      return new AudioBuffer({ length: 1, sampleRate: this.sampleRate });
    };
    const { getContext } = HTMLCanvasElement.prototype;
    // Smooth edges take four times the memory, and each change of size clears all of it.
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, kind: string, options = {}) {
      if (kind === 'webgl2') Object.assign(this, { width: innerWidth, height: innerHeight });
      return Reflect.apply(getContext, this, [kind, { ...options, antialias: false }]);
    } as typeof getContext;
    const still = new CSSStyleSheet();
    still.replaceSync('* { animation: none !important; }');
    document.adoptedStyleSheets = [still];
    this.putOff('texImage2D');
    this.putOff('texSubImage2D');
    this.putOff('generateMipmap');
    const { owed } = this;
    const { deleteTexture } = WebGL2RenderingContext.prototype;
    WebGL2RenderingContext.prototype.deleteTexture = function (texture) {
      if (texture) owed.delete(texture);
      deleteTexture.call(this, texture);
    };
  }

  get owes(): boolean {
    return this.owed.size > 0;
  }

  /** Gives all textures what they are owed. */
  async develop() {
    const calls = [...this.owed].flatMap(([texture, list]) => list.map((one) => ({ texture, ...one })));
    this.owed.clear();
    const ready = await Promise.all(
      calls.map(async ({ values, ...call }) => {
        const last = values.at(-1);
        const known = this.files.get(last as object);
        const picture = known && (await this.decode(await this.whole(known.file), known.options));
        return { ...call, values: picture ? [...values.slice(0, -1), picture] : values };
      }),
    );
    for (const { gl, texture, call, values } of ready) {
      // One that has been deleted meanwhile can't be bound: its picture would go to another.
      if (gl.isTexture(texture)) {
        const bound = gl.getParameter(gl.TEXTURE_BINDING_2D) as WebGLTexture | null;
        gl.bindTexture(gl.TEXTURE_2D, texture);
        call.apply(gl, values);
        gl.bindTexture(gl.TEXTURE_2D, bound);
      }
      const last = values.at(-1);
      if (last instanceof ImageBitmap) last.close();
    }
  }

  private async fetchStart(address: string, options?: RequestInit): Promise<Response> {
    let start = this.starts.get(address);
    if (!start) {
      const reply = await this.fetch(address, { ...options, headers: { Range: 'bytes=0-1023' } });
      if (reply.status !== 206) return reply;
      start = await reply.blob();
      this.starts.set(address, start);
      this.addresses.set(start, address);
    }
    const blob = start;
    // Whoever takes it out gets the very same, whose address is known.
    return Object.assign(new Response(blob, { headers: { 'Content-Length': `${blob.size}` } }), {
      blob: async () => blob,
    });
  }

  private async whole(file: Blob): Promise<Blob> {
    const address = this.addresses.get(file);
    return address ? (await this.fetch(address)).blob() : file;
  }

  private async open(file: Blob, options?: ImageBitmapOptions): Promise<ImageBitmap> {
    let size = this.sizes.get(file);
    if (!size) {
      // A slice would be a file of its own, of which the browser has to be told.
      const reader = file.stream().getReader();
      const { value: start } = await reader.read();
      reader.cancel().catch(() => {});
      size = start && this.sizeOf(new DataView(start.buffer, start.byteOffset, start.byteLength));
      if (!size) return this.decode(await this.whole(file), options);
      this.sizes.set(file, size);
    }
    const picture = Object.assign(document.createElement('canvas'), size, { close() {} });
    this.files.set(picture, { file, options });
    return picture as unknown as ImageBitmap;
  }

  /** As the first bytes of a PNG, WebP or JPEG tell it. */
  private sizeOf(bytes: DataView): Size | undefined {
    const [start, kind] = bytes.byteLength > 32 ? [bytes.getUint32(0), bytes.getUint32(12)] : [];
    if (start === 0x89504e47) return { width: bytes.getUint32(16), height: bytes.getUint32(20) };
    if (kind === 0x56503820) {
      const [width, height] = [26, 28].map((at) => bytes.getUint16(at, true) & 0x3fff);
      return { width, height };
    }
    if (kind === 0x5650384c) {
      const bits = bytes.getUint32(21, true);
      return { width: (bits & 0x3fff) + 1, height: ((bits >>> 14) & 0x3fff) + 1 };
    }
    if (kind === 0x56503858) {
      const [width, height] = [24, 27].map((at) => (bytes.getUint32(at, true) & 0xffffff) + 1);
      return { width, height };
    }
    if (start === undefined || start >>> 16 !== 0xffd8) return undefined;
    for (let at = 2; at + 9 < bytes.byteLength; at += 2 + bytes.getUint16(at + 2)) {
      const mark = bytes.getUint8(at + 1);
      const isFrame = mark >= 0xc0 && mark <= 0xc3;
      if (isFrame) return { width: bytes.getUint16(at + 7), height: bytes.getUint16(at + 5) };
    }
    return undefined;
  }

  private putOff(name: 'texImage2D' | 'texSubImage2D' | 'generateMipmap') {
    const { files, owed } = this;
    const call = WebGL2RenderingContext.prototype[name] as Call;
    WebGL2RenderingContext.prototype[name] = function (this: Gl, ...values: unknown[]) {
      const isStrip = name === 'texSubImage2D' && values.length === 9 && files.has(values[8] as object);
      // What comes in strips is owed once, and whole.
      if (isStrip && values[3]) return;
      if (isStrip) values.splice(4, 2);
      const texture =
        values[0] === this.TEXTURE_2D
          ? (this.getParameter(this.TEXTURE_BINDING_2D) as WebGLTexture | null)
          : null;
      if (texture && name === 'texImage2D') owed.delete(texture);
      const isLate = files.has(values.at(-1) as object) || (!!texture && owed.has(texture));
      if (!texture || !isLate) return call.apply(this, values);
      owed.set(texture, [...(owed.get(texture) ?? []), { gl: this, call, values }]);
    };
  }
}
