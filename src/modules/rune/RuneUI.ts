/*
 * Lays out the rune page as two areas: a stage with the ring, the heart and the tool buttons, and
 * a panel at the right edge for the chosen slot. Only static pictures and words are set here; the
 * named children are left for the page's owner to fill and switch. The slots themselves are not
 * part of the layout, but the heart and its labels take their height from RUNE_RING, so moving the
 * ring moves them along.
 */
import { box, button, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading } from '../../ui/frame/raisePage';
import { color, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { costRow } from '../../ui/widgets/CostRow';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { RUNE_RING } from './ring';

const PANEL = { width: 452, height: pageSize.height } as const;
/**
 * Takes the margin off both sides: an edge of 16 would leave 452 - 32 = 420.
 */
const inner = { x: gap.edge, width: PANEL.width - 2 * gap.edge } as const;
/**
 * Half of it, 66, is taken off the ring's middle at 262, so a heart of this height sits gap.edge
 * above the exact centre.
 */
const HEART = 132;

/**
 * A square button with its caption hanging just below the 64 high picture. N passes the name on as
 * a literal type instead of a plain string. The right-hand tool subtracts its own 64 and the edge
 * from the stage's width, which mirrors the left one.
 */
const tool = <const N extends string>(name: N, skin: string, words: string, x: number) =>
  button({ name, skin, x, y: gap.edge, width: 64, height: 64 }, [
    label({ text: words, ...text.overlay, color: color.bright, centerX: 0, y: 64 }),
  ]);

/**
 * Later children are drawn over earlier ones, so the backgrounds have to stay first. In the panel,
 * box_none and box_att cover the same room, and btn_putOn, img_max and box_upgrade share its foot,
 * so the owner must show only those that suit the slot's state.
 */
export const RuneUI = view(
  'ui.modules.Rune.RuneUI',
  box(pageSize, [
    box({ name: 'box_stage', ...raiseAreas.stage }, [
      image({ skin: 'bigImage/Rune/stage.jpg', ...raiseAreas.stage }),
      image({ skin: 'bigImage/Rune/ring.png', x: RUNE_RING.x, y: RUNE_RING.y, anchorX: 0.5, anchorY: 0.5 }),
      button({ name: 'btn_tip', skin: 'Rune/heart.png', centerX: 0, y: RUNE_RING.y - HEART / 2 - gap.edge }),
      label({ text: '符文之心', ...text.overlay, color: color.bright, centerX: 0, y: RUNE_RING.y + 52 }),
      label({
        name: 'fc_num',
        ...text.overlay,
        ...text.heading,
        color: color.enough,
        centerX: 0,
        y: RUNE_RING.y + 74,
      }),
      tool('btn_detailed', 'Rune/detail.png', '总览', gap.edge),
      tool('btn_resolve', 'Rune/resolve.png', '分解', raiseAreas.stage.width - gap.edge - 64),
      powerPlate({ name: 'fc_1', centerX: 0, bottom: gap.item }),
    ]),
    box({ right: 0, ...PANEL }, [
      image({ skin: 'Common/panel.png', ...PANEL }),
      emptyNote({ name: 'box_none', text: '尚未镶嵌符文\n挑战符文塔即可获得', goLabel: '前往挑战' }),
      box({ name: 'box_att', ...PANEL }, [
        raiseHeading('当前符文', gap.edge),
        image({ skin: 'Rune/slot.png', centerX: 0, y: 62, width: 112, height: 112 }),
        image({ name: 'box_icon', centerX: 0, y: 70, width: 96, height: 96 }),
        label({ name: 'lb_now', ...text.heading, centerX: 0, y: 184 }),
        box({ name: 'box_now', ...PANEL }, [
          raiseHeading('属性加成', 226),
          label({ name: 'lb_levels', ...text.value, centerX: 0, y: 270 }),
          attributeTable({ name: 'attributes', ...inner, y: 300 }),
        ]),
        box({ name: 'box_exchange', ...inner, y: 392, height: 52 }, [
          label({ text: '新符文从 1 级开始', ...text.hint, x: gap.item, centerY: 0 }),
          sideButton({ name: 'btn_exchange', label: '替 换', right: gap.item }),
        ]),
        image({ skin: 'Common/line.png', ...inner, y: 460 }),
        costRow({
          name: 'box_upgrade',
          label: '升 级',
          buttonName: 'btn_upgrade',
          right: gap.wide,
          bottom: gap.edge,
        }),
        label({ name: 'img_max', text: '已达最高等级', ...text.title, centerX: 0, y: 504 }),
      ]),
      mainButton({ name: 'btn_putOn', label: '镶 嵌', centerX: 0, y: 494 }),
    ]),
  ]),
);
