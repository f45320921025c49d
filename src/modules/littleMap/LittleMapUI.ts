/*
 * Lays out the little map's window and the marker that is put on it many times over. The picture
 * and its marks share one scrolling content box, so they move together; the mediator sizes that
 * box and sets box_marks exactly over the picture once it has loaded. The marks take no mouse, so
 * a tap on them is left to img_map, which listens for it. The names given here are the fields by
 * which the mediator and LittleMapNode reach the parts.
 */
import { box, image, label, list, panel, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';

const WIDTH = 1051;
/**
 * The visible part of the map. It ends at y 514, its rim at 519, so the buttons and the hint at
 * 528 keep clear of it.
 */
const MAP = { x: 13, y: 44, width: 1024, height: 470 };
const RIM = 5;
/** So that names can be read on it. */
const DIMMED = 0xb0b0b0;

/**
 * Six stand in a row: 876 pixels before the gaps, and the hint has what is left.
 */
const ButtonCell = box({ width: 146, height: 46 }, [
  sideButton({ name: 'btn_name', width: 146, height: 46 }),
]);

export const LittleMapUI = view(
  'ui.modules.littleMap.LittleMapUI',
  box({ width: WIDTH, height: 580 }, [
    image({ skin: 'Common/band.png', centerX: 0, y: 2, width: 420, height: 34 }),
    box({ name: 'txtBg', y: 2, width: WIDTH, height: 34 }, [
      label({ name: 'lb_title', ...text.heading, height: 34, valign: 'middle' }),
      label({ name: 'lb_mapdes', ...text.body, height: 34, valign: 'middle' }),
    ]),
    image({
      name: 'img_bg',
      skin: 'Common/panel.png',
      x: MAP.x - RIM,
      y: MAP.y - RIM,
      width: MAP.width + 2 * RIM,
      height: MAP.height + 2 * RIM,
    }),
    panel({ name: 'panel_map', ...MAP, scroll: 'both' }, [
      box({ name: 'box_content' }, [
        image({ name: 'img_map', tint: DIMMED }),
        // In the picture's own pixels.
        box({ name: 'box_marks', mouseEnabled: false }, [
          box({ name: 'box_nodes' }),
          box({ name: 'box_moveNodes' }),
          box({ name: 'box_target', visible: false }, [
            image({ name: 'img_target', skin: 'LittleMap/MapIcon07.png', anchorX: 0.5, anchorY: 0.5 }),
            label({ name: 'lb_myPos', ...text.overlay, color: color.gold, x: 14, y: -8 }),
          ]),
          image({ name: 'img_now', skin: 'LittleMap/MapIcon02.png', anchorX: 0.25, anchorY: 0.5 }),
        ]),
      ]),
    ]),
    label({
      text: '点击地图自动寻路，拖动查看全图',
      ...text.hint,
      right: gap.edge,
      y: 528,
      height: 46,
      valign: 'middle',
    }),
    list({ name: 'list_1', cell: ButtonCell, x: MAP.x, y: 528, repeatX: 6, repeatY: 1, spaceX: gap.tight }),
  ]),
);

/** A marker; its origin is the point that it marks. */
export const LittleMapNodeUI = view(
  'ui.modules.littleMap.LittleMapNodeUI',
  box({}, [
    image({ name: 'img', anchorX: 0.5, anchorY: 0.5 }),
    label({ name: 'lb_name', ...text.overlay, stroke: 4 }),
  ]),
);
