/*
 * Lays out the page that the mediator fills through the names given here: the chooser, a stage
 * with the piece and its attributes, a column of suit tiers and a foot with the cost. Some parts
 * share a place and rely on the mediator to show at most one of them: the details or the note on
 * an empty slot, and the cost row or the sign for the highest level.
 */
import { box, embed, image, label, panel, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import { costRow } from '../../../ui/widgets/CostRow';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { ForgedPiece } from '../ForgedPiece';
import { chooser, column, HEADING, helpButton, SIDE_WIDTH, stage, STAGE_WIDTH, work } from '../pageParts';
import { TIER_WIDTH } from './SuitTierCell';

/**
 * Height of the picture; level texts, attributes and the empty note are placed from its lower
 * edge.
 */
const STAGE = 286;
const FOOT = 108;
/**
 * What is left above the foot. The foot starts one gap below it, so that UPPER, gap and FOOT add
 * up to the page's height.
 */
const UPPER = pageSize.height - FOOT - gap.item;
/**
 * Shared by the current and the next level, which stand in one line at opposite edges.
 */
const caption = { ...text.value, bold: true, height: 34, valign: 'middle' } as const;

/** The page of strengthening, and of casting souls. */
export const StrengtheningUI = view(
  'ui.modules.Forging.StrengtheningUI',
  box(pageSize, [
    chooser,
    box(work, [
      stage('bigImage/Forging/bg_strengthen.jpg', STAGE_WIDTH, STAGE),
      helpButton,
      image({ skin: 'Common/row.png', y: UPPER + gap.item, width: work.width, height: FOOT }),
      box({ name: 'box_details', width: STAGE_WIDTH, height: UPPER, mouseThrough: true }, [
        embed(ForgedPiece, { name: 'box_selectitem', centerX: 0, y: 92 }),
        label({ name: 'lbl_curlv', ...caption, x: gap.edge, y: STAGE + gap.tight }),
        label({ name: 'lbl_nextlv', ...caption, color: color.enough, right: gap.edge, y: STAGE + gap.tight }),
        attributeTable({ name: 'list_attr', y: STAGE + 40, width: STAGE_WIDTH }),
      ]),
      emptyNote({
        name: 'box_noequip',
        y: STAGE,
        width: STAGE_WIDTH,
        height: UPPER - STAGE,
        text: '尚未穿戴装备',
      }),
      box({ right: 0, width: SIDE_WIDTH, height: UPPER }, [
        column('套装属性', SIDE_WIDTH, UPPER),
        panel({
          name: 'list_taozhuang',
          x: gap.edge,
          y: HEADING,
          width: TIER_WIDTH + gap.item,
          height: UPPER - HEADING - gap.item,
          vScrollBarSkin: 'Common/vscroll.png',
        }),
      ]),
      costRow({
        name: 'box_qianghua',
        label: '强 化',
        buttonName: 'btn_streng',
        right: gap.wide,
        bottom: gap.item,
      }),
      image({ name: 'sp_maxlv', skin: 'Forging/capped.png', centerX: 0, bottom: 34 }),
    ]),
  ]),
);
