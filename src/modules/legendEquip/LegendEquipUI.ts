/*
 * Lays out the legend tab: rebirth tabs on top, the figure between two columns of pieces on the
 * left, and attributes, suits and the next action on the right. The view holds no logic.
 * LegendEquipMediator fills it through the element names, so a name changed here has to change
 * there too.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseHeading } from '../../ui/frame/raisePage';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { costRow } from '../../ui/widgets/CostRow';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { figureBox } from '../../ui/widgets/FigureBox';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { rebirthTabs } from '../../ui/widgets/RebirthTabs';
import { LEGEND_CELL, LegendEquipRender } from './LegendEquipRender';

const TOP = 42;
/**
 * Stage and panel both fill the page's height below the tabs.
 */
const STAGE = { width: 591, height: pageSize.height - TOP } as const;
const PANEL = { width: 452, height: STAGE.height } as const;
/**
 * Leaves the edge gap free on both sides of the panel.
 */
const ROW = { width: PANEL.width - 2 * gap.edge, height: 32 } as const;
const cell = { height: ROW.height, valign: 'middle' } as const;

/**
 * Places 0, 1 and 2 put the buttons at x 58, 188 and 318. The middle one is centred at 188 + 38 =
 * 226, half the panel's width. The caption at y 80 falls just below the 76 high picture. `const N`
 * keeps the literal name in the type, so that the view can offer the button under it.
 */
const suitButton = <const N extends string>(name: N, skin: string, words: string, place: number) =>
  button({ name, skin, x: 58 + place * 130, y: 268, width: 76, height: 76 }, [
    label({ text: words, ...text.body, centerX: 0, y: 80 }),
  ]);

/**
 * The piece list leaves 591 - 2 * 150 = 291 between its columns, so they start at x 0 and 441 and
 * the second ends at the stage's right edge. `upSp`, `box_link` and `hasMax` share the foot of the
 * panel; `drawAction` shows one of them at a time. `note_none` stands outside `box_piece`, because
 * it has to be visible when that box is hidden. Attribute rows can't be selected, and the height
 * of their list is that of four rows with their gaps.
 */
export const LegendEquipUI = view(
  'ui.modules.Equipment.LegendEquipUI',
  box(pageSize, [
    rebirthTabs({ name: 'list_zs', sideways: true }),
    box({ name: 'box_piece', y: TOP }, [
      box(STAGE, [
        image({ skin: 'bigImage/Legend/stage.jpg', ...STAGE }),
        image({ name: 'nameImg', centerX: 0, y: gap.wide }),
        figureBox({ name: 'd3dBox', centerX: 0, y: 84, width: 330, height: 380 }),
        // The two groups stand to the figure's sides.
        list({
          name: 'list',
          cell: LegendEquipRender,
          y: 76,
          width: STAGE.width,
          height: 400,
          repeatX: 2,
          spaceX: STAGE.width - 2 * LEGEND_CELL.width,
          spaceY: gap.wide,
        }),
        powerPlate({ name: 'box_power', centerX: 0, bottom: gap.wide }),
        label({
          text: '长按装备查看详情',
          ...text.overlay,
          color: color.caption,
          x: gap.wide,
          bottom: gap.item,
        }),
      ]),
      box({ x: STAGE.width + gap.item, ...PANEL }, [
        image({ skin: 'Common/panel.png', ...PANEL }),
        raiseHeading('属性加成', gap.edge),
        list({
          name: 'list_attribute',
          cell: box(ROW, [
            image({ skin: 'Common/row.png', ...ROW, alpha: 0.6 }),
            label({ name: 'lb_key', ...text.caption, ...cell, x: gap.edge }),
            label({ name: 'lb_value', ...text.value, ...cell, x: 140, width: 120, align: 'right' }),
            label({
              name: 'lb_add',
              ...text.value,
              ...cell,
              color: color.enough,
              x: 284,
              width: 120,
              align: 'right',
            }),
          ]),
          x: gap.edge,
          y: 58,
          width: ROW.width,
          height: 4 * (ROW.height + gap.tight),
          spaceY: gap.tight,
          selectEnable: false,
        }),
        raiseHeading('套装效果', 220),
        suitButton('img_suit1', 'Legend/left.png', '左侧套装', 0),
        suitButton('img_skill', 'Legend/skill.png', '套装技能', 1),
        suitButton('img_suit2', 'Legend/right.png', '右侧套装', 2),
        image({ skin: 'Common/line.png', x: gap.edge, y: 382, width: ROW.width }),
        label({ name: 'img_active', ...text.caption, x: gap.wide, y: 402 }),
        costRow({ name: 'upSp', label: '激 活', buttonName: 'upBtn', right: gap.wide, bottom: gap.edge }),
        box({ name: 'box_link', y: 443, width: PANEL.width, height: 52 }, [
          label({ name: 'lb_link', ...text.value, x: gap.wide, centerY: 0, width: 240, wordWrap: true }),
          mainButton({ name: 'btn_link', label: '前往获取', right: gap.wide }),
        ]),
        label({ name: 'hasMax', text: '已达最高品质', ...text.title, centerX: 0, y: 446 }),
      ]),
    ]),
    emptyNote({ name: 'note_none', text: '这一转的风云装备尚未现世' }),
  ]),
);
