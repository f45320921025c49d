import { getContext2D, surface } from '../../base/UIManager';

export * from '../../base/UIManager';

/** The pixels of a picture in grey. */
export function getGrayImageDatabyImg(img: CanvasImageSource & { width: number; height: number }) {
  const ctx = getContext2D(img.width, img.height);
  ctx.drawImage(img, 0, 0);
  const pixels = ctx.getImageData(0, 0, img.width, img.height);
  gray(pixels, (value) => value);
  return pixels;
}

/** Turns a part of a drawing into light grey. */
export function makeCtxToGray(
  ctx: CanvasRenderingContext2D,
  { x, y, width, height }: { x: number; y: number; width: number; height: number },
) {
  const pixels = ctx.getImageData(x, y, width, height);
  gray(pixels, (value) => value * 0.5 + 0.5);
  ctx.putImageData(pixels, x, y);
}

function gray({ data }: ImageData, tone: (value: number) => number) {
  for (let i = 0; i < data.length; i += 4) {
    const value =
      Math.floor(data[i]! * 0.3) + Math.floor(data[i + 1]! * 0.59) + Math.floor(data[i + 2]! * 0.11);
    data[i] = data[i + 1] = data[i + 2] = tone(value);
  }
}

/** Puts the surface into the page, to look at. */
export function showCanvas(x = 0, y = 0) {
  const { canvas } = surface ?? getContext2D(200, 200);
  canvas.style.cssText = `position:absolute;left:${x}px;top:${y}px`;
  document.getElementById('root')?.append(canvas);
}
