import { CanvasSource, Texture } from 'pixi.js';

const grays = new WeakMap<Texture, Texture>();

/** The same picture without colour, made once. A texture of its own keeps grey things in the common draw call. */
export function grayTexture(texture: Texture): Texture {
  let gray = grays.get(texture);
  if (!gray) grays.set(texture, (gray = draw(texture)));
  return gray;
}

function draw(texture: Texture): Texture {
  const { frame, source } = texture;
  const picture = source.resource as CanvasImageSource | undefined;
  if (!picture || texture === Texture.WHITE) return texture;
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(frame.width));
  canvas.height = Math.max(1, Math.round(frame.height));
  const context = canvas.getContext('2d')!;
  const copy = () => {
    context.drawImage(
      picture,
      frame.x,
      frame.y,
      frame.width,
      frame.height,
      0,
      0,
      canvas.width,
      canvas.height,
    );
  };
  copy();
  // Blending keeps the picture's light and takes the fill's lack of colour; the shape is cut out again after it.
  context.globalCompositeOperation = 'saturation';
  context.fillStyle = '#808080';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.globalCompositeOperation = 'destination-in';
  copy();
  return new Texture({ source: new CanvasSource({ resource: canvas, autoGarbageCollect: true }) });
}
