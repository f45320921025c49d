/*
 * Lays out the pet page: the list of pets on the left, the chosen pet on its stage in the middle,
 * and a sheet with attributes and actions on the right. The lower half of the sheet holds
 * alternatives on the same ground: `jinJieSp` for raising, `activitySp` for activating and
 * `lb_last` for a pet at its end. All of them are built at once, and `PetMainMediator` shows the
 * ones that fit the pet.
 */
import { box, button, fontClip, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { starRow } from '../../ui/widgets/StarRow';
import { costCells } from './CostCells';
import { heading, helpButton, inSheet, sheet, sheetGround, stageSize } from './layoutParts';
import { PetIconRender } from './PetIconRender';

/**
 * The list begins at 16 and its cells are 96 wide, so it ends at 112, just where the box of the
 * stage begins.
 */
const LIST_WIDTH = 112;
/**
 * The row of raise buttons and the label with the needed level share this place, since only one of
 * them shows at a time.
 */
const foot = { bottom: gap.edge, width: sheet.width, height: 52 } as const;
/**
 * Centred in 88 from 548, so the captions have their middle at 592, whatever the length of the
 * text.
 */
const signLine = { ...text.overlay, x: 548, width: 88, align: 'center' } as const;

/**
 * `jinJieSp` and `activitySp` each cover the whole sheet, so they need `mouseThrough` to let
 * clicks on their empty parts reach what lies below. `itemList` stands outside both, because
 * activating and raising both have a price; inside one of them it would vanish with it.
 */
export const PetMainUI = view(
  'ui.modules.Pet.PetMainUI',
  box(pageSize, [
    image({ skin: 'bigImage/Pet/garden.jpg', ...stageSize }),
    image({ skin: 'Common/panel.png', x: gap.item, y: gap.item, width: LIST_WIDTH, height: 564, alpha: 0.8 }),
    list({
      name: 'petList',
      cell: PetIconRender,
      x: 16,
      y: 18,
      width: 96,
      height: 544,
      repeatX: 1,
      spaceY: gap.item,
      selectEnable: false,
    }),
    box({ x: LIST_WIDTH, width: stageSize.width - LIST_WIDTH - 40, height: stageSize.height }, [
      image({ name: 'img_bg', centerX: 0, y: gap.item }),
      image({ name: 'img_desc', centerX: 0, y: 84 }),
      figureBox({ name: 'box_player', centerX: 0, y: 120, width: 420, height: 410, turn: -22, zoom: 0.86 }),
      powerPlate({ name: 'fc_allcombatnum', centerX: 0, bottom: gap.item }),
    ]),
    helpButton(),
    button({ name: 'img_bingdong', skin: 'Pet/iconFrozen.png', x: 560, y: 80 }),
    label({ name: 'lb_bingdongLv', ...signLine, y: 146 }),
    button({ name: 'btn_skill', skin: 'Pet/iconjineng.png', x: 560, y: 180 }),
    label({ text: '技能', ...signLine, y: 246 }),
    sideButton({ name: 'btnFight', x: 510, y: 524, width: 120, height: 48 }),

    box(sheet, [
      sheetGround(),
      heading('灵宠属性', gap.edge),
      attributeTable({ name: 'nowList', ...inSheet, y: 60 }),
      box({ name: 'jinJieSp', width: sheet.width, height: sheet.height, mouseThrough: true }, [
        heading('灵宠进阶', 228),
        fontClip({ name: 'fc_2', skin: 'Common/num_gold.png', sheet: '0123456789+-', right: 204, y: 282 }),
        image({ skin: 'Pet/jie.png', x: 202, y: 278 }),
        starRow({ name: 'list_xing', centerX: 0, y: 330 }),
        box({ name: 'btnSp', ...foot }, [
          sideButton({ name: 'btn_OneRise', x: 32 }),
          mainButton({ name: 'btn_Rise', label: '进 阶', right: 32 }),
        ]),
        label({
          name: 'lvSp',
          ...text.heading,
          color: color.short,
          ...foot,
          align: 'center',
          valign: 'middle',
        }),
      ]),
      box({ name: 'activitySp', width: sheet.width, height: sheet.height, mouseThrough: true }, [
        heading('激活灵宠', 228),
        label({
          ...text.caption,
          text: '激活后永久获得以上属性，\n并可派它出战，与你并肩杀敌。',
          ...inSheet,
          y: 290,
          align: 'center',
          leading: gap.item,
        }),
        mainButton({
          name: 'activityBtn',
          singleClick: true,
          label: '激 活',
          centerX: 0,
          bottom: foot.bottom,
        }),
      ]),
      costCells({ name: 'itemList', centerX: 0, y: 400 }),
      image({ name: 'lb_last', skin: 'Common/Maxed.png', centerX: 0, y: 350 }),
    ]),
  ]),
);
