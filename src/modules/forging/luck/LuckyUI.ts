import { box, embed, image, label, list, view } from '../../../kit/display/layout';
import { ECAttributeItemRender } from '../../../ui/cells/ECAttributeItemRender';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { costRow } from '../../../ui/widgets/CostRow';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { ForgedPiece } from '../ForgedPiece';
import { chooser, column, HEADING, SIDE_WIDTH, stage, STAGE_WIDTH, work } from '../pageParts';

const FOOT = 108;
const UPPER = pageSize.height - FOOT - gap.item;
const inSide = { x: gap.wide, width: SIDE_WIDTH - 2 * gap.wide } as const;

export const LuckyUI = view(
  'ui.modules.Forging.LuckyUI',
  box(pageSize, [
    chooser,
    box(work, [
      stage('bigImage/Forging/bg_luck01.jpg', STAGE_WIDTH, UPPER),
      image({ skin: 'Common/row.png', y: UPPER + gap.item, width: work.width, height: FOOT }),
      box({ right: 0, width: SIDE_WIDTH, height: UPPER }, [
        column('幸运属性', SIDE_WIDTH, UPPER),
        list({
          name: 'list_attribute',
          cell: ECAttributeItemRender,
          ...inSide,
          y: HEADING + gap.edge,
          height: 240,
          repeatX: 1,
          spaceY: gap.item,
          selectEnable: false,
        }),
        label({
          text: '幸运淬炼必定成功。幸运属于部位，更换装备后依然保留。',
          ...text.hint,
          ...inSide,
          bottom: gap.wide,
          wordWrap: true,
          leading: gap.item,
        }),
      ]),
      emptyNote({ name: 'box_noequip', width: STAGE_WIDTH, height: UPPER, text: '该部位尚未穿戴装备' }),
      box({ name: 'box_opt', width: work.width, height: work.height, mouseThrough: true }, [
        embed(ForgedPiece, { name: 'box_selectitem', x: (STAGE_WIDTH - 150) / 2, y: 168 }),
        label({ name: 'lb_luck', ...text.title, y: UPPER - 72, width: STAGE_WIDTH, align: 'center' }),
        costRow({ name: 'box_cuilian', label: '淬 炼', right: gap.wide, bottom: gap.item }),
        image({ name: 'sp_max', skin: 'Forging/luckiest.png', centerX: 0, bottom: 34 }),
      ]),
    ]),
  ]),
);
