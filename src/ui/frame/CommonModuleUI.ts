import { box, button, image, view } from '../../kit/display/layout';

/**
 * The frame of all tabbed windows. Pages are up to 1051 x 580. The column of tabs, when there is one, makes it
 * wider; all else keeps its distance to the edges.
 */
export const CommonModuleUI = view(
  'ui.CommonModuleUI',
  box({ width: 1110, height: 684 }, [
    image({
      name: 'mc_bg',
      skin: 'assets/ui/commonModule/frame.png',
      sizeGrid: '100,100,100,100',
      left: 0,
      right: 0,
      height: 684,
    }),
    box({ name: 'box_tabs', x: 24, y: 84 }),
    box({ name: 'box_ui', right: 29, y: 76, width: 1051, height: 580 }),
    box({ name: 'box_context', right: 29, y: 76, width: 1051, height: 580, mouseThrough: true }),
    image({ name: 'img_titleBg', skin: 'Common/title.png', centerX: 0, y: 4, width: 460, height: 66 }),
    image({ name: 'img_title', centerX: 0, y: 14 }),
    button({ name: 'btn_back', skin: 'Common/btn_back.png', x: 22, y: 18, width: 48, height: 48 }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: 20, y: 18, width: 48, height: 48 }),
  ]),
);

/** Width of the frame without its column of tabs, and of that column. */
export const frameWidth = 1110;
export const tabsWidth = 126;

/** The ground of the rebirth window, in place of `mc_bg`. */
export const rebirthGround = image({
  skin: 'assets/ui/commonModule/frameZhuansheng.png',
  sizeGrid: '100,100,100,100',
  width: 1110,
  height: 684,
  left: 0,
  right: 0,
});
