import { unzlibSync } from 'fflate';
import type { Velk3dByteArray } from '../../files/Velk3dByteArray';
import { Vector3D } from '../../math/Vector3D';
import { zeroStr } from './timeTexts';

export * from '../../base/Util';

export const keyChi = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

export function getChiNum(n: number) {
  return keyChi[n];
}

/** Cuts towards zero. */
export function float2int(value: number) {
  return value | 0;
}

export function radian2angle(radians: number) {
  return (radians / Math.PI) * 180;
}

export function angle2radian(degrees: number) {
  return (degrees / 180) * Math.PI;
}

/** Red, green and blue of a colour as x, y and z, its alpha as w; each from 0 to 255. */
export function hexToArgb(colour: number, is32 = true, out = new Vector3D()) {
  out.setTo((colour >> 16) & 255, (colour >> 8) & 255, colour & 255);
  out.w = is32 ? colour >>> 24 : 0;
  return out;
}

/** As hexToArgb, each from 0 to 1. */
export function hexToArgbNum(colour: number, is32 = true, out = new Vector3D()) {
  hexToArgb(colour, is32, out).scaleBy(1 / 255);
  return out;
}

export function trim(text?: string) {
  return trimLeft(trimRight(text));
}

export function trimLeft(text = '') {
  return text.replace(/^[ \t\n\r]+/, '');
}

export function trimRight(text = '') {
  return text.replace(/[ \t\n\r]+$/, '');
}

/** Minutes and seconds; hours are dropped. */
export function getScencdStr(seconds: number) {
  return `${zeroStr(Math.floor(seconds / 60) % 60)}:${zeroStr(Math.floor(seconds % 60))}`;
}

/** A whole number from 0 to n - 1. */
export function random(n: number) {
  return Math.floor(Math.random() * n);
}

export function randomByItem<T>(list: readonly T[]) {
  return list[random(list.length)];
}

/** Appends the first list to the second. */
export function makeArray<T>(from: readonly T[], to: T[]) {
  for (const item of from) to.push(item);
}

export function unZip(block: Uint8Array) {
  return unzlibSync(block);
}

/** Inflates the block that follows in a file behind its length. */
export function getZipByte(byte: Velk3dByteArray) {
  return byte.readZipped();
}

export function getBit(n: number, index: number) {
  return ((n >>> (index & 31)) & 1) === 1;
}

/** A parameter of the page's address. */
export function getUrlParam(name: string) {
  for (const pair of location.search.slice(1).split('&')) {
    const [key, ...value] = pair.split('=');
    if (key === name) return decodeURI(value.join('='));
  }
  return undefined;
}

export function copy2clipboard(text: string) {
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  field.style.cssText = 'position:fixed;left:-9999px';
  document.body.append(field);
  try {
    field.select();
    // The clipboard's own interface is missing on pages without encryption.
    document.execCommand('copy');
  } catch {
    alert('不支持复制');
  }
  setTimeout(() => field.remove(), 1000);
}

/** Draws a line of one pixel around what is opaque in a picture's top-left part. */
export function strokeFilter(ctx: CanvasRenderingContext2D, width: number, height: number, colour: number) {
  const image = ctx.getImageData(0, 0, width, height);
  const { data } = image;
  const opaque = (x: number, y: number) => (data[(y * width + x) * 4 + 3] ?? 0) > 0;
  const edge: number[] = [];
  for (let x = 1; x < width - 1; x++) {
    for (let y = 0; y < height - 1; y++) {
      if (opaque(x, y)) continue;
      if (opaque(x - 1, y) || opaque(x + 1, y) || opaque(x, y + 1) || opaque(x, y - 1)) {
        edge.push((y * width + x) * 4);
      }
    }
  }
  const { x, y, z, w } = hexToArgb(colour);
  for (const pixel of edge) data.set([x, y, z, w], pixel);
  ctx.putImageData(image, 0, 0);
}
