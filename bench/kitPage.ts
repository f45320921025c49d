// A long list and a full screen, for kit.ts.
import { box, build, image, label, list } from '../src/kit/display/layout';
import type { Node } from '../src/kit/display/Node';
import { loader } from '../src/kit/load/Loader';
import { createStage } from '../src/kit/stage/Stage';

const ROWS = 10_000;
const atlases = ['Common', 'GameMain', 'ButtonTitle'];

// The top-level awaits hold the module back until the atlases and the stage are ready. showList()
// and fullScreen() build on both.
loader.basePath = '/web/';
await loader.load(atlases.map((name) => `res/atlas/${name}.atlas`));
const stage = await createStage({
  canvas: document.querySelector('canvas')!,
  designWidth: 1280,
  designHeight: 720,
});
/**
 * The stage gets its time from this counter, which starts 1e6 ms ahead of the real clock and rises
 * by 16 with each frame(), however fast the frames really run.
 */
let time = performance.now() + 1e6;

/** Script time of one frame, in ms. */
function frame() {
  const start = performance.now();
  stage.frame((time += 16));
  return performance.now() - start;
}

const Row = box({ width: 400, height: 40 }, [
  image({ name: 'icon', skin: 'Common/Main_Money01.png', width: 32, height: 32 }),
  label({ name: 'lb_name', x: 40, fontSize: 18, stroke: 2 }),
  label({ name: 'lb_value', x: 240, fontSize: 18, color: '#ffd37a' }),
]);

/**
 * Puts the list on the stage and counts the distinct cells that the handler is given. A cell that
 * comes back for another row is already in the set. The count is returned as a function because it
 * goes on growing while the list is scrolled.
 */
function showList() {
  const rows = build(list({ cell: Row, width: 400, height: 600 }));
  let built = 0;
  const seen = new Set<Node>();
  rows.renderHandler = (cell, index) => {
    if (!seen.has(cell)) built++;
    seen.add(cell);
    cell.lb_name.text = `第${index}名`;
    cell.lb_value.text = index * 37;
  };
  // The entries are all undefined: the handler works from the index alone.
  rows.array = Array.from({ length: ROWS });
  stage.removeChildren();
  stage.addChild(rows);
  return { rows, cells: () => built };
}

const { rows, cells } = showList();
const step = rows.scrollBar.max / 600;

export const bench = {
  /** From the first row to the last in 600 frames. */
  fling() {
    rows.scrollBar.value = 0;
    // Sixty frames at the first row come before the clock starts, so setting up isn't part of the
    // average.
    for (let i = 0; i < 60; i++) frame();
    let total = 0;
    for (let i = 0; i < 600; i++) {
      rows.scrollBar.value += step;
      total += frame();
    }
    return { cells: cells(), time: total / 600 };
  },

  // Starts at the top and moves on by 13 a frame, so 50 frames end at 650, within the stretch that
  // 200 frames have covered up to 2600.
  scroll(frames: number) {
    rows.scrollBar.value = 0;
    for (let i = 0; i < frames; i++) {
      rows.scrollBar.value += 13;
      frame();
    }
  },

  /** 300 labels in ten looks and 200 pictures from three atlases. */
  fullScreen() {
    // The list isn't put back afterwards, so fling() and scroll() have to be called before this.
    stage.removeChildren();
    const skins = atlases.flatMap((name) => {
      const { frames } = loader.get(`res/atlas/${name}.atlas`) as { frames: Record<string, unknown> };
      return Object.keys(frames).slice(0, 20);
    });
    for (let i = 0; i < 500; i++) {
      // 25 columns of 50 and 20 lines of 34: the last node, 499, stands at 1200, 646, still within
      // 1280 × 720.
      const place = { x: (i % 25) * 50, y: Math.floor(i / 25) * 34 };
      const node =
        i % 5 < 2
          ? build(image({ skin: skins[i % skins.length], width: 40, height: 30, ...place }))
          : build(
              label({
                text: `等级${i}`,
                fontSize: 12 + (i % 5) * 2,
                stroke: i % 2 ? 2 : 0,
                color: i % 3 ? '#ffe2a6' : '#7fd0ff',
                ...place,
              }),
            );
      stage.addChild(node);
    }
    for (let i = 0; i < 5; i++) frame();
    const { gl } = stage.renderer;
    let calls = 0;
    // The counting wrappers stay for a single frame and are gone before the 100 timed ones, which
    // they would slow down. Taken off gl, the originals lose their `this`, hence apply.
    const { drawElements, drawArrays } = gl;
    gl.drawElements = (...args) => (calls++, drawElements.apply(gl, args));
    gl.drawArrays = (...args) => (calls++, drawArrays.apply(gl, args));
    frame();
    Object.assign(gl, { drawElements, drawArrays });
    let total = 0;
    for (let i = 0; i < 100; i++) total += frame();
    return { calls, time: total / 100 };
  },
};

// This comes last because openPage() waits for the name on the window and takes it as the sign
// that everything above is done.
Object.assign(window, { bench });
