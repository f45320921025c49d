/*
 * Describes the red packet page: a side panel with the totals and the guide's button, and beside
 * it a list whose cells are RedpackRowUI. RedpackRecoveryMediator fills both through the names
 * given here. `lb_count` occurs in each view: in a row it is the worth of the packets held, on the
 * page the gold of the day.
 */
import { box, embed, fontClip, image, label, list, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';

const SIDE = 360;
/**
 * What the side panel and one gap leave of the page. Rows and list share it, so a cell is as wide
 * as its list.
 */
const width = pageSize.width - SIDE - gap.item;
const HEIGHT = 110;
const centred = { width: SIDE, align: 'center' } as const;

export const RedpackRowUI = view(
  'ui.modules.GoldRecovery.RedpackRowUI',
  box({ width, height: HEIGHT }, [
    image({ skin: 'Common/row.png', width, height: HEIGHT }),
    embed(PropsView, { name: 'box_prop', x: gap.wide, y: 24 }),
    label({ name: 'lb_name', ...text.heading, x: 108, y: 26 }),
    label({ name: 'lb_each', ...text.hint, x: 108, y: 62 }),
    image({ skin: 'Common/Main_Money02.png', x: 370, y: 40 }),
    label({ name: 'lb_count', ...text.heading, x: 406, height: HEIGHT, valign: 'middle' }),
    mainButton({ name: 'btn_opt', singleClick: true, label: '兑 换', right: gap.wide, y: 29, width: 136 }),
  ]),
);

/**
 * Must stand after RedpackRowUI, which is read as soon as this constant is set up. The day's
 * caption ends at 220, where its number begins, so the two meet however long the number grows.
 */
export const RedpackRecoveryUI = view(
  'ui.modules.GoldRecovery.RedpackRecoveryUI',
  box(pageSize, [
    image({ skin: 'Common/panel.png', width: SIDE, height: pageSize.height }),
    image({ skin: 'bigImage/GoldRecovery/redPackets.jpg', width: SIDE, height: 340 }),
    label({ ...text.caption, ...centred, text: '全服累计换得元宝', y: 360 }),
    fontClip({ name: 'fc_total', skin: 'Common/num_gold.png', sheet: '0123456789+-', ...centred, y: 394 }),
    label({ ...text.caption, text: '今日换得元宝：', y: 456, width: 220, align: 'right' }),
    label({ name: 'lb_count', ...text.value, x: 220, y: 456 }),
    sideButton({ name: 'btn_gonglue', label: '红包攻略', x: 102, bottom: gap.wide }),
    list({
      name: 'list_redpack',
      cell: RedpackRowUI,
      x: SIDE + gap.item,
      width,
      height: pageSize.height,
      spaceY: 7,
      selectEnable: false,
    }),
  ]),
);
