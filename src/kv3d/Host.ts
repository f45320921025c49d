/** What the engine needs of whoever owns the page's canvas: it has neither a GL context nor a frame loop. */
export interface Host {
  /** With depth and stencil buffers. WebGL 1 with vertex array objects is enough. */
  readonly gl: WebGLRenderingContext | WebGL2RenderingContext;
  /** The stage's size now, in its own pixels. Read in every frame; the viewport covers the whole stage. */
  readonly stageWidth: number;
  readonly stageHeight: number;
  /** Fills the bound texture, which has the picture's size; without it, the engine sends the picture in one piece. */
  sendPicture?(gl: WebGL2RenderingContext, picture: ImageBitmap | ImageData | HTMLCanvasElement): void;
  /** Told of every draw call, for the statistics. */
  countDraw?(): void;
  /** Told of files that can't be used and of shaders that don't compile. */
  log?(text: string): void;
}
