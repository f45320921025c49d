/*
 * Lays out the health bar of a selected player: head, name, level, health, buffs and the button
 * that closes it. Pictures and texts are filled by `PlayerBloodModule`, and the buffs by
 * `TargetBar`.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, gap, text } from '../../ui/theme';
import { BuffItem } from './BuffItem';

/** It leaves the line above to the longest name: the way out stands beside it. */
const bar = { x: 66, y: 34, width: 130, height: 18 };

/**
 * Order matters for taps as well as for drawing. `box_plate` shows nothing and takes the taps for
 * head, name and bar; `btn_close` overlaps it from x 194 to 228 and comes later, so that a tap
 * there closes the bar. `box_platform` has no size, as its icons are added at each drawing.
 */
export const PlayerBloodUI = view(
  'ui.modules.PlayerBlood.PlayerBloodUI',
  box({ ...mainPlaces.playerTarget, mouseThrough: true }, [
    image({ skin: 'PlayerBlood/hptitel2.png', x: 36, y: 4, width: 192, height: 54 }),
    image({ skin: 'Common/barBg.png', x: bar.x - 3, y: bar.y - 3, width: bar.width + 6, height: 24 }),
    image({ name: 'img_bar', skin: 'PlayerBlood/SelectHeadBg02.png', ...bar }),
    label({
      name: 'lb_num',
      ...text.overlay,
      ...bar,
      align: 'center',
      valign: 'middle',
    }),
    image({ name: 'img_head', x: 3, y: 3, width: 60, height: 60 }),
    image({
      skin: 'PlayerBlood/SelectHeadBg01.png',
      x: -2,
      y: -2,
      width: 70,
      height: 70,
      mouseEnabled: false,
    }),
    label({
      name: 'lb_lv',
      ...text.overlay,
      x: -3,
      y: 60,
      width: 72,
      align: 'center',
    }),
    label({ name: 'lb_name', ...text.overlay, color: color.bright, x: 70, y: 10 }),
    // Head, name and health as one: beside the small head, a finger would send the hero away.
    box({ name: 'box_plate', width: 228, height: 59 }),
    box({ name: 'box_platform', width: 0, height: 0 }),
    list({ name: 'buffList', cell: BuffItem, x: 72, y: 59, width: 124, height: 26, repeatY: 1, spaceX: 4 }),
    button({
      name: 'btn_close',
      skin: 'Common/btn_close.png',
      x: 194,
      y: 22,
      width: gap.thumb,
      height: gap.thumb,
    }),
  ]),
);
