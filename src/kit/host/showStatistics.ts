import { timer } from '../time/Timer';

/** For developers: frames a second, and with a click on it milliseconds and memory. It stands where no button does. */
export async function showStatistics() {
  const { default: Stats } = await import('three/addons/libs/stats.module.js');
  const panel = new Stats();
  panel.dom.style.left = '27%';
  document.body.append(panel.dom);
  timer.frameLoop(1, panel, panel.update);
}
