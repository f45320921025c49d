import {
  extensions,
  ExtensionType,
  type GlTexture,
  ImageSource,
  Rectangle,
  Texture,
  type TextureSource,
} from 'pixi.js';
import type { AtlasFile, AtlasFrame } from '../stage/AtlasFile';
import { sendPicture } from '../stage/sendPicture';
import { timer } from '../time/Timer';
import { type Picture, providePictures } from './Loader';

/** One image file: a texture of its own, shared by all pictures cut from it. */
interface Page {
  readonly address: string;
  readonly source: ImageSource;
  /** It has half the pixels that its atlas tells. */
  isHalf: boolean;
  /** Others may ask for it again; without that it belongs to whoever loaded it. */
  cached: boolean;
  /** Nobody will ask for it again: its memory goes with its last user. */
  discarded: boolean;
  /** How many controls show a picture of it. */
  users: number;
  /** It may have memory on the graphics card. */
  uploaded: boolean;
  /** Its decoded image was given back, too: it is transparent until the file is loaded again. */
  asleep: boolean;
}

interface Entry {
  page: Picture;
  frame: AtlasFrame;
}

/** Turns images into textures, cuts atlases into pictures, and gives their memory back while nobody shows them. */
class Pictures {
  /** How many bytes of decoded images are kept for pictures that nobody shows. */
  idleBytes = 48 * 1024 * 1024;

  private readonly pages = new WeakMap<TextureSource, Page>();
  /** Cached pages without users, the longest unused first. */
  private readonly idle = new Set<Page>();
  private readonly frames = new Map<string, Entry>();
  private readonly cut = new Map<string, Picture>();
  private blank?: HTMLCanvasElement;

  constructor() {
    timer.loop(10_000, this, this.releaseUnused);
  }

  /** A picture of a whole image file. Only cached ones are released by themselves. */
  create(
    address: string,
    bitmap: ImageBitmap,
    { cached, isHalf = false }: { cached: boolean; isHalf?: boolean },
  ): Picture {
    const source = new PictureSource({ resource: bitmap, alphaMode: 'premultiplied-alpha', label: address });
    const page: Page = {
      address,
      source,
      isHalf,
      cached,
      discarded: false,
      users: 0,
      uploaded: false,
      asleep: false,
    };
    this.pages.set(source, page);
    if (cached) this.idle.add(page);
    return { states: [new Texture({ source })], width: bitmap.width, height: bitmap.height };
  }

  /** Gives a sleeping picture its image back; all that show it follow by themselves. False if it is awake. */
  wake(picture: Picture, bitmap: ImageBitmap, isHalf = false): boolean {
    const page = this.pageOf(picture);
    if (!page?.asleep) return false;
    const { source } = page;
    const { width, height, resource } = source;
    if (resource instanceof ImageBitmap) resource.close();
    source.resource = bitmap;
    // It may come back with more pixels, or fewer.
    source.resize(width, height, bitmap.width / width);
    source.update();
    page.isHalf = isHalf;
    page.asleep = false;
    if (!page.users) this.idle.add(page);
    return true;
  }

  /** The screen has become finer: a half page is to come again, whole. Answers whether it shows, and so is wanted now. */
  outgrow(picture: Picture): boolean {
    const page = this.pageOf(picture);
    if (!page?.isHalf || page.asleep) return false;
    // While pictures of it are shown, the page stays as it is; the last one that leaves puts it to sleep.
    if (page.users) page.asleep = true;
    else this.putToSleep(page);
    return page.users > 0;
  }

  addAtlas({ frames, scale = 1 }: AtlasFile, pages: Picture[]): void {
    for (const picture of pages) {
      const page = this.pageOf(picture)!;
      page.source.resolution = page.isHalf ? scale / 2 : scale;
    }
    for (const [skin, frame] of Object.entries(frames)) {
      const page = pages[frame.page];
      // Where only the image had been asleep, the pictures stay what they are.
      if (this.frames.get(skin)?.page !== page) this.cut.delete(skin);
      this.frames.set(skin, { page, frame });
    }
  }

  removeAtlas({ frames }: AtlasFile): void {
    for (const skin of Object.keys(frames)) {
      this.frames.delete(skin);
      this.cut.delete(skin);
    }
  }

  /** A picture of a loaded atlas; made on first use. */
  find(skin: string): Picture | undefined {
    const known = this.cut.get(skin);
    if (known) return known;
    const entry = this.frames.get(skin);
    if (!entry) return undefined;
    const picture = cutOut(entry);
    this.cut.set(skin, picture);
    return picture;
  }

  /** Counts a user. Answers the address to load when the picture sleeps. */
  hold(picture: Picture): string | undefined {
    const page = this.pageOf(picture);
    if (!page) return undefined;
    page.users++;
    page.uploaded = true;
    this.idle.delete(page);
    return page.asleep && !page.discarded ? page.address : undefined;
  }

  release(picture: Picture): void {
    const page = this.pageOf(picture);
    if (!page || --page.users || page.asleep) return;
    if (page.discarded) this.putToSleep(page);
    else if (page.cached) this.idle.add(page);
  }

  isAwake(picture: Picture): boolean {
    return !this.pageOf(picture)?.asleep;
  }

  users(picture: Picture): number {
    return this.pageOf(picture)?.users ?? 0;
  }

  /** Gives the memory on the graphics card back. A picture that is shown gets it again with the next frame. */
  unload(picture: Picture): void {
    this.pageOf(picture)?.source.unload();
  }

  /** Gives all memory of a picture back as soon as nobody shows it; it does not come back. */
  discard(picture: Picture): void {
    const page = this.pageOf(picture);
    if (!page) return;
    page.discarded = true;
    if (!page.asleep && !page.users) this.putToSleep(page);
  }

  /** Gives back the memory of all pictures that nobody shows. */
  releaseUnused(): void {
    let bytes = 0;
    for (const page of this.idle) {
      if (page.uploaded) page.source.unload();
      page.uploaded = false;
      bytes += sizeOf(page);
    }
    for (const page of this.idle) {
      if (bytes <= this.idleBytes) return;
      bytes -= sizeOf(page);
      this.putToSleep(page);
    }
  }

  private putToSleep(page: Page): void {
    const { source } = page;
    this.idle.delete(page);
    page.asleep = true;
    page.uploaded = false;
    source.unload();
    (source.resource as ImageBitmap).close();
    // Smaller than the texture, so that the rest of it stays transparent.
    this.blank ??= Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
    source.resource = this.blank;
  }

  private pageOf(picture: Picture): Page | undefined {
    return this.pages.get(picture.states[0].source);
  }
}

const UPLOADER = 'picture';

/** Has PixiJS leave the upload to `sendPicture`. */
class PictureSource extends ImageSource {
  override uploadMethodId = UPLOADER;
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOADER },
  upload(source: PictureSource, texture: GlTexture, gl: WebGL2RenderingContext) {
    const { pixelWidth: width, pixelHeight: height } = source;
    const { target, internalFormat, format, type } = texture;
    if (texture.width !== width || texture.height !== height)
      gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    texture.width = width;
    texture.height = height;
    sendPicture(gl, source.resource as ImageBitmap | HTMLCanvasElement);
  },
});

function sizeOf({ source }: Page): number {
  return source.pixelWidth * source.pixelHeight * 4;
}

function cutOut({ page, frame }: Entry): Picture {
  const { x, y, w: width, h: height, states = 1, grid } = frame;
  const { source } = page.states[0];
  const textures = Array.from(
    { length: states },
    (_, state) => new Texture({ source, frame: new Rectangle(x, y + state * height, width, height) }),
  );
  return { states: textures, width, height, grid };
}

export type { Pictures };
export const pictures = new Pictures();
providePictures(pictures);
