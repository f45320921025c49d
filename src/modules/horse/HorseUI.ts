/*
 * Lays out the page of the mounts and the page of the skins. Both start from the same page
 * function, which gives them the list, the stage and the activation panel, and then add their own
 * blocks in the extra area. The names given to nodes are how other code reaches them, as
 * HorseSkinMediator does with yiJiHuo, so a name must change together with its users.
 */
import { box, button, fontClip, image, label, list, richText, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raisePanel } from '../../ui/frame/raisePage';
import { color, fontSize, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { costRow } from '../../ui/widgets/CostRow';
import { figureBox } from '../../ui/widgets/FigureBox';
import { lineup } from '../../ui/widgets/Lineup';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { skillSlots } from '../../ui/widgets/SkillSlots';
import { starRow } from '../../ui/widgets/StarRow';
import { HORSE_CELL, HorseItem } from './HorseItem';
import { HORSE_STARS } from './terms';

/**
 * The stage begins one gap to the right of the list. Its width also places the figure: that box is
 * 383 wide and starts 191.5 to the left of box_player's origin, so it is centred on the point
 * where the feet stand.
 */
export const STAGE = { x: HORSE_CELL.width + gap.item, width: 383, height: pageSize.height } as const;
/**
 * Both pages take x and width from this area, which keeps their blocks in one column.
 */
const { extra } = raiseAreas;
/**
 * Shared by the bar's ground, its fill and its label. The fill lies 3 inside on each side, so 380
 * by 26 leaves it 374 by 20 when full.
 */
const BAR = { width: 380, height: 26 } as const;

/** The list, the stage and the panel; the panel's own cost is that of the activation. */
const page = (ground: string) =>
  box(pageSize, [
    list({
      name: 'horseList',
      cell: HorseItem,
      width: HORSE_CELL.width,
      height: pageSize.height,
      repeatX: 1,
      spaceY: gap.item,
    }),
    box(STAGE, [
      image({ skin: ground, width: STAGE.width, height: STAGE.height }),
      // Its feet stand where the row says.
      box({ name: 'box_player' }, [
        figureBox({
          name: 'figure',
          x: -STAGE.width / 2,
          y: -290,
          width: STAGE.width,
          height: 330,
          turn: -55,
        }),
      ]),
      image({ name: 'nameImg', centerX: 0, y: gap.item }),
      powerPlate({ name: 'power', centerX: 0, y: 74 }),
      sideButton({ name: 'useBtn', label: '使 用', width: 124, height: gap.thumb, centerX: 0, y: 524 }),
      skillSlots({ name: 'skillSp', centerX: 0, y: 424, hasTips: true }),
      button({ name: 'box_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    ]),
    raisePanel('激 活', 'jihuoBtn'),
  ]);

/**
 * The group shengjiSp has the size of the whole page, so its children keep page coordinates, and
 * mouseThrough lets clicks on its empty parts reach the nodes below. The hint lb_locked at y 396
 * lies within the box of grade, stars and bar, which spans 362 to 452, so the two can be read only
 * in turn.
 */
export const HorseUI = view(
  'ui.modules.Horse.HorseUI',
  box(pageSize, [
    page('bigImage/Horse/bg.jpg'),
    box({ x: extra.x, y: 202, width: extra.width, height: 140 }, [
      raiseHeading('坐骑套装'),
      richText({
        name: 'dec',
        ...text.body,
        fontSize: fontSize.small,
        y: 44,
        width: 330,
        wordWrap: true,
        leading: 6,
      }),
      button({ name: 'horseSuitBtn', skin: 'Horse/suit.png', right: 0, y: 42 }),
    ]),
    box({ name: 'shengjiSp', ...pageSize, mouseThrough: true }, [
      box({ x: extra.x, y: 362, width: extra.width, height: 90 }, [
        lineup({ x: 70, y: 0 }, [
          fontClip({ name: 'jieNum', skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 1 }),
          image({ skin: 'Common/jie.png' }),
        ]),
        starRow({ name: 'stars', stars: HORSE_STARS, x: 170, y: 2 }),
        box({ name: 'box_blood', centerX: 0, y: 52, ...BAR }, [
          image({ skin: 'Common/barBg.png', ...BAR }),
          image({
            name: 'progress',
            skin: 'Common/barGold.png',
            x: 3,
            y: 3,
            width: BAR.width - 6,
            height: BAR.height - 6,
          }),
          label({ name: 'label', ...text.overlay, ...BAR, align: 'center', valign: 'middle' }),
        ]),
      ]),
      box({ name: 'btnSp', x: extra.x, y: 470, width: extra.width, height: 94 }, [
        costRow({ name: 'promotion', label: '提 升', buttonName: 'tiShengBtn', right: gap.item, bottom: 0 }),
        sideButton({ name: 'autoTiShengBtn', label: '自动提升', width: 136, y: 8 }),
      ]),
    ]),
    label({
      name: 'lb_locked',
      text: '激活后即可骑乘，并可逐星提升',
      ...text.caption,
      x: extra.x,
      y: 396,
      width: extra.width,
      align: 'center',
    }),
  ]),
);

/**
 * Has no promotion group, since a skin has no levels. The label yiJiHuo starts hidden, and
 * HorseSkinMediator sets it from the skin's isActivity whenever the shown skin is updated.
 */
export const HorseSkinUI = view(
  'ui.modules.Horse.HorseSkinUI',
  box(pageSize, [
    page('bigImage/Horse/skinBg.jpg'),
    image({ skin: 'Horse/skinMotto.png', x: extra.x, y: 250 }),
    label({
      name: 'yiJiHuo',
      text: '已激活',
      ...text.title,
      color: color.enough,
      x: extra.x,
      y: 504,
      width: extra.width,
      align: 'center',
      visible: false,
    }),
  ]),
);
