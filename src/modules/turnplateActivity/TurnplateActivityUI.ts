/*
 * Lays out the wheel's page and the small tile that shows a number with a times sign. Both are
 * plain trees without logic: what varies carries a `name` and has no text or content here. Later
 * children lie above earlier ones, so the ground comes first, and the pointer, hub and caption
 * follow the wheel's picture and its numbers.
 */
import { box, button, checkBox, fontClip, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { lineup } from '../../ui/widgets/Lineup';
import { centred, wheelButton } from '../../ui/widgets/wheelLayout';

/**
 * The left column. The rows take their width from it, so a change here reaches them as well.
 */
const side = { x: gap.wide, width: 440 } as const;
/**
 * The point belongs to the characters because a multiplier may be a fraction, such as 1.5.
 */
const digits = { skin: 'TurnplateActivity/digits.png', sheet: '0123456789.' } as const;
/**
 * The width leaves `gap.edge` free on both sides of the column. The rows start at 186, 244, 302
 * and 360, so a height of 50 keeps 8 between them; a taller row needs new places.
 */
const row = { x: gap.edge, width: side.width - 2 * gap.edge, height: 50 } as const;

/** An amount of gold between two words. */
const amount = <const N extends string>(name: N, before: string, after = '') =>
  [
    image({ skin: 'Common/row.png', width: row.width, height: row.height }),
    label({ ...text.caption, text: before, x: gap.wide, centerY: 0 }),
    image({ skin: 'Common/Main_Money02.png', x: 110, centerY: 0 }),
    label({ name, ...text.heading, x: 146, centerY: 0 }),
    label({ ...text.caption, text: after, right: gap.wide, centerY: 0 }),
  ] as const;

/**
 * Number and sign are centred together as one line, so the pair stays in the middle whether it
 * shows 2 or 1.5.
 */
export const TurnplateActivityItemUI = view(
  'ui.modules.TurnplateActivity.TurnplateActivityItemUI',
  box({ width: 120, height: 44, ...centred }, [
    lineup({ centerX: 0 }, [
      fontClip({ name: 'fc_num', ...digits }),
      image({ skin: 'TurnplateActivity/times.png' }),
    ]),
  ]),
);

/**
 * `box_invest` and `box_charge` name whole rows, so that each can be handled as one with its words
 * and background. `mcRadio` shares place and height with the strip drawn before it and clips what
 * runs past its edges.
 */
export const TurnplateActivityUI = view(
  'ui.modules.TurnplateActivity.TurnplateActivityUI',
  box(pageSize, [
    image({ skin: 'bigImage/TurnplateActivity/ground.jpg', ...pageSize }),
    box({ ...side, y: gap.wide, height: 480 }, [
      image({ skin: 'TurnplateActivity/head.png' }),
      image({ skin: 'Common/panel.png', y: 170, width: side.width, height: 310 }),
      box({ ...row, y: 186 }, [
        image({ name: 'imgFcBg', skin: 'Common/row.png', width: row.width, height: row.height }),
        label({ ...text.caption, text: '已转次数：', x: gap.wide, centerY: 0 }),
        label({ name: 'fc_start', ...text.heading, x: 126, centerY: 0 }),
      ]),
      box({ ...row, y: 244 }, amount('lb_num', '已充值：')),
      box({ name: 'box_invest', ...row, y: 302 }, amount('lb_investnum', '投资：', '可开始')),
      box({ name: 'box_charge', ...row, y: 360 }, amount('lb_chargenum', '再充：', '获次数')),
      checkBox({
        name: 'mcCheck',
        skin: 'Common/checkbox.png',
        label: '跳过动画',
        labelSize: fontSize.body,
        labelColors: color.text,
        x: 40,
        y: 430,
      }),
    ]),
    // Its origin is the wheel's middle.
    box({ name: 'box_wheel', x: 762, y: 268 }, [
      image({ skin: 'bigImage/TurnplateActivity/wheel.png', ...centred }),
      box({ name: 'box_nums' }),
      image({ name: 'img_arrow', skin: 'TurnplateActivity/pointer.png', ...centred }),
      button({ name: 'box_turn', skin: 'TurnplateActivity/hub.png', ...wheelButton, label: '开始' }),
      label({ name: 'lb_start', ...text.overlay, x: -60, y: 20, width: 120, align: 'center' }),
    ]),
    image({ skin: 'Common/row.png', x: gap.wide, y: 526, width: pageSize.width - 2 * gap.wide, height: 40 }),
    box({ name: 'mcRadio', x: 40, y: 526, width: pageSize.width - 80, height: 40, clip: true }),
  ]),
);
