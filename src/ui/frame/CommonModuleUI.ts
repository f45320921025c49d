import { box, button, image, view } from '../../kit/display/layout';

/** The room that the frame gives a page. */
export const pageSize = { width: 1051, height: 580 } as const;

/** Width of the frame without its column of tabs, and of that column. */
export const frameWidth = 1110;
export const tabsWidth = 130;
const frameHeight = 684;

const ground = { sizeGrid: '100,100,100,100', left: 0, right: 0, height: frameHeight } as const;
/** For the shade that keeps the world from competing with the window. */
const beyondTheStage = { x: -1500, y: -600, width: 4200, height: 1900 } as const;
const page = { right: 29, y: 77, ...pageSize } as const;

/**
 * The frame of all tabbed windows. The column of tabs, when there is one, makes it wider; all else keeps its distance
 * to the edges.
 */
export const CommonModuleUI = view(
  'ui.CommonModuleUI',
  box({ width: frameWidth, height: frameHeight }, [
    image({ skin: 'Common/mask.png', ...beyondTheStage, alpha: 0.55, mouseEnabled: false }),
    image({ name: 'mc_bg', skin: 'assets/ui/commonModule/frame.png', ...ground }),
    image({ name: 'img_rail', skin: 'Common/frameRail.png', x: 19, y: 70, height: 595 }),
    box({ name: 'box_tabs', x: 23, y: 78 }),
    box({ name: 'box_ui', ...page }),
    box({ name: 'box_context', ...page, mouseThrough: true }),
    image({ name: 'img_titleBg', skin: 'Common/frameTitle.png', centerX: 0, y: -16, width: 460, height: 88 }),
    image({ name: 'img_title', centerX: 0, y: 16 }),
    button({ name: 'btn_back', skin: 'Common/btn_back.png', x: 56, y: 19, width: 48, height: 48 }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -6, y: -6, width: 60, height: 60 }),
  ]),
);

/** The ground of the rebirth window, in place of `mc_bg`. */
export const rebirthGround = image({ skin: 'assets/ui/commonModule/frameZhuansheng.png', ...ground });
