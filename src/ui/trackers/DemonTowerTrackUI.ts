/*
 * Lays out a tracker panel as one fixed tree and registers it under a string name. It holds no
 * behaviour: whoever fills the panel reaches the nodes by their `name`, as the samples do with
 * `lb_title` and `list_award`.
 */
import { box, button, fontClip, image, label, list, view } from '../../kit/display/layout';
import { PropsView } from '../cells/PropsView';
import { mainPlaces } from '../main/mainPlaces';
import { color, fontSize, gap, text } from '../theme';
import { mainButton, sideButton } from '../widgets/controls';

/**
 * Background, title and `box_pass` follow this width; the reward list and `lb_kill` stay at 240.
 */
const { width } = mainPlaces.tracker;
/**
 * At 44 high and 12 from the bottom, the buttons begin at 290 - 12 - 44 = 234, just below
 * `box_pass`, which ends at 226.
 */
const small = { width: 116, height: gap.thumb, labelSize: fontSize.body } as const;

export const DemonTowerTrackUI = view(
  'ui.modules.ActivityTrack.DemonTowerTrackUI',
  box({ width, height: 290 }, [
    image({ name: 'img_bg', skin: 'ActivityTrack/bg.png', width, height: 290 }),
    label({ name: 'lb_title', ...text.heading, text: '镇魔塔', y: 12, width, align: 'center' }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.item, y: 4 }),
    label({
      name: 'lb_kill',
      ...text.body,
      color: color.enough,
      x: gap.edge,
      y: 50,
      width: 240,
      height: 26,
      mouseEnabled: true,
    }),
    label({ name: 'lb_kill2', ...text.body, x: gap.edge, y: 76 }),
    list({
      name: 'list_award',
      cell: PropsView,
      x: gap.edge,
      y: 104,
      width: 240,
      height: 62,
      repeatY: 1,
      spaceX: gap.item,
      selectEnable: false,
    }),
    box({ name: 'box_pass', y: 176, width, height: 50 }, [
      label({ name: 'lb_pass', ...text.value, x: gap.edge, y: 14 }),
      fontClip({ name: 'fc_time', skin: 'ActivityTrack/sz.png', sheet: '0123456789', right: gap.wide, y: 6 }),
    ]),
    sideButton({ name: 'return_btn', label: '退出', ...small, x: 12, bottom: 12 }),
    mainButton({ name: 'btn_go', label: '下一层', ...small, right: 12, bottom: 12 }),
  ]),
);
