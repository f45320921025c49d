/*
 * Lays out the recycling window as a tree of named nodes: a grid of pieces, a strip below it with
 * the estimate and the buttons, and the filters above. It holds no behaviour;
 * EquipRecoveryMediator creates the view and reaches the nodes by name, so a node renamed here
 * must be renamed there too. The shared rectangles keep the background, the grid and the empty
 * note aligned.
 */
import { box, button, checkBox, image, label, list, richText, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { EquipRecoveryItem } from './EquipRecoveryItem';
import { EquipRecoveryItemRender, menuRow } from './EquipRecoveryItemRender';

const area = { x: 272, width: 779 } as const;
const shelf = { ...area, y: 52, height: 420 } as const;
/**
 * The shelf ends at 52 + 420 = 472, so 8 pixels stay free above this strip, which itself ends at
 * 580.
 */
const foot = { ...area, y: 480, height: 100 } as const;

/** The box of a `UIComboBox`, with so many rows. */
const dropDown = <const B extends string, const H extends string>(
  [name, html]: readonly [B, H],
  x: number,
  rows: number,
) =>
  box({ name, x, ...menuRow }, [
    box({ name: 'head', ...menuRow }, [
      image({ skin: 'Common/input.png', ...menuRow }),
      richText({ name: html, ...text.body, y: 11, width: menuRow.width - 27, align: 'center' }),
      image({ skin: 'EquipRecovery/unfold.png', right: 10, centerY: 0 }),
    ]),
    list({
      name: 'list',
      cell: EquipRecoveryItemRender,
      y: menuRow.height,
      width: menuRow.width,
      height: rows * menuRow.height,
    }),
  ]);

/**
 * The const type parameter keeps the name a literal type, so that the finished view can offer the
 * check box under that name.
 */
const option = <const N extends string>(name: N, caption: string, x: number, y: number) =>
  checkBox({
    name,
    skin: 'Common/checkbox.png',
    label: caption,
    labelSize: fontSize.body,
    labelColors: color.text,
    x,
    y,
  });

/**
 * The grid's eight columns take 8 * 88 + 7 * 5 = 739 pixels. The row counts of the drop-downs
 * match what the mediator fills in: four qualities, and eleven levels made of one for any plus ten
 * limits. A menu that gains or loses rows needs its count changed here, as the height of its list
 * is fixed from it.
 */
export const EquipRecoveryUI = view(
  'ui.modules.EquipRecovery.EquipRecoveryUI',
  box(pageSize, [
    image({ skin: 'EquipRecovery/furnace.png' }),
    button({ name: 'img_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    image({ name: 'bg_con', skin: 'Common/panel.png', ...shelf }),
    list({
      name: 'list_equip',
      cell: EquipRecoveryItem,
      x: area.x + gap.edge,
      y: shelf.y + gap.edge,
      width: area.width - gap.wide,
      height: shelf.height - 2 * gap.edge,
      repeatX: 8,
      spaceX: 5,
      spaceY: 20,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
      selectEnable: false,
    }),
    emptyNote({ name: 'img_none', ...shelf, text: '没有可回收的装备' }),
    box(foot, [
      image({ skin: 'Common/row.png', width: foot.width, height: foot.height }),
      label({ text: '预计获得：', ...text.caption, x: gap.wide, y: 14 }),
      label({ name: 'lb_count', ...text.hint, x: gap.wide, y: 42 }),
      label({ name: 'lb_spared', ...text.hint, x: gap.wide, y: 70 }),
      rewardRow({ name: 'list_reward', x: 124, y: 10, width: 140, align: 'left' }),
      image({ name: 'img_tip_recovery', skin: 'EquipRecovery/invite.png', x: 264, centerY: 0 }),
      option('cb_recover', '自动回收', 464, 36),
      image({ name: 'img_tip_recover', skin: 'EquipRecovery/privilege.png', x: 500, y: 10 }),
      mainButton({ name: 'btn_recover', label: '回 收', right: gap.edge, centerY: 0 }),
    ]),
    option('cb_bind', '包含非绑定装备', 672, gap.item),
    option('cb_level', '包含更好的装备', 866, gap.item),
    dropDown(['box_quality', 'html_quality'], area.x, 4),
    dropDown(['box_level', 'html_level'], area.x + menuRow.width + gap.item, 11),
  ]),
);
