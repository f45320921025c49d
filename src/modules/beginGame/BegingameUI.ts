/*
 * Lays out a picture with a start button on it, and exports the picture's address so that it can
 * be loaded before the window is shown.
 */
import { box, button, image, view } from '../../kit/display/layout';

export const SCROLL = 'bigImage/BeginGame/scroll.webp';
export const beginSize = { width: 1018, height: 462 } as const;
/**
 * 389 + 240 / 2 = 509, half of 1018: the button is centred across the picture.
 */
export const startButton = { x: 389, y: 352, width: 240, height: 76 } as const;

export const BegingameUI = view(
  'ui.modules.begingame.BegingameUI',
  box({ ...beginSize, mouseEnabled: true }, [
    image({ skin: SCROLL, ...beginSize }),
    button({ name: 'btn_start', skin: 'Common/btn_red.png', ...startButton }, [
      image({ skin: 'BeginGame/start.png', centerX: 0, centerY: 0 }),
    ]),
  ]),
);
