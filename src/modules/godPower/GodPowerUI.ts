/*
 * Lays out one page as two halves: a stage picture with its podium box and side buttons on the
 * left, and a panel with title pictures, attributes, a buff line and a progress bar on the right.
 * The named nodes are what page code reaches as fields of the view, while the unnamed ones stay as
 * they are drawn here. Nothing here reads the model, so texts and pictures that depend on a level
 * are left empty for the page to fill.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading } from '../../ui/frame/raisePage';
import { color, fontSize, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { powerPlate } from '../../ui/widgets/PowerPlate';

/**
 * Shared with the podium's slots, so a title picture keeps one size on the panel and on the stage.
 */
export const titleSize = { width: 180, height: 64 } as const;

const { stage } = raiseAreas;
export const PANEL = 452;
/**
 * Keeps the same edge on both sides of the panel, hence twice the gap off its width.
 */
const inner = { x: gap.edge, width: PANEL - 2 * gap.edge } as const;
/**
 * The frame around the bar is 6 larger each way and the bar starts at 3, 3, which leaves a rim of
 * 3 on every side: 246 by 26 around 240 by 20.
 */
const BAR = { width: 240, height: 20 } as const;
const small = { width: 130, height: gap.thumb, labelSize: fontSize.body, x: gap.edge } as const;

/**
 * img_now and lb_nonactivated lie on the same spot with the latter on top, so a page has to choose
 * which of them is seen.
 */
export const GodPowerUI = view(
  'ui.modules.GodPower.GodPowerUI',
  box(pageSize, [
    image({ skin: 'bigImage/GodPower/bg.jpg', ...stage }),
    box({ name: 'box_podium', ...stage }),
    sideButton({ name: 'btn_rank', label: '排行榜', ...small, y: gap.edge }),
    sideButton({ name: 'lb_wei', label: '称号预览', ...small, y: gap.edge + gap.thumb + gap.item }),
    label({ name: 'lb_time', ...text.overlay, bottom: gap.edge, width: stage.width, align: 'center' }),

    box({ x: stage.width + gap.item, width: PANEL, height: stage.height }, [
      image({ skin: 'Common/panel.png', width: PANEL, height: stage.height }),
      powerPlate({ name: 'box_power', centerX: 0, y: gap.edge }),
      image({ name: 'img_now', x: gap.wide, y: 86, ...titleSize }),
      image({ name: 'lb_nonactivated', skin: 'GodPower/None.png', x: gap.wide, y: 86, ...titleSize }),
      image({ name: 'img_arrow', skin: 'Common/jiantou.png', centerX: 0, y: 108 }),
      image({ name: 'img_next', right: gap.wide, y: 86, ...titleSize }),
      raiseHeading('属性加成', 164),
      attributeTable({ name: 'attributes', ...inner, y: 204 }),
      raiseHeading('神威震慑', 330),
      image({ skin: 'GodPower/W10001.png', x: 36, y: 372, width: 76, height: 76 }),
      label({ ...text.body, text: '攻击威望值低于自身的玩家时，', x: 128, y: 382 }),
      label({ name: 'lb_buff', ...text.value, color: color.enough, x: 128, y: 382 + gap.line }),
      image({ skin: 'Common/line.png', ...inner, y: 464 }),
      box({ name: 'box_blood', x: gap.wide, y: 520, width: BAR.width + 6, height: BAR.height + 6 }, [
        label({ ...text.caption, text: '威望值', y: -28 }),
        image({ skin: 'Common/barBg.png', width: BAR.width + 6, height: BAR.height + 6 }),
        image({ name: 'progress', skin: 'Common/barGold.png', x: 3, y: 3, ...BAR }),
        label({ name: 'lb_num', ...text.overlay, x: 3, y: 3, ...BAR, align: 'center', valign: 'middle' }),
      ]),
      mainButton({ name: 'btn_promote', label: '进 阶', width: 140, right: gap.wide, y: 500 }),
      image({ name: 'img_full_lv', skin: 'Common/Maxed.png', centerX: 0, y: 490, visible: false }),
    ]),
  ]),
);
