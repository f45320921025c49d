/*
 * Lays out the small window of nearby targets: two tabs, the list below them, and a note for when
 * it is empty.
 */
import { box, image, label, list, tab, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import { TargetItem } from './TargetItem';

/**
 * The list keeps 12 from each side: 268 - 2 * 12 is 244, the width of a `TargetItem` row. `rowKey`
 * names the field of a candidate that tells the same one again after a refill.
 */
export const TargetUI = view(
  'ui.modules.target.TargetUI',
  box({ width: 268, height: 320, mouseEnabled: true }, [
    image({ skin: 'bigImage/Buff/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    tab({
      name: 'tab_kind',
      skin: 'Common/tab.png',
      labels: '怪物,玩家',
      labelSize: fontSize.body,
      labelColors: `${color.caption},${color.bright},${color.white}`,
      x: 12,
      y: 12,
      space: gap.tight,
      selectedIndex: 0,
    }),
    list({
      name: 'list_target',
      cell: TargetItem,
      x: 12,
      y: 60,
      width: 244,
      height: 248,
      repeatX: 1,
      spaceY: gap.tight,
      selectEnable: false,
      rowKey: 'key',
    }),
    label({ name: 'lb_none', ...text.caption, y: 164, width: 268, align: 'center' }),
  ]),
);
