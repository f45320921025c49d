/*
 * Lays out the task page: three stages in a column at the side, and a panel with the list of tasks
 * above the points and the reward. Some parts share a place and the mediator chooses between them:
 * the two titles at 4, the list and the note for an empty one, and `box_taskStep` and
 * `lb_taskStepDesc` near the foot.
 */
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { progressBox } from '../../ui/frame/taskPage';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { ZhuanshengTaskRender } from './ZhuanshengTaskRender';

const SIDE = 300;
/**
 * What the side column and one gap leave of the page; the panel is held to the right edge.
 */
const WIDTH = pageSize.width - SIDE - gap.item;
const SEAL = 150;
/**
 * Shared by the list and its empty note, so both cover the same area. It ends at 102 + 364 = 466,
 * just above the line at 468, and has room for three rows of 92 with 6 between them and part of a
 * fourth.
 */
const LIST = { y: 102, height: 364 } as const;

/** The stages climb the side from its foot. */
const stage = <const I extends 0 | 1 | 2>(i: I) =>
  box({ centerX: 0, y: 390 - i * 184, width: 220, height: 180 }, [
    image({
      name: `img_stage${i}` as const,
      skin: `ZhuanSheng/stage${i}.png`,
      centerX: 0,
      width: SEAL,
      height: SEAL,
    }),
    image({ name: `img_lock${i}` as const, skin: 'GameMain/img_lock.png', centerX: 0, y: 54 }),
    label({
      name: `lb_lock${i}` as const,
      ...text.overlay,
      color: color.short,
      y: 98,
      width: 220,
      align: 'center',
    }),
    image({ skin: `ZhuanSheng/stageName${i}.png`, centerX: 0, y: 136 }),
  ]);

/**
 * The three stages land at 390, 206 and 22, each 180 high with 4 between. Their index stays a
 * literal type, so the mediator can build names such as `img_lock2` in its loop and still have
 * them checked. `img_statusCanyu` overlaps the reward box and has the mouse switched off, so that
 * it does not take the tap meant for `sp_prop`.
 */
export const ZhuanshengTaskUI = view(
  'ui.modules.ZhuanSheng.ZhuanshengTaskUI',
  box(pageSize, [
    box({ width: SIDE, height: pageSize.height }, [
      image({ skin: 'bigImage/ZhuanSheng/ascent.png', width: SIDE, height: pageSize.height }),
      stage(0),
      stage(1),
      stage(2),
    ]),
    box({ right: 0, width: WIDTH, height: pageSize.height }, [
      image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
      image({ name: 'img_title01', skin: 'ZhuanSheng/img_title01.png', centerX: 0, y: 4, visible: false }),
      image({ name: 'img_title02', skin: 'ZhuanSheng/img_title02.png', centerX: 0, y: 4 }),
      label({ name: 'lb_says', ...text.hint, color: color.bright, y: 72, width: WIDTH, align: 'center' }),
      list({
        name: 'list_task',
        cell: ZhuanshengTaskRender,
        x: 14,
        y: LIST.y,
        width: 716,
        height: LIST.height,
        repeatX: 1,
        spaceY: 6,
        scrollBarSkin: '',
      }),
      emptyNote({ name: 'empty', text: '等级达到后自动开启', ...LIST, width: WIDTH }),
      image({ skin: 'Common/line.png', x: 14, y: 468, width: 716 }),
      box({ name: 'box_taskStep', y: 482, width: WIDTH, height: 90 }, [
        label({ ...text.caption, text: '修为圆满即可领奖', x: 30, y: 12 }),
        progressBox({ name: 'box_progress', x: 30, y: 44, width: 410 }),
        box({ name: 'sp_prop', x: 460, y: 6, width: 74, height: 74 }, [
          embed(PropsView, { name: 'propsView', scale: 1.2 }),
        ]),
        image({ name: 'img_statusCanyu', skin: 'ZhuanSheng/claim.png', x: 452, y: 22, mouseEnabled: false }),
      ]),
      label({ name: 'lb_taskStepDesc', ...text.heading, y: 510, width: WIDTH, align: 'center' }),
      mainButton({ name: 'btn_openZs', label: '领取转生令', right: gap.wide, bottom: 20, visible: false }),
    ]),
  ]),
);
