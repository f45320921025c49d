/*
 * Lays out the guild help window: a picture on top, a panel with column titles over the list of
 * requests, and a foot with help button, daily contribution and reminder check box. Titles take
 * their columns from `helpColumns`, and the list draws each request with `FamilyHelpItemRender`,
 * keyed by the asker's id. Parts with a `name` are the ones that code can reach; the rest is
 * decoration or fixed text.
 */
import { box, button, checkBox, image, label, list, richText, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { FamilyHelpItemRender } from './FamilyHelpItemRender';
import { helpColumns, helpRow } from './FamilyHelpItemUI';

const { width } = pageSize;
const { asker, boss, reward, action } = helpColumns;
/**
 * Shared by the list and the note for an empty list, so both fill the same place. It starts 6
 * below the title band (148 + 32 = 180) and ends at 518, within the panel that ends at 528.
 */
const rows = { x: gap.edge, y: 186, width: helpRow.width + gap.edge, height: 332 } as const;
/**
 * 6 below the end of the panel, 138 + 390 = 528.
 */
const FOOT = 534;
const onFoot = { y: FOOT, height: gap.thumb, valign: 'middle' } as const;

/**
 * `x` counts from the left edge of the title box, which stands at `rows.x` like the list; moved
 * apart, titles and cells would no longer line up.
 */
const title = (words: string, column: { x: number; width: number }) =>
  label({ ...text.value, text: words, ...column, height: 32, align: 'center', valign: 'middle' });

export const FamilyHelpUI = view(
  'ui.modules.FamilyHelp.FamilyHelpUI',
  box(pageSize, [
    image({ skin: 'bigImage/FamilyHelp/head.jpg', width, height: 132 }),
    image({ skin: 'Common/panel.png', y: 138, width, height: 390 }),
    box({ x: rows.x, y: 148 }, [
      image({ skin: 'Common/band.png', width: helpRow.width, height: 32 }),
      title('发起人', asker),
      title('求助内容', boss),
      title('协助奖励', reward),
      title('操作', action),
    ]),
    list({
      name: 'list_item1',
      cell: FamilyHelpItemRender,
      rowKey: 'playerId',
      ...rows,
      repeatX: 1,
      spaceY: 7,
      scrollBarSkin: 'Common/vscroll.png',
    }),
    emptyNote({ name: 'img_noResource', ...rows, text: '暂无协助请求\n挑战稀有或深渊首领时，可向同门求助' }),
    button({
      name: 'sp_help',
      skin: 'Common/btn_help.png',
      x: gap.item,
      y: FOOT,
      width: gap.thumb,
      height: gap.thumb,
    }),
    label({ ...text.caption, text: '每日首领协助宗门贡献：', x: 60, ...onFoot }),
    richText({ name: 'lb_reward', ...text.body, x: 312, y: FOOT + 11 }),
    checkBox({
      name: 'check_remind',
      skin: 'Common/checkbox.png',
      label: '宗门协助满次数后，不再出提示框',
      labelSize: fontSize.body,
      labelColors: color.text,
      right: gap.edge,
      y: FOOT + gap.item,
    }),
  ]),
);
