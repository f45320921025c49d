/*
 * Lays out the loading window: two large pictures behind, and a bottom box with spinner, progress
 * bar, hint and refresh link, which `LoadingMediator` moves and fills by name.
 */
import { box, image, label, view } from '../../kit/display/layout';

/**
 * `fit` sizes `img_bottomBlack` anew, 4 wider than the stage, as 1284 is to 1280 here. The
 * spinner's anchor is its middle, so that it turns in place. The bar is 788 wide, which leaves 6
 * on either side of its 800 frame.
 */
export const LoadingUI = view(
  'ui.LoadingUI',
  box({ width: 1280, height: 720 }, [
    image({ name: 'img_far', skin: 'Start/far.png' }),
    image({ name: 'mc_bg', skin: 'bigImage/Loading/bg.webp' }),
    box({ name: 'box_bottom', width: 1280, height: 110 }, [
      image({ name: 'img_bottomBlack', skin: 'Start/bottom.png', y: -70, width: 1284, height: 180 }),
      image({ name: 'img_load', skin: 'Start/spinner.png', x: 96, y: 52, anchorX: 0.5, anchorY: 0.5 }),
      label({
        name: 'lb_text3',
        width: 800,
        centerX: 0,
        y: 10,
        align: 'center',
        fontSize: 21,
        color: '#ffe2a6',
        stroke: 2,
      }),
      box({ name: 'box_progress', width: 800, height: 22, centerX: 0, y: 42 }, [
        image({ skin: 'Start/barBg.png', width: 800, height: 22 }),
        image({ name: 'progress', skin: 'Start/bar.png', x: 6, y: 5, width: 788, height: 12 }),
        image({ name: 'light', skin: 'Start/barLight.png', y: -9 }),
      ]),
      label({
        name: 'lb_text1',
        width: 800,
        centerX: 0,
        y: 74,
        align: 'center',
        fontSize: 19,
        color: '#cdb98f',
      }),
      label({
        name: 'lb_refresh',
        text: '加载太久？点此刷新',
        right: 40,
        y: 58,
        height: 52,
        valign: 'middle',
        fontSize: 19,
        color: '#e9c98b',
        underline: true,
      }),
    ]),
  ]),
);
