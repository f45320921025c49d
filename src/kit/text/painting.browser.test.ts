/*
 * Compares text on the stage, read back from WebGL, with the same text written by the browser on a
 * 2D canvas. `shown` and `written` yield the same area at the same scale, both with the lowest row
 * first, so their bytes can be compared one by one. A single text object goes through every look
 * and both pixel ratios, which also tests repainting after a change.
 */
import { expect, test, vi } from 'vitest';
import { build, label } from '../display/layout';
import { testStage } from '../testing/stage';
import { glyphs } from './GlyphAtlas';

const stage = await testStage();
const { gl } = stage.renderer;
const [left, top, size] = [30, 20, 60];
const area = { width: 1000, height: 110 };
const FONT = '"Microsoft YaHei","PingFang SC","Noto Sans CJK SC","Source Han Sans SC",sans-serif';
/**
 * Spread beneath each case, so that nothing such as bold or an outline carries over from the one
 * before.
 */
const plain = { color: '', bold: false, italic: false, underline: false, stroke: 0, strokeColor: '#000000' };

/** What the stage shows of the area, from its lowest row up. */
function shown() {
  const scale = gl.drawingBufferWidth / stage.width;
  const [width, height] = [area.width * scale, area.height * scale];
  const pixels = new Uint8Array(width * height * 4);
  stage.draw();
  // Reads right after drawing, since a WebGL buffer may be emptied once the browser has shown it.
  // GL counts rows from the bottom, so the area at the top of the stage begins at the buffer's
  // height less its own.
  gl.readPixels(0, gl.drawingBufferHeight - height, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  return pixels;
}

/** The same as the browser writes it. */
function written(text: string, { color, bold, italic, underline, stroke, strokeColor }: typeof plain) {
  const scale = gl.drawingBufferWidth / stage.width;
  const canvas = new OffscreenCanvas(area.width * scale, area.height * scale);
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  // A new context fills with opaque black, which makes the ground here.
  context.fillRect(0, 0, canvas.width, canvas.height);
  // Turned upside down, as the GL counts its rows.
  context.setTransform(scale, 0, 0, -scale, 0, canvas.height);
  context.font = `${italic ? 'italic' : ''} ${bold ? 'bold' : ''} ${size}px ${FONT}`;
  context.lineJoin = 'round';
  context.lineWidth = stroke;
  context.strokeStyle = strokeColor;
  context.fillStyle = color;
  // Taken from the atlas, so the height of the baseline itself is not put to the test: 72 / 2 + 60
  // * 0.37 rounds to 58, and with `top` it lies at 78.
  const baseline = top + glyphs.face({ ...plain, family: '', size, fill: '' }).ascent;
  let x = left;
  // One at a time, as the atlas keeps its glyphs, so kerning cannot move them.
  for (const char of text) {
    if (stroke) context.strokeText(char, x, baseline);
    context.fillText(char, x, baseline);
    x += context.measureText(char).width;
  }
  if (underline) context.fillRect(left, baseline + 2, x - left, size / 15);
  return context.getImageData(0, 0, canvas.width, canvas.height).data;
}

test('texts look as the browser writes them, one after another, also on a finer screen', () => {
  const text = stage.addChild(build(label({ x: left, y: top, fontSize: size })));
  for (const ratio of [1, 2]) {
    vi.stubGlobal('devicePixelRatio', ratio);
    stage.fit();
    for (const [words, own] of [
      ['千嶂问月一|gjW.', { color: '#ff8020', underline: true }],
      ['月', { color: '#20ff80', bold: true }],
      ['问千月月一嶂山水j', { color: '#8020ff' }],
      ['月水', { color: '#ff2080', stroke: 8, strokeColor: '#20ff20', italic: true }],
    ] as const) {
      const look = { ...plain, ...own };
      Object.assign(text, { text: words, ...look });
      const [pixels, expected] = [shown(), written(words, look)];
      let [wrong, all] = [0, 0];
      for (let i = 0; i < pixels.length; i++) {
        // Alpha would add 255 per pixel to `all` and make the share of wrong light look far
        // smaller.
        if (i % 4 === 3) continue;
        wrong += Math.abs(pixels[i] - expected[i]);
        all += expected[i];
      }
      // Letters stand between pixels.
      expect(wrong / all, words).toBeLessThan(0.05);
    }
  }
  // Gives later tests the real pixel ratio back, and the stage a size to match.
  vi.unstubAllGlobals();
  stage.fit();
  text.destroy();
});
