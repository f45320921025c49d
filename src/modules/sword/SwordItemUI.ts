/*
 * Lays out the sword page: a stage on the left with the chosen sword amid its soul slots, and a
 * panel on the right with the list of swords and the details of one slot. The names given to the
 * parts are the properties through which the mediator fills, shows and hides them. Several parts
 * share a place and rely on the mediator to show the right one: `box_sword` and `box_unworn` on
 * the stage, `box_cost` and `lb_com` in the details.
 */
import { GameEnum } from '../../core/GameEnum';
import { box, button, embed, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raiseHelp, raiseStage } from '../../ui/frame/raisePage';
import { gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { costRow } from '../../ui/widgets/CostRow';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { equipSlot } from '../../ui/widgets/EquipSlot';
import { slotGroup } from '../../ui/widgets/SlotGroup';
import { SOUL_SLOT, SoulSlot } from './SoulSlot';
import { swordPositions } from './tables';

/**
 * The ring's x offsets count from here, so -160 and 160 lie equally far to either side.
 */
const middle = raiseAreas.stage.width / 2;
const panel = { width: 452, height: pageSize.height } as const;
/**
 * Leaves `gap.edge` free on both sides of the panel, hence twice in the width.
 */
const inner = { x: gap.edge, width: panel.width - 2 * gap.edge } as const;

/** Down the left side and up the right: across from the middle, and from the top. */
const ring = [
  [-160, 96],
  [-220, 236],
  [-160, 376],
  [160, 376],
  [220, 236],
  [160, 96],
];

/**
 * The order of `ring` numbers the soul slots: the first pair is slot 1 at the top left, the third
 * is slot 3 at the bottom left, and the sixth is slot 6 at the top right. Half of `SOUL_SLOT` is
 * taken off x alone, so a pair gives the middle of a slot across but its upper edge down. The six
 * swords stand 70 apart: the last starts at 350, which leaves 62 of the group's 412.
 */
export const SwordItemUI = view(
  'ui.modules.Sword.SwordItemUI',
  box(pageSize, [
    raiseStage('bigImage/Sword/bg.jpg'),
    box({ name: 'box_sword', ...raiseAreas.stage }, [
      box({ name: 'box_effect', x: middle, y: 286 }),
      image({ name: 'img_equip', centerX: 0, y: 126, width: 320, height: 320 }),
      label({ name: 'lb_name', ...text.title, centerX: 0, y: gap.wide }),
    ]),
    box({ name: 'box_unworn', ...raiseAreas.stage, mouseEnabled: false }, [
      image({ skin: 'bigImage/Sword/unworn.png', centerX: 0, y: 126 }),
      label({ ...text.title, text: '名剑待主', centerX: 0, y: gap.wide }),
      label({ ...text.overlay, text: '佩戴神剑，方可淬炼剑魂', centerX: 0, y: 520 }),
    ]),
    box(
      { name: 'box_souls', ...raiseAreas.stage },
      ring.map(([x, y]) => embed(SoulSlot, { x: middle + x - SOUL_SLOT / 2, y })),
    ),
    raiseHelp(),
    box({ right: 0, ...panel }, [
      image({ skin: 'Common/panel.png', ...panel }),
      raiseHeading('六大名剑', gap.edge),
      slotGroup(
        {
          name: 'swords',
          kind: GameEnum.SWORD_EQUIP,
          selectable: true,
          x: 20,
          y: 68,
          width: 412,
          height: 62,
        },
        swordPositions.map((slot, i) => equipSlot({ slot, sign: 'weapon', x: i * 70 })),
      ),
      emptyNote({ name: 'note', text: '尚未佩戴神剑' }),
      box({ name: 'box_detail', y: 160, width: panel.width, height: 420 }, [
        raiseHeading('剑魂属性'),
        image({ name: 'img_soul', centerX: 0, y: 42 }),
        label({ name: 'lb_now', ...text.heading, x: 130, y: 146, width: 160, align: 'right' }),
        label({ name: 'lb_next', ...text.heading, right: 32, y: 146 }),
        attributeTable({ name: 'attributes', ...inner, y: 182 }),
        box({ name: 'box_cost', y: 256, width: panel.width, height: 164 }, [
          image({ skin: 'Common/line.png', ...inner, y: 44 }),
          label({ text: '成功率：', ...text.caption, x: 150, y: 12 }),
          label({ name: 'lb_rate', ...text.value, x: 228, y: 12 }),
          button({
            name: 'img_add',
            skin: 'Common/btn_more.png',
            x: 270,
            width: gap.thumb,
            height: gap.thumb,
          }),
          costRow({ name: 'cost', label: '升 级', buttonName: 'btn_up', right: gap.wide, bottom: gap.edge }),
        ]),
        label({ name: 'lb_com', text: '已达最高阶', ...text.title, centerX: 0, y: 344, visible: false }),
      ]),
    ]),
  ]),
);
