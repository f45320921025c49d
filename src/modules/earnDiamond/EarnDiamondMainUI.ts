/*
 * Lays out the window of the pass: a showcase on the left and, to its right, the level bar, the
 * three tabs and an empty box for the page of the chosen tab. It only places things. passPage is
 * the size of that box, and the pages and their rows take their measures from it.
 */
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../ui/theme';
import { goldButton, sideButton, tabButton } from '../../ui/widgets/controls';

const { top, side } = dialogInset;
const showcase = { width: 270, height: 546 } as const;
/**
 * The left edge of the right-hand column. Level bar, tabs and page all start here, so they move
 * together if the showcase changes its width.
 */
const X = side + showcase.width + gap.edge;

/**
 * Placed at y 182, a page ends at 602 of the window's 630.
 */
export const passPage = { width: 754, height: 420 } as const;
/**
 * The bar at full length. Its background is 6 wider and starts 3 earlier, which leaves a rim of 3
 * on each side.
 */
export const EXP_BAR = 300;

/**
 * The tabs stand in the order in which the model's getTabHongdian lists their red dots: rewards,
 * tasks, direct rise.
 */
export const EarnDiamondMainUI = dialog(
  'ui.modules.EarnDiamond.EarnDiamondMainUI',
  box({ width: 1100, height: 630 }, [
    dialogFrame('EarnDiamond/title.png'),
    box({ x: side, y: top, ...showcase }, [
      image({ skin: 'bigImage/EarnDiamond/stage.png', ...showcase }),
      image({ name: 'img_text', centerX: 0, y: 36 }),
      label({ name: 'lb_now', ...text.overlay, y: 96, width: showcase.width, align: 'center' }),
      box({ name: 'box_icon', x: 135, y: 270 }, []),
      button({ name: 'img_left', skin: 'Common/btn_left.png', x: gap.edge, y: 456 }),
      button({ name: 'img_right', skin: 'Common/btn_right.png', right: gap.edge, y: 456 }),
      sideButton({ name: 'btn_see', label: '查 看', centerX: 0, y: 454, width: 130 }),
    ]),
    box({ x: X, y: top, width: passPage.width, height: 68 }, [
      image({ skin: 'Common/rowLight.png', width: passPage.width, height: 68 }),
      label({ ...text.caption, x: gap.wide, y: 25, text: '战令等级' }),
      label({ name: 'lb_lv', ...text.title, x: 100, y: 19, width: 70, align: 'center' }),
      image({ skin: 'Common/barBg.png', x: 180, y: 22, width: EXP_BAR + 6, height: 24 }),
      image({ name: 'img_bar', skin: 'Common/barGold.png', x: 183, y: 25, width: EXP_BAR, height: 18 }),
      label({ name: 'lb_bar', ...text.overlay, x: 183, y: 25, width: EXP_BAR, align: 'center' }),
      goldButton({
        name: 'lb_buylv',
        label: '购买等级',
        labelSize: fontSize.body,
        right: gap.edge,
        y: 11,
        width: 130,
        height: 46,
      }),
    ]),
    box({ name: 'box_tab', x: X, y: 132 }, [
      tabButton({ name: 'item0', label: '奖励' }),
      tabButton({ name: 'item1', label: '任务', x: 134 }),
      tabButton({ name: 'item2', label: '直升', x: 268 }),
    ]),
    label({ name: 'lb_time', ...text.caption, right: side, y: 145 }),
    box({ name: 'box_ui', x: X, y: 182, ...passPage }, []),
  ]),
);
