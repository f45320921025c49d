/*
 * Builds the fixed-size dialog in which the super star of a slot is raised: the piece on the left,
 * two attribute columns beside it, and a foot with the price and its button. The rectangles are
 * worked out first, so that a column and the panel behind it share the same numbers. It holds no
 * logic: the mediator reaches the nodes by their names, fills the lists and shows either the price
 * or a picture in its place.
 */
import { box, button, dialog, embed, image, list } from '../../../kit/display/layout';
import { closeButton, dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { ForgedPiece } from '../ForgedPiece';
import { StarCost } from './StarCost';
import { StarLine } from './StarLine';
import { SuperBaseLine } from './SuperBaseLine';

const { top, side, bottom } = dialogInset;
const WIDTH = 858;
const UPPER = 290;
const STAGE = 270;
const BASE = { x: side + STAGE + gap.item, y: top, width: 282, height: UPPER } as const;
/**
 * The three parts of the upper row take 270 + 282 + 230 = 782 of the 858 pixels. The other 76 must
 * hold two gaps and both side insets, so widening one part means narrowing another.
 */
const SPECIAL = { x: BASE.x + BASE.width + gap.item, y: top, width: 230, height: UPPER } as const;
/**
 * The foot gets what the upper row leaves of the height of 512. The dialog below repeats that
 * number, and the two must change together.
 */
const foot = {
  x: side,
  y: top + UPPER + gap.item,
  width: WIDTH - 2 * side,
  height: 512 - top - UPPER - gap.item - bottom,
} as const;
/**
 * Rows start at 52, under the heading. The lists are UPPER - 64 = 226 high, so they end at 278, 12
 * above the lower edge of the panel.
 */
const lines = { x: gap.wide, y: 52, repeatX: 1, spaceY: gap.item, selectEnable: false } as const;

const headed = (heading: string, { width, height }: { width: number; height: number }) =>
  box({ width, height }, [
    image({ skin: 'Common/panel.png', width, height }),
    image({ skin: heading, centerX: 0, y: gap.edge }),
  ]);

export const UpStarSuperUI = dialog(
  'ui.modules.Forging.UpStarSuperUI',
  box({ width: WIDTH, height: 512 }, [
    dialogGround('Forging/title.png'),
    closeButton('btn_back'),
    box({ x: side, y: top, width: STAGE, height: UPPER }, [
      image({ skin: 'bigImage/Forging/bg_upstarSuper.jpg', width: STAGE, height: UPPER }),
      embed(ForgedPiece, { name: 'box_chooseProp', centerX: 0, y: 82 }),
      button({ name: 'box_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    ]),
    box(BASE, [
      headed('Forging/subtitleFont01.png', BASE),
      list({ name: 'list_base', cell: SuperBaseLine, ...lines, width: 250, height: UPPER - 64 }),
    ]),
    box(SPECIAL, [
      headed('Forging/subtitleFont02.png', SPECIAL),
      list({
        name: 'list_special',
        cell: StarLine,
        ...lines,
        width: 196,
        height: UPPER - 64,
        scrollBarSkin: 'Common/vscroll.png',
      }),
    ]),
    box({ ...foot, mouseThrough: true }, [
      image({ skin: 'Common/row.png', width: foot.width, height: foot.height }),
      image({ name: 'img_noUpStar', skin: 'Forging/tipFont01.png', centerX: 0, centerY: 0 }),
      box({ name: 'box_upStar', width: foot.width, height: foot.height, mouseThrough: true }, [
        image({ skin: 'Forging/titleFont02us.png', x: gap.edge, y: gap.item + gap.tight }),
        embed(StarCost, { name: 'box_consume', x: gap.edge, y: 46 }),
        mainButton({ name: 'btn_upstar', label: '神话升星', right: gap.item, y: 56, width: 124 }),
      ]),
    ]),
  ]),
);
