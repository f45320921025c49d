/*
 * Lays out the luck page: the chooser, and beside it the stage with the piece, the attributes
 * below and the cost at the foot. What needs a worn piece sits in `box_opt`, which gives way to
 * the note `box_noequip` when the slot is empty. `EquipLuckMediator` reaches the nodes by their
 * names, so a new name here must be followed there.
 */
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import { costRow } from '../../../ui/widgets/CostRow';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { ForgedPiece } from '../ForgedPiece';
import { chooser, stage, work } from '../pageParts';

const FOOT = 108;
const STAGE = 388;
/**
 * One gap above the foot: the foot starts at `UPPER + gap.item`, and with FOOT added it ends
 * exactly at the page's height.
 */
const UPPER = pageSize.height - FOOT - gap.item;

/**
 * `box_cuilian` and `sp_max` can share the lower right, as the mediator shows just one of them at
 * a time.
 */
export const LuckyUI = view(
  'ui.modules.Forging.LuckyUI',
  box(pageSize, [
    chooser,
    box(work, [
      stage('bigImage/Forging/bg_luck01.jpg', work.width, STAGE),
      image({ skin: 'Common/row.png', y: UPPER + gap.item, width: work.width, height: FOOT }),
      label({
        text: '幸运属于部位，更换装备后依然保留。',
        ...text.hint,
        x: gap.wide,
        y: UPPER + gap.item,
        width: 220,
        height: FOOT,
        valign: 'middle',
        wordWrap: true,
        leading: gap.tight,
      }),
      emptyNote({ name: 'box_noequip', width: work.width, height: STAGE, text: '该部位尚未穿戴装备' }),
      box({ name: 'box_opt', width: work.width, height: work.height, mouseThrough: true }, [
        embed(ForgedPiece, { name: 'box_selectitem', centerX: 0, y: 128 }),
        label({ name: 'lb_luck', ...text.title, y: STAGE - 72, width: work.width, align: 'center' }),
        attributeTable({ name: 'list_attribute', y: STAGE + gap.item, width: work.width }),
        costRow({
          name: 'box_cuilian',
          label: '淬 炼',
          buttonName: 'btn_cuilian',
          right: gap.wide,
          bottom: gap.item,
        }),
        image({ name: 'sp_max', skin: 'Forging/luckiest.png', right: 4 * gap.wide, bottom: 34 }),
      ]),
    ]),
  ]),
);
