import * as UIManager from '../../base/UIManager';
import { drawable, GpuTexture, type Picture } from '../../gl/GpuTexture';
import { LoadManager } from '../../res/LoadManager';
import { TextureRes } from '../../res/TextureManager';

// Pictures that the texture manager doesn't keep: they belong to the caller.

/** The pixels of a picture. */
export function getImageData(url: string, fun: (pixels: ImageData | null) => void) {
  LoadManager.getInstance().load(url, LoadManager.IMG_TYPE, (picture) => {
    if (!picture) return fun(null);
    const { width, height } = picture;
    const ctx = UIManager.getContext2D(width, height);
    ctx.drawImage(picture, 0, 0);
    picture.close();
    fun(ctx.getImageData(0, 0, width, height));
  });
}

export function getCanvasTexture(ctx: CanvasRenderingContext2D) {
  return getTextureRes(ctx.getImageData(0, 0, ctx.canvas.width, ctx.canvas.height));
}

export function getImageDataTexture(pixels: ImageData) {
  return new GpuTexture(pixels);
}

export function getTextureRes(picture: Picture) {
  return new TextureRes(picture, { wrap: 0, mipmap: 0 });
}

/** Puts a drawing over a part of such a picture. One that was fetched isn't kept, and stays as it is. */
export function updateTexture(texture: GpuTexture, x: number, y: number, ctx: CanvasRenderingContext2D) {
  const { picture } = texture;
  if (!picture) return;
  // First, as it may be the shared surface.
  const part = ctx.getImageData(0, 0, ctx.canvas.width, ctx.canvas.height);
  const whole = UIManager.getContext2D(picture.width, picture.height);
  whole.drawImage(drawable(picture), 0, 0);
  whole.putImageData(part, x, y);
  texture.replacePicture(whole.getImageData(0, 0, picture.width, picture.height));
}
