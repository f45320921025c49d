/*
 * Lays out the window of the pass: the showcase at the left, tabs and level bar at the top, and an
 * empty box for the pages. It holds no logic; `OrderWarModule` fills the nodes by their names.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { dialogFrame } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';
import { passPage, passTab } from './look';

const SIDE = 260;
/**
 * The showcase ends at 28 + 260 = 288, which leaves 12 pixels before the tabs and pages.
 */
const RIGHT = 300;
const onSide = { width: SIDE, align: 'center' } as const;

/**
 * `showImg`, `box_effect` and `model` share the centre (130, 270), since only one is shown at a
 * time. The bar's fill sits 3 pixels inside its frame: 280 - 6 = 274 and 26 - 6 = 20.
 */
export const OrderWarPanelUI = view(
  'ui.modules.OrderWar.OrderWarPanelUI',
  box({ width: 1120, height: 636 }, [
    dialogFrame('OrderWar/title.png'),
    box({ x: 28, y: 56, width: SIDE, height: 552 }, [
      image({ skin: 'OrderWar/stage.png' }),
      label({ name: 'showLvC', ...text.title, ...onSide, y: 30 }),
      image({ name: 'showImg', x: 10, y: 150, width: 240, height: 240 }),
      box({ name: 'box_effect', x: SIDE / 2, y: 270 }),
      figureBox({ name: 'model', y: 100, width: SIDE, height: 340 }),
      label({ name: 'itemNameTxt', ...text.title, ...onSide, y: 460 }),
    ]),
    passTab('btnWar', '侠义奖励', RIGHT, 58),
    passTab('btnTask', '侠义任务', RIGHT + 128, 58),
    label({ ...text.caption, text: '侠义等级', x: 600, y: 72 }),
    label({ name: 'warLv', ...text.title, x: 692, y: 65 }),
    box({ name: 'proBar', x: 790, y: 68, width: 280, height: 26 }, [
      image({ skin: 'Common/barBg.png', width: 280, height: 26 }),
      image({ name: 'progress', skin: 'Common/barGold.png', x: 3, y: 3, width: 274, height: 20 }),
      label({ name: 'proBarTxt', ...text.overlay, y: 4, width: 280, align: 'center' }),
    ]),
    box({ name: 'box_ui', x: RIGHT, y: 114, ...passPage }),
  ]),
);
