/*
 * Lays out the resolve dialog: a scrolling grid of runes, a row of quality ticks, and a foot with
 * the essence count and two buttons. It holds no behaviour; RuneResolveMediator finds the named
 * children, fills the lists and attaches the handlers, so a renamed child has to be renamed there
 * too.
 */
import { box, build, checkBox, dialog, image, label, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { RuneRow } from './RuneRow';

/**
 * The grid's 344 plus 14 above and below make up the height of 372.
 */
const ROOM = { x: dialogInset.side, y: dialogInset.top, width: 830, height: 372 } as const;
/**
 * Shared by the essence row and both buttons; the row's 52 end at 550, inside the dialog's 578.
 */
const FOOT = 498;
/**
 * The box takes no mouse input, so a click counts for the whole list cell and the selection alone
 * decides the mark.
 */
const tick = { skin: 'Common/checkbox.png', mouseEnabled: false, centerY: 0 } as const;

class ResolveRow extends RuneRow {
  /**
   * The spread comes first, so that -16 replaces the shared centerY of 0.
   */
  readonly ck_chosen = this.addChild(build(checkBox({ ...tick, centerY: -16, right: gap.item })));

  constructor() {
    super();
    // Three cells take 768 of the grid's 804, leaving 36 for the two gaps between them.
    this.width = 256;
  }
}

export const RuneResolveUI = dialog(
  'ui.modules.Rune.RuneResolveUI',
  box({ width: 890, height: 578 }, [
    dialogFrame('Rune/resolveTitle.png'),
    box(ROOM, [
      image({ skin: 'Common/panel.png', width: ROOM.width, height: ROOM.height }),
      list({
        name: 'list_item',
        cell: ResolveRow,
        x: gap.edge,
        y: 14,
        width: 804,
        height: 344,
        repeatX: 3,
        spaceX: gap.item,
        spaceY: gap.item,
        scrollBarSkin: 'Common/vscroll.png',
        selectEnable: false,
      }),
      emptyNote({ name: 'noFenjie', text: '背包里没有可分解的符文' }),
    ]),
    label({ text: '按品质勾选：', ...text.caption, x: 46, y: 438, height: gap.thumb, valign: 'middle' }),
    list({
      name: 'list_check',
      cell: box({ width: 130, height: gap.thumb }, [
        checkBox({ name: 'ck_select', ...tick }),
        label({ name: 'lb_name', ...text.body, x: 36, centerY: 0 }),
      ]),
      x: 180,
      y: 438,
      width: 680,
      height: gap.thumb,
      selectEnable: false,
    }),
    box({ x: 46, y: FOOT, height: 52 }, [
      label({ text: '拥有：', ...text.caption, centerY: 0 }),
      image({ name: 'img_icon', x: 86, centerY: 0, width: 40, height: 40 }),
      label({ name: 'lb_num', ...text.value, x: 130, centerY: 0 }),
      label({ name: 'lb_add', ...text.value, color: color.enough, centerY: 0 }),
    ]),
    sideButton({ name: 'btn_get', label: '获取符文', right: 210, y: FOOT }),
    mainButton({ name: 'btn_resolve', label: '分 解', right: 38, y: FOOT }),
  ]),
);
