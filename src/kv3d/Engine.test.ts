import { expect, test, vi } from 'vitest';
import { output } from './base/log';
import { Scene_data } from './base/Scene_data';
import * as TimeUtil from './base/TimeUtil';
import * as Engine from './Engine';

const gl = {
  canvas: new EventTarget(),
  getExtension: () => null,
  createBuffer: () => null,
  texStorage2D() {},
};

test.each([
  ['Mozilla/5.0 (iPad; CPU OS 12_2)', false],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0)', false],
  ['Mozilla/5.0 (Linux; ANDROID 9)', false],
  ['Mozilla/5.0 (Windows NT 10.0; Win64)', true],
])('the first host starts all for the page of %s; another changes nothing', (userAgent, isPc) => {
  vi.stubGlobal('navigator', { userAgent });
  vi.useFakeTimers({ now: 70_000 });
  vi.advanceTimersByTime(500);
  // Without the null, init would return at once from the second row on. The opposite isPc shows
  // that init sets it.
  Object.assign(Scene_data, { context3D: null, isPc: !isPc });
  const log = vi.fn();
  Engine.init({ gl: gl as never, stageWidth: 640, stageHeight: 360, log });
  const { context3D } = Scene_data;
  Engine.init({ gl: gl as never, stageWidth: 10, stageHeight: 10, log: vi.fn() });
  output.write('told');
  expect(log).toHaveBeenCalledExactlyOnceWith('told');
  expect([Scene_data.isPc, Scene_data.context3D]).toEqual([isPc, context3D]);
  // The engine's time counts from init, 500 after the fake clock's start.
  expect([TimeUtil.START_TIME, TimeUtil.getTimer()]).toEqual([70_500, 0]);
  const { stageWidth, stageHeight, viewMatrx3D, focus3D } = Scene_data;
  expect([stageWidth, stageHeight, focus3D.x]).toEqual([640, 360, 320]);
  expect([viewMatrx3D.m[0], viewMatrx3D.m[5]]).toEqual([Math.fround(2 / 640), Math.fround(2 / 360)]);
  vi.unstubAllGlobals();
});
