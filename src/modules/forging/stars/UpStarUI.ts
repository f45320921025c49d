/*
 * Lays out the page on which a slot gets its next star. Two layers of full size lie on the same
 * work area: one for a slot that cannot take stars, with a hint and a way to get pieces, and one
 * for the stars, which holds a pair of pieces for before and after as well as a single piece for
 * the top star. Nothing here chooses between them; the mediator sets what is visible. Both layers
 * let the mouse through, so that what lies beneath them, such as the help button, can still be
 * reached.
 */
import { box, embed, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { ForgedPiece } from '../ForgedPiece';
import { chooser, column, HEADING, helpButton, SIDE_WIDTH, stage, STAGE_WIDTH, work } from '../pageParts';
import { StarCost } from './StarCost';
import { StarLine } from './StarLine';

const STAGE = 300;
const FOOT = 160;
/**
 * The side column ends at this height and the foot begins one gap lower, which uses up the page
 * exactly: UPPER + gap.item + FOOT is its height.
 */
const UPPER = pageSize.height - FOOT - gap.item;
const PIECE = { y: 84, width: 150 } as const;
const MIDDLE = STAGE_WIDTH / 2;
/**
 * Starts one gap under the stage and ends at UPPER, since y and height add up to it whatever STAGE
 * is.
 */
const below = { y: STAGE + gap.item, width: STAGE_WIDTH, height: UPPER - STAGE - gap.item } as const;
/**
 * At 84 + 152 = 236 the names still start within the stage of 300. They take the width of the
 * piece, so with its x they are centred under it.
 */
const starName = { ...text.title, y: PIECE.y + 152, width: PIECE.width, align: 'center' } as const;
/** From the middle of one button to that of the next. */
const BESIDE = 156 + gap.wide;
/**
 * The pieces stand 30 to either side of the middle. At a width of 150 the left one runs from
 * MIDDLE - 180 to MIDDLE - 30, which leaves 60 between the two for the arrow.
 */
const [BEFORE, AFTER] = [MIDDLE - 30 - PIECE.width, MIDDLE + 30];

export const UpStarUI = view(
  'ui.modules.Forging.UpStarUI',
  box(pageSize, [
    chooser,
    box(work, [
      stage('bigImage/Forging/bg_upstar.jpg', STAGE_WIDTH, STAGE),
      helpButton,
      image({ skin: 'Common/row.png', y: UPPER + gap.item, width: work.width, height: FOOT }),
      box({ right: 0, width: SIDE_WIDTH, height: UPPER }, [
        column('升星属性', SIDE_WIDTH, UPPER),
        list({
          name: 'list_taozhuang',
          cell: StarLine,
          x: gap.wide,
          y: HEADING + gap.item,
          width: SIDE_WIDTH - gap.wide - gap.item,
          height: UPPER - HEADING - 2 * gap.item,
          repeatX: 1,
          spaceY: gap.item,
          selectEnable: false,
        }),
      ]),
      box({ name: 'box_noequip', width: work.width, height: work.height, mouseThrough: true }, [
        box({ width: STAGE_WIDTH, height: STAGE, mouseEnabled: false }, [
          image({ skin: 'Common/band.png', centerY: 10, width: STAGE_WIDTH, height: 72 }),
          image({ name: 'img_tip', skin: 'Forging/img_noEquip.png', centerX: 0, centerY: 10 }),
        ]),
        image({ skin: 'Common/panel.png', ...below }),
        label({
          text: '星级属于部位：\n换上品质足够的装备，星级依然有效。',
          ...text.body,
          ...below,
          leading: gap.item,
          align: 'center',
          valign: 'middle',
        }),
        emptyNote({ text: '尚无升星属性', visible: true, right: 0, width: SIDE_WIDTH, height: UPPER }),
        box({ y: UPPER + gap.item, width: work.width, height: FOOT }, [
          mainButton({ name: 'btn_ways', label: '获取途径', right: gap.wide, centerY: 0 }),
        ]),
      ]),
      box({ name: 'box_canUpstar', width: work.width, height: work.height, mouseThrough: true }, [
        box({ name: 'box_upstarinfo' }, [
          embed(ForgedPiece, { name: 'box_chooseProp1', x: BEFORE, y: PIECE.y }),
          image({ skin: 'Common/jiantou.png', x: MIDDLE - 17, y: PIECE.y + 50 }),
          embed(ForgedPiece, { name: 'box_chooseProp2', x: AFTER, y: PIECE.y }),
          label({ name: 'lbl_curlv', ...starName, x: BEFORE }),
          label({ name: 'lbl_nextlv', ...starName, color: color.enough, x: AFTER }),
        ]),
        box({ name: 'sp_maxlv' }, [
          embed(ForgedPiece, { name: 'box_maxitem', x: MIDDLE - PIECE.width / 2, y: PIECE.y }),
          image({ skin: 'Forging/topStar.png', anchorX: 0.5, x: work.width / 2, y: UPPER + 40 }),
        ]),
        attributeTable({ name: 'list_attr', y: STAGE + gap.item, width: STAGE_WIDTH }),
        box({ name: 'box_buttons', width: work.width, bottom: gap.item + gap.tight, height: 52 }, [
          // It stays where it is when the other joins it with the first star: the next press is meant for it.
          mainButton({ name: 'btn_upStar', label: '升 星', centerX: 0 }),
          sideButton({ name: 'btn_upstarSuper', label: '神话升星', centerX: BESIDE }),
        ]),
        embed(StarCost, { name: 'box_consume', centerX: 0, y: UPPER + gap.edge + gap.tight }),
      ]),
    ]),
  ]),
);
