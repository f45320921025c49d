/*
 * Lays out a fixed dialog of 600 by 660: frame and head picture, a panel with lines of text and a
 * row of item cells, and below it a grid of buttons. `FenghaoEnterModule` fills and listens to the
 * parts by name, so `lb_facts`, `list_item`, `list_mapBtn`, `btn_close` and the `btn_map` in each
 * cell must keep theirs.
 */
import { box, button, dialog, image, label, list } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const { top, side } = dialogInset;
const INNER = 540;

const heading = (words: string, y: number) =>
  box({ x: side, y, width: INNER, height: 32 }, [
    image({ skin: 'Common/band.png', centerX: 0, width: 400, height: 32 }),
    label({ ...text.heading, text: words, width: INNER, height: 32, align: 'center', valign: 'middle' }),
  ]);

/**
 * One entry is one line, joined by line breaks just as the module joins the model's own lines.
 */
const facts = ['地图刷新：300-1400 级首领', '进入条件：对应爵位等级', '刷新时间：5-60 分钟'];

/**
 * The grid is sized by its cells: two columns of 250 leave 16 of the 516 for the gap between them,
 * and three rows of 52 leave 16 of the 172 for two gaps. An x of 42 centres it, as 42 + 516 + 42
 * is 600.
 */
export const FenghaoEnterUI = dialog(
  'ui.modules.FenghaoEnter.FenghaoEnterUI',
  box({ width: 600, height: 660 }, [
    image({ skin: 'Common/window.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: 'Common/title.png', centerX: 0, y: -16, width: 320, height: 64 }),
    label({
      name: 'lb_text',
      ...text.title,
      text: '对 话',
      y: -16,
      width: 600,
      height: 64,
      align: 'center',
      valign: 'middle',
    }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -6, y: -6, width: 52, height: 52 }),
    image({ skin: 'bigImage/FenghaoEnter/head.png', x: side, y: top, width: INNER, height: 130 }),
    image({ skin: 'Common/panel.png', x: side, y: 192, width: INNER, height: 250 }),
    heading('对话描述', 198),
    label({ name: 'lb_facts', ...text.body, text: facts.join('\n'), x: 170, y: 234, leading: gap.item }),
    heading('掉落预览', 332),
    list({
      name: 'list_item',
      cell: PropsView,
      x: 58,
      y: 370,
      width: 484,
      height: 66,
      repeatX: 6,
      spaceX: 20,
      scrollBarSkin: '',
    }),
    list({
      name: 'list_mapBtn',
      cell: box({ width: 250, height: 52 }, [mainButton({ name: 'btn_map', label: '进入活动', width: 250 })]),
      x: 42,
      y: 456,
      width: 516,
      height: 172,
      repeatX: 2,
      repeatY: 3,
      spaceX: gap.edge,
      spaceY: gap.item,
      selectEnable: true,
    }),
  ]),
);
