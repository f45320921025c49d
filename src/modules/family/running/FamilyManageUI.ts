/*
 * Lays out the management dialog: a tab strip over a panel, and two pages of the same size on that
 * panel, one with the list of applicants and one with the conditions. The mediator's tab handler
 * decides which page is visible. It finds the nodes by their names, so `cb_lvConditiion` must keep
 * its spelling on both sides.
 */
import { box, checkBox, dialog, image, label, list, tab } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { dropDown } from '../../../ui/widgets/dropDown';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { columnTitles } from '../look';
import { applyColumns, applyRow } from './FamilyApplyItemUI';
import { FamilyApplyRender } from './FamilyApplyRender';

/**
 * Exported because the mediator builds the choices' rows with the same width as the closed
 * drop-downs.
 */
export const CHOICE_WIDTH = 240;
const { top, side } = dialogInset;
/**
 * The panel and both pages share this rectangle; `gap.thumb` above it is left for the tabs.
 */
const page = { x: side, y: top + gap.thumb, width: 730, height: 372 } as const;
/**
 * Shared by both drop-downs, so that they differ only in name and x. The opened list is six times
 * `gap.thumb` high.
 */
const thresholds = {
  y: 56,
  width: CHOICE_WIDTH,
  listHeight: 6 * gap.thumb,
  arrow: 'Family/unfold.png',
} as const;

/**
 * The drop-downs are the last children of the conditions page, which keeps them above the checkbox
 * and the buttons in drawing order. The list of applicants is 18 wider than its rows to leave room
 * for the scroll bar.
 */
export const FamilyManageUI = dialog(
  'ui.modules.Family.FamilyManageUI',
  box({ width: 790, height: 500 }, [
    dialogFrame('Family/manageTitle.png'),
    tab({
      name: 'tb_manage',
      skin: 'Common/tab.png',
      labels: '申请列表,加入条件',
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: side,
      y: top,
      space: gap.tight,
    }),
    image({ skin: 'Common/panel.png', ...page }),
    box({ name: 'box_applyList', ...page }, [
      columnTitles(applyColumns, { x: 12, y: 12, width: applyRow.width }),
      list({
        name: 'list_apply',
        cell: FamilyApplyRender,
        rowKey: 'id',
        x: 12,
        y: 50,
        width: applyRow.width + 18,
        height: 310,
        repeatX: 1,
        spaceY: gap.item,
        selectEnable: false,
        scrollBarSkin: 'Common/vscroll.png',
      }),
      emptyNote({ name: 'img_empty', text: '暂时没有人申请加入' }),
    ]),
    box({ name: 'box_condition', ...page }, [
      label({ ...text.caption, text: '等级要求', x: 100, y: 26 }),
      label({ ...text.caption, text: '战力要求', x: 390, y: 26 }),
      checkBox({
        name: 'check_autoAdopt',
        skin: 'Common/checkbox.png',
        label: '自动同意满足条件的申请',
        labelSize: fontSize.body,
        labelColors: color.text,
        x: 100,
        y: 140,
      }),
      label({ ...text.hint, text: '不满足条件的侠士无法申请。', x: 100, y: 190 }),
      sideButton({ name: 'btn_cancel', label: '取 消', x: 170, bottom: gap.wide }),
      mainButton({ name: 'btn_sure', label: '确 定', right: 170, bottom: gap.wide }),
      dropDown({ name: 'cb_lvConditiion', x: 100, ...thresholds }),
      dropDown({ name: 'cb_powerCondition', x: 390, ...thresholds }),
    ]),
  ]),
);
