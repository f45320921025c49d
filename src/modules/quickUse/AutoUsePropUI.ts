/*
 * Lays out the small pop-up that `AutoUsePropModule` fills with one prompt or several pieces. The
 * module reaches the parts by their names, so renaming one here breaks it there.
 */
import { box, button, embed, fontClip, image, label, view } from '../../kit/display/layout';
import { PropsViewHasBetter } from '../../ui/cells/PropsViewHasBetter';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

/**
 * The window picture is drawn at half scale, so 440 by 536 fills the box of 220 by 268 exactly.
 */
const WIDTH = 220;
const line = { width: WIDTH, align: 'center' } as const;

/**
 * `box` and `list_pieces` share one area, and the module fills just one of them: the single icon,
 * or the row for several pieces. The row's width is divided by its scale, so that it still ends at
 * the edge gap once shrunk. `lb_times` wraps the countdown text and is hidden for a prompt that
 * waits for a press.
 */
export const AutoUsePropUI = view(
  'ui.modules.AutoUseProp.AutoUsePropUI',
  box({ width: WIDTH, height: 268, zOrder: 1000, mouseEnabled: true }, [
    image({ skin: 'Common/window.png', width: WIDTH * 2, height: 536, scale: 0.5 }),
    image({ name: 'title', skin: 'GameMain/gongxihuode.png', centerX: 0, centerY: -102, scale: 0.8 }),
    image({ name: 'img_halo', skin: 'Common/halo.png', centerX: 0, y: 18, blend: 'add', alpha: 0.55 }),
    box({ name: 'box', x: 71, y: 54, scale: 1.26 }, [embed(PropsViewHasBetter, { name: 'prop' })]),
    // Several pieces stand side by side; more than three scroll.
    rewardRow({ name: 'list_pieces', x: gap.edge, y: 64, width: (WIDTH - 2 * gap.edge) / 0.9, scale: 0.9 }),
    label({ name: 'lb_baoxiang', ...text.value, bold: true, ...line, y: 136 }),
    box({ name: 'box_fight', y: 159, width: WIDTH, height: 24 }, [
      label({ text: '战力', ...text.caption, x: 58, height: 24, valign: 'middle' }),
      fontClip({ name: 'fc_num', skin: 'Common/num_green.png', sheet: '0123456789+-', x: 100, centerY: 0 }),
    ]),
    mainButton({ name: 'btn_use', centerX: 0, y: 186, width: 140, height: 46 }),
    box({ name: 'lb_times', y: 234 }, [
      label({ name: 'lb_time', ...text.hint, color: color.urgent, ...line }),
    ]),
    button({ name: 'but_close', skin: 'Common/btn_close.png', right: -16, y: -16, width: 44, height: 44 }),
  ]),
);
