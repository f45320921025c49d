/*
 * Lays out the page on which dragon pieces are worn and raised: the figure with a column of five
 * slots on either side, and a panel that sets the worn piece beside the next. It has no logic of
 * its own, as the mediator fills the parts by their names. Some parts share a place and are shown
 * by turns, such as `now` with `lb_empty` and `box_next` with `img_full`.
 */
import { EquipPosEnum as Pos } from '../../core/EquipPosEnum';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raisePanel, raiseStage } from '../../ui/frame/raisePage';
import { gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { equipSlot, SLOT } from '../../ui/widgets/EquipSlot';
import { figureBox } from '../../ui/widgets/FigureBox';
import { slotGroup } from '../../ui/widgets/SlotGroup';

const SCALE = 1.2;
/**
 * Both columns keep this distance from the edge of the stage. The right one must also take off the
 * scaled width of a slot, since x is its left side.
 */
const MARGIN = 30;

/**
 * The rows stand 92 apart from 52 on, so the fifth slot begins at 52 + 4 × 92 = 420.
 */
const column = (x: number, slots: readonly number[]) =>
  slots.map((slot, row) => equipSlot({ slot, x, y: 52 + row * 92, scale: SCALE }));

export const DragonEquipUI = view(
  'ui.modules.Equipment.DragonEquipUI',
  box(pageSize, [
    raiseStage('bigImage/DragonEquip/stage.jpg'),
    figureBox({ name: 'figure', ...raiseAreas.figure, x: 125, width: 340 }),
    slotGroup({ name: 'slots', selectable: true, ...raiseAreas.stage }, [
      ...column(MARGIN, [Pos.LZ_WUQI, Pos.LZ_YIFU, Pos.LZ_HUWAN1, Pos.LZ_JIEZHI1, Pos.LZ_YAODAI]),
      ...column(raiseAreas.stage.width - MARGIN - SLOT * SCALE, [
        Pos.LZ_TOUKUI,
        Pos.LZ_XIANGLIANG,
        Pos.LZ_HUWAN2,
        Pos.LZ_JIEZHI2,
        Pos.LZ_XIEZI,
      ]),
    ]),
    sideButton({ name: 'btn_suit', label: '套装属性', x: 218, y: gap.edge, height: gap.thumb }),
    raisePanel('进 阶', 'btn_up'),
    box({ ...raiseAreas.extra, y: 186, height: 270 }, [
      raiseHeading('龙装进阶'),
      embed(Showpiece, { name: 'now', x: 20, y: 60 }),
      label({
        name: 'lb_empty',
        text: '尚未穿戴',
        ...text.caption,
        x: 20,
        y: 112,
        width: 150,
        align: 'center',
      }),
      box({ name: 'box_next', x: 190, y: 60 }, [
        image({ skin: 'Common/jiantou.png', y: 46, width: 40, height: 32 }),
        embed(Showpiece, { name: 'next', x: 60 }),
      ]),
      image({ name: 'img_full', skin: 'Common/Maxed.png', x: 270, y: 90 }),
      label({ name: 'lb_up', ...text.body, centerX: 0, y: 232 }),
    ]),
  ]),
);
