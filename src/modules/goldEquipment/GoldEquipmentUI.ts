/*
 * Lays out the gold-body page: the body with its figure, slots, type buttons and foot on the left,
 * and an empty box that receives the bag. The page finds its slots among the children of list_item
 * and its type buttons by their numbered names, so both have to keep that shape.
 */
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { box, button, embed, image, label, richText, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { costRow } from '../../ui/widgets/CostRow';
import { figureBox } from '../../ui/widgets/FigureBox';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { GoldSlot } from './GoldSlot';

/** What the bag leaves of the page. */
const body = { width: 533, height: pageSize.height } as const;
/**
 * Slots fill the left column first and go on in the right one. The slot at index 6 takes x = 533 -
 * 78 = 455 and y = (6 % 5) * 74 = 74.
 */
const ROWS = 5;
/**
 * Ends at 472 + 108 = 580.
 */
const foot = { y: 472, width: body.width, height: 108 } as const;
/**
 * Shared by the two grade texts, which keep to a width of 230 so that the cost row fits on their
 * right.
 */
const line = { fontSize: fontSize.body, color: color.text, x: gap.edge, width: 230 } as const;

/** Named here: its dot may be placed before the picture has come. */
const tab = { width: 110, height: 42 } as const;

/**
 * The type is kept as a literal so that names such as btnGold2 are known to the compiler. Steps of
 * 116 leave 6 between buttons 110 wide; type 2 stands 232 right of the first.
 */
const typeButton = <const N extends 0 | 1 | 2 | 3>(type: N) =>
  box({ x: gap.edge + type * 116, y: 12 }, [
    button({ name: `btnGold${type}` as const, skin: `GameMain/GoldBodyBtn${type}.png`, ...tab }),
    label({ name: `lb_Gold${type}` as const, ...text.overlay, y: 44, width: tab.width, align: 'center' }),
  ]);

/**
 * box_ui lies outside box_body, so the body can be hidden for the bag's warehouse while the bag
 * stays. The Maxed picture starts hidden and shares the foot with the cost row; the page shows one
 * or the other. btn_details sits inside btn_detailed, so a click handler on the outer box has to
 * check the target.
 */
export const GoldEquipmentUI = view(
  'ui.modules.GoldEquipment.GoldEquipmentUI',
  box(pageSize, [
    box({ name: 'box_body', ...body }, [
      image({ name: 'bg', skin: 'bigImage/GoldEquipment/bg.jpg', ...body }),
      image({ name: 'img_seal', skin: 'GoldEquipment/seal.png', centerX: 0, y: 110, visible: false }),
      figureBox({ name: 'box_player', centerX: 0, y: 84, width: 340, height: 350 }),
      powerPlate({ name: 'box_power', centerX: 0, y: 420 }),
      box(
        { name: 'list_item', y: 96, width: body.width, height: 360, mouseThrough: true },
        EquipPosEnum.COMMON_EQUIP_POS_LIST.map((slot, i) =>
          embed(GoldSlot, { slot, x: i < ROWS ? gap.edge : body.width - 78, y: (i % ROWS) * 74 }),
        ),
      ),
      typeButton(0),
      typeButton(1),
      typeButton(2),
      typeButton(3),
      button({ name: 'box_help', skin: 'Common/btn_help.png', right: 12, y: 14 }),
      box(foot, [
        image({ skin: 'Common/panel.png', width: foot.width, height: foot.height }),
        richText({ name: 'htm_text1', ...line, y: 26 }),
        richText({ name: 'htm_text2', ...line, y: 60 }),
        costRow({ name: 'cost', label: '升 级', buttonName: 'btn_level', right: 12, y: 14 }),
        image({ name: 'img_max', skin: 'Common/Maxed.png', right: 60, centerY: 0, visible: false }),
      ]),
      box({ name: 'btn_detailed', right: 90, y: 360, visible: false }, [
        sideButton({ name: 'btn_details', label: '详细属性' }),
      ]),
    ]),
    box({ name: 'box_ui' }),
  ]),
);
