import { output } from './base/log';
import { Scene_data } from './base/Scene_data';
import * as TimeUtil from './base/TimeUtil';
import { Context3D } from './gl/Context3D';
import type { Host } from './Host';
import { CanvasPostionModel } from './math/CanvasPostionModel';

/** Starts the engine on the stage's GL context; later calls do nothing. */
export function init(host: Host) {
  if (Scene_data.context3D) return;
  if (host.log) output.write = (text) => host.log!(text);
  Scene_data.isPc = !/ipad|iphone|android/i.test(navigator.userAgent);
  Scene_data.context3D = new Context3D(host);
  TimeUtil.init();
  resetSize(host.stageWidth, host.stageHeight);
}

/**
 * Takes over the stage's size; the page's own stands for a side that is no number. Each view also looks for itself
 * whether the size has changed.
 */
export function resetSize(width: number, height: number) {
  Scene_data.stageWidth = Number.isFinite(width) ? width : document.body.clientWidth;
  Scene_data.stageHeight = Number.isFinite(height) ? height : document.body.clientHeight;
  resetViewMatrx3D();
  CanvasPostionModel.getInstance().resetSize();
}

/** One unit across or up is one pixel of the stage, without perspective. */
export function resetViewMatrx3D() {
  const { viewMatrx3D, stageWidth, stageHeight } = Scene_data;
  viewMatrx3D.identity();
  viewMatrx3D.appendScale(2 / stageWidth, 2 / stageHeight, 1 / 1000);
}

// Others may call these; the views do the work.
export function update() {}
export function unload() {}
