import { CanvasSource, Texture } from 'pixi.js';

const grays = new WeakMap<Texture, Texture>();

/** The same picture without colour, made once. A texture of its own keeps grey things in the common draw call. */
export function grayTexture(texture: Texture): Texture {
  let gray = grays.get(texture);
  if (!gray) grays.set(texture, (gray = copyGray(texture)));
  return gray;
}

function copyGray(texture: Texture): Texture {
  const { frame, source } = texture;
  const canvas = document.createElement('canvas');
  const fit = () => {
    canvas.width = Math.max(1, Math.round(frame.width * source.resolution));
    canvas.height = Math.max(1, Math.round(frame.height * source.resolution));
  };
  fit();
  const { resolution } = source;
  const gray = new Texture({
    source: new CanvasSource({ resource: canvas, resolution, autoGarbageCollect: true }),
  });
  const draw = () => {
    const { resolution, resource } = source;
    const picture = resource as HTMLCanvasElement | ImageBitmap;
    // An image whose memory was given back is a blank spot until it has been loaded again.
    if (picture.width < frame.right * resolution || picture.height < frame.bottom * resolution) return;
    fit();
    drawGray(canvas.getContext('2d')!, picture, texture);
    gray.source.resize(canvas.width / resolution, canvas.height / resolution, resolution);
    gray.source.update();
  };
  // It comes again, perhaps with more pixels.
  source.on('update', draw);
  draw();
  return gray;
}

function drawGray(context: CanvasRenderingContext2D, picture: CanvasImageSource, { frame, source }: Texture) {
  const { width, height } = context.canvas;
  const [x, y] = [frame.x * source.resolution, frame.y * source.resolution];
  const copy = () => context.drawImage(picture, x, y, width, height, 0, 0, width, height);
  copy();
  // Blending keeps the picture's light and takes the fill's lack of colour; the shape is cut out again after it.
  context.globalCompositeOperation = 'saturation';
  context.fillStyle = '#808080';
  context.fillRect(0, 0, width, height);
  context.globalCompositeOperation = 'destination-in';
  copy();
}
