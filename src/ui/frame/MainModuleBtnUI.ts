/*
 * Lays out one tab: a skinned button under a picture that starts without a skin.
 */
import { box, button, image, view } from '../../kit/display/layout';

export const MainModuleBtnUI = view(
  'ui.MainModuleBtnUI',
  box({ width: 134, height: 66 }, [
    button({ name: 'btn', skin: 'Common/frameTab.png', width: 134, height: 64 }),
    image({ name: 'img_name', centerX: -5, centerY: -2 }),
  ]),
);
